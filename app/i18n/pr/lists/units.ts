export default `
IU = UI
IU/ml = UI/ml
cal = kcal
lbs = lb
mi = milhas
ft = pés
yd = jardas
Yes/No = Sim/Não
Unit(s) = Unidade(s)
breaths/min = respirações/min
RPM = respirações/min
cells/µl = células/µl
grains/m3 = grãos/m³
Range = Amplitude
INR value = Valor de INR
cups (c) = xícaras (c)
pint (pt) = quartilho (pt)
quart (qt) = quarto (qt)
gallon (gal) = galão (gal)
pound (lbs) = libra (lb)
`;
