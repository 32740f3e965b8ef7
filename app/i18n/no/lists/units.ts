export default `
mcg = µg
IU = IE
IU/ml = IE/ml
cal = kcal
h = t
Yes/No = Ja/Nei
Unit(s) = Enhet(er)
breaths/min = pust/min
RPM = pust/min
cells/µl = celler/µl
grains/m3 = pollenkorn/m³
Range = Område
INR value = INR-verdi
cups (c) = kopper (c)
pound (lbs) = pund (lbs)
`;
