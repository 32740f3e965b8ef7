/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Concentrazione
Blood pressure = Pressione sanguigna
Calories Burned = Calorie bruciate
Calories Consumed = Calorie assunte
Energy = Energia
Heart Rate Variability = Variabilità della frequenza cardiaca
Memory = Memoria
Pain = Dolore
Weight = Peso
`;
