/** What things were called before: logs of earlier days may have these names. */
export default `
Shakiness = Rystethed
Making the bed = Redning af seng
Pelvic organ prolapse = Nedsynkning af underlivet (prolaps)
Elevating the legs = Hævede ben på en pude
Borderline personality disorder = Borderline personlighedsforstyrrelse
`;
