/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Koncentration
Blood pressure = Blodtryk
Calories Burned = Kalorier forbrændt
Calories Consumed = Kalorier spist
Energy = Energi
Heart Rate Variability = Pulsvariation
Memory = Hukommelse
Pain = Smerter
Weight = Vægt
`;
