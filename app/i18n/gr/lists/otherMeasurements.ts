/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Konzentration
Blood pressure = Blutdruck
Calories Burned = Verbrannte Kalorien
Calories Consumed = Aufgenommene Kalorien
Energy = Energie
Heart Rate Variability = Herzfrequenzvariabilität
Memory = Gedächtnis
Pain = Schmerzen
Weight = Gewicht
`;
