/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = 注意力
Blood pressure = 血压
Calories Burned = 消耗热量
Calories Consumed = 摄入热量
Energy = 精力
Heart Rate Variability = 心率变异性
Memory = 记忆力
Pain = 疼痛
Weight = 体重
`;
