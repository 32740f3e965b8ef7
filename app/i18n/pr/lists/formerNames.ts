/** What things were called before: logs of earlier days may have these names. */
export default `
Leg press = Pressão de pernas
`;
