/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Concentración
Blood pressure = Presión arterial
Calories Burned = Calorías quemadas
Calories Consumed = Calorías consumidas
Energy = Energía
Heart Rate Variability = Variabilidad de la frecuencia cardíaca
Memory = Memoria
Pain = Dolor
Weight = Peso
`;
