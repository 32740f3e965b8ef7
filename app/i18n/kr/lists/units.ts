export default `
cal = kcal
lbs = 파운드
fl oz = 액량 온스
c = 컵
pt = 파인트
qt = 쿼트
gal = 갤런
mi = 마일
yd = 야드
ft = 피트
min = 분
h = 시간
Yes/No = 예/아니요
Unit(s) = 단위
breaths/min = 회/분
RPM = 회/분
cells/µl = 개/µl
grains/m3 = 개/m³
T-score = T-점수
Range = 범위
INR value = INR 값
cups (c) = 컵
pint (pt) = 파인트
quart (qt) = 쿼트
gallon (gal) = 갤런
pound (lbs) = 파운드
`;
