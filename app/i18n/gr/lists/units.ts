export default `
mcg = µg
IU = IE
IU/ml = IE/ml
cal = kcal
Yes/No = Ja/Nein
Unit(s) = Einheit(en)
breaths/min = Atemzüge/min
RPM = Atemzüge/min
cells/µl = Zellen/µl
grains/m3 = Pollen/m³
T-score = T-Score
Range = Bereich
INR value = INR-Wert
cups (c) = Tassen (c)
pint (pt) = Pint (pt)
quart (qt) = Quart (qt)
gallon (gal) = Gallonen (gal)
pound (lbs) = Pfund (lbs)
×10³/µL = Tsd./µL
×10⁶/µL = Mio./µL
`;
