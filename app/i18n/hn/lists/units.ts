export default `
cal = kcal
lbs = पाउंड
mi = मील
yd = गज
ft = फ़ीट
min = मिनट
c = कप
h = घंटे
Yes/No = हाँ/नहीं
Unit(s) = यूनिट
breaths/min = साँसें/मिनट
RPM = साँसें/मिनट
cells/µl = कोशिकाएँ/µL
grains/m3 = पराग/m³
Range = दायरा
INR value = INR
pt = पाइंट
qt = क्वार्ट
gal = गैलन
cups (c) = कप
pint (pt) = पाइंट
quart (qt) = क्वार्ट
gallon (gal) = गैलन
pound (lbs) = पाउंड
`;
