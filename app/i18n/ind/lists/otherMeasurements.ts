/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = Konsentrasi
Blood pressure = Tekanan darah
Calories Burned = Kalori terbakar
Calories Consumed = Kalori masuk
Energy = Energi
Heart Rate Variability = Variabilitas detak jantung
Memory = Daya ingat
Pain = Nyeri
Weight = Berat badan
`;
