export default `
mcg = mikrogram
IU = IE
IU/ml = IE/ml
cal = kcal
h = t
Yes/No = Ja/Nej
Unit(s) = Enhed(er)
breaths/min = vejrtrækninger/min
RPM = vejrtrækninger/min
cells/µl = celler/µl
grains/m3 = pollen/m³
Range = Område
INR value = INR-værdi
cups (c) = kopper (c)
pound (lbs) = pund (lbs)
`;
