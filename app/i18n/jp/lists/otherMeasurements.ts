/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = 集中力
Blood pressure = 血圧
Calories Burned = 消費カロリー
Calories Consumed = 摂取カロリー
Energy = 元気
Heart Rate Variability = 心拍変動
Memory = 記憶力
Pain = 痛み
Weight = 体重
`;
