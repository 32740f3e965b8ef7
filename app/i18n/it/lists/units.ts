export default `
IU = UI
IU/ml = UI/ml
cal = kcal
lbs = lb
mi = miglia
ft = piedi
yd = iarde
Yes/No = Sì/No
Unit(s) = Unità
breaths/min = respiri/min
RPM = respiri/min
cells/µl = cellule/µl
grains/m3 = granuli/m³
Range = Ampiezza
INR value = valore INR
cups (c) = tazze (c)
pint (pt) = pinta (pt)
quart (qt) = quarto (qt)
gallon (gal) = gallone (gal)
pound (lbs) = libbra (lb)
`;
