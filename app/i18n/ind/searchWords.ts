import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    ada agak aja aku amat atau banget bikin bisa dan dari dengan di hampir hari ini itu jadi juga kalau kanan kapsul karena ke
    kemarin kiri kok lagi lebih masalah mau merasa nya obat oleh pada parah pil punya rasanya saat saja sangat saya sedang sekali
    selalu seperti sering setelah sudah suka tablet tapi terasa terlalu terus untuk yang`,
  synonyms: `nyeri pegal sakit = nyeri pegal sakit`,
  doseUnits: { ml: 'mililiter', l: 'liter', kcal: 'kalori', cups: 'gelas', slices: 'iris potong', 'pill(s)': 'kaplet bungkus', tbsp: 'sendok_makan sdm', tsp: 'sendok_teh sdt' },
  numberWords:
    '½ setengah, 1 satu, 2 dua, 3 tiga, 4 empat, 5 lima, 6 enam, 7 tujuh, 8 delapan, 9 sembilan, 10 sepuluh puluh',
  betweenNumbers: 'sampai',
} satisfies SearchWords;
