/** What things were called before: logs of earlier days may have these names. */
export default `
Lemon balm tea = Teh serai lemon
Learning disability = Disabilitas belajar
Long COVID = COVID panjang
`;
