/** What things were called before: logs of earlier days may have these names. */
export default `
Drooping face = 嘴角下垂
Learning disability = 学习障碍
Calcium = 血钙
`;
