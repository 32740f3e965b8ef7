/** What things were called before: logs of earlier days may have these names. */
export default `
Armchair exercises = Øvelser i lenestol
Inline skating = Rulleskøyter på rekke
Foosball = Fotballspill på bord
Pelvic organ prolapse = Nedsunket bekkenbunn (prolaps)
Skiing = Skigåing
Broken bone (fracture) = Beinbrudd
Learning disability = Lærevansker
`;
