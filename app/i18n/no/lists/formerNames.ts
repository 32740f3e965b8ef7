/** What things were called before: logs of earlier days may have these names. */
export default `
Armchair exercises = Øvelser i lenestol
Skiing = Skigåing
Broken bone (fracture) = Beinbrudd
Learning disability = Lærevansker
`;
