/** Measurements that only the English list offers. A plan that was made in English may have them. */
export default `
Attention = 집중력
Blood pressure = 혈압
Calories Burned = 소모 칼로리
Calories Consumed = 섭취 칼로리
Energy = 기력
Heart Rate Variability = 심박 변이도
Memory = 기억력
Pain = 통증
Weight = 체중
`;
