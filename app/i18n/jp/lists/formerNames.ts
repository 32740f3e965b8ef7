/** What things were called before: logs of earlier days may have these names. */
export default `
Sensitive teeth = 知覚過敏の歯
Coffee with milk = ミルク入りコーヒー
Fruit punch = フルーツポンチ
Treadmill running = ランニングマシン（走る）
Treadmill walking = ランニングマシン（歩く）
`;
