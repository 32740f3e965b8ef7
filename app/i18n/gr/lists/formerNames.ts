/** What things were called before: logs of earlier days may have these names. */
export default `
Chocolate milk = Kakao
Soda = Limonade
Sweet tea = Eistee
Seltzer = Sprudel
`;
