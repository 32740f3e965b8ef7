/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Concentração
Blood pressure = Pressão arterial
Calories Burned = Calorias gastas
Calories Consumed = Calorias consumidas
Energy = Energia
Heart Rate Variability = Variabilidade da frequência cardíaca
Memory = Memória
Pain = Dor
Weight = Peso
`;
