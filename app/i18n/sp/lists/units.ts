/**
 * Maps English unit labels to Spanish ones, one pair per line with " = " between them; the left
 * side has to keep the exact English spelling, brackets and capitals included. These are labels
 * without factors, so an amount isn't converted: "ft" becomes "pies" and the number beside it
 * stays in feet. The way back isn't unique, as "breaths/min" and "RPM" both give "resp./min".
 */
export default `
IU = UI
IU/ml = UI/ml
cal = kcal
lbs = lb
mi = millas
ft = pies
yd = yardas
bpm = lpm
Yes/No = Sí/No
Unit(s) = Unidad(es)
breaths/min = resp./min
RPM = resp./min
cells/µl = células/µl
grains/m3 = granos/m³
T-score = Puntuación T
Range = Rango
INR value = valor INR
cups (c) = tazas (c)
pint (pt) = pinta (pt)
quart (qt) = cuarto (qt)
gallon (gal) = galón (gal)
pound (lbs) = libra (lb)
`;
