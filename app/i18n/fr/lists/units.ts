/**
 * Pairs a unit or label on the left of " = " with its French form on the right, one pair per line.
 * The pairs can't be read backwards: "breaths/min" and "RPM" both become "respirations/min".
 */
export default `
mcg = µg
IU = UI
IU/ml = UI/ml
cal = kcal
lbs = lb
mi = miles
ft = pieds
Yes/No = Oui/Non
Unit(s) = Unité(s)
breaths/min = respirations/min
RPM = respirations/min
cells/µl = cellules/µl
grains/m3 = grains/m³
Range = Amplitude
INR value = valeur d’INR
cups (c) = tasses (c)
pint (pt) = pinte (pt)
pound (lbs) = livre (lb)
`;
