import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    一下 一点 一直 了 什么 今天 似乎 但 又 在 好像 就 已经 常常 很 得 得了 总 总是 总觉得 想要 感到 感觉 我 我的
    整天 时候 昨天 昨天开始 是 最近 有 有些 有点 有点儿 每天 比较 特别 的 的时候 着 经常 老是 而且 自己 觉得 还 这
    那 都 非常`,
  doseUnits: { l: '升', kcal: '卡路里', mg: '毫克', g: '克', ml: '毫升', 'pill(s)': '颗 袋 包', inhalation: '揿' },
  numberWords:
    '½ 半, 1 一, 2 两, 3 三, 4 四, 5 五, 6 六, 7 七, 8 八, 9 九, 10 十',
  betweenNumbers: '至 到 日',
} satisfies SearchWords;
