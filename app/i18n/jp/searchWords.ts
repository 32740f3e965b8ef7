import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    いつも から がある がかなり がすごく がする がずっと がちょっと がとっても がとても がなんか がひどい が少し ここ この
    して している してる しまう すごく する すると ずっと そう そして たくさん ちょっと つらい ている てる です とても
    なった なんか になる はすごく はとても ひどい ひどく ます まで めっちゃ よく を 今日 少し 昨日 最近 毎日 私`,
  doseUnits: { mg: 'ミリグラム', ml: 'ミリリットル', l: 'リットル', kcal: 'カロリー', cups: '杯 グラス', g: 'グラム', 'pill(s)': '包', inhalation: '吸入 プッシュ' },
  numberWords:
    '½ 半, 1 一, 2 二, 3 三, 4 四, 5 五, 6 六, 7 七, 8 八, 9 九, 10 十',
  betweenNumbers: '日 か から',
} satisfies SearchWords;
