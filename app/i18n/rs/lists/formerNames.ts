/** What things were called before: logs of earlier days may have these names. */
export default `
Blood Glucose (mmol/L) = Глюкоза крови (mmol/l)
Learning disability = Трудности в обучении
`;
