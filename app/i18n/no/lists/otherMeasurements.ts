/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Konsentrasjon
Blood pressure = Blodtrykk
Calories Burned = Kalorier forbrent
Calories Consumed = Kalorier spist
Energy = Energi
Heart Rate Variability = Pulsvariasjon
Memory = Hukommelse
Pain = Smerter
Weight = Vekt
`;
