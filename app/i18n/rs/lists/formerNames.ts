/** What things were called before: logs of earlier days may have these names. */
export default `
Blood Glucose (mmol/L) = Глюкоза крови (mmol/l)
Learning disability = Трудности в обучении
Light-headedness = Лёгкость в голове
Restlessness = Беспокойство
Camping = Жизнь в палатке
Ice pack = Холодный пакет
`;
