export default `
cal = kkal
kcal = kkal
min = mnt
l/min = L/mnt
ml/min = mL/mnt
h = jam
Yes/No = Ya/Tidak
Unit(s) = Unit
breaths/min = napas/mnt
RPM = napas/mnt
cells/µl = sel/µL
grains/m3 = butir/m³
T-score = Skor-T
Range = Rentang
INR value = Nilai INR
cups (c) = cangkir (c)
gallon (gal) = galon (gal)
pound (lbs) = pon (lbs)
`;
