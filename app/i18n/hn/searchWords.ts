import type { SearchWords } from '../searchWords';

export default {
  fillers: `
    bahut hai ho hota hoti ka ke ki ko me mein mera mere meri mujhe raha rahi se और कर करता करती करना कल का की कुछ के को गई गया
    गोलियां गोली जब ज्यादा तेज तो था थी थोड़ा दवा दवाई दाएं दिन ने पर बहुत बाएं भी मुझे मे में मेरा मेरी मेरे मैं या रहता रहती रहा
    रही रहे लग लगता लगती लगना समस्या सा से हमेशा हर ही हुआ हुई हूं है हैं हो होता होती होना`,
  synonyms: `दर्द दुख दुखता दुखना पीड़ा = दर्द दुख पीड़ा`,
  // Hindi in Latin letters has no fixed spelling: "bawaseer", "bavasir".
  sounds: [
    [/w/g, 'v'],
    [/z/g, 'j'],
    [/(?!^)[aeiouhy]/g, ''],
    [/(.)\1+/g, '$1'],
  ],
  doseUnits: { mg: 'मिलीग्राम एमजी मि.ग्रा.', IU: 'आईयू', ml: 'मिलीलीटर मिली एमएल', l: 'लीटर', kcal: 'कैलोरी', cups: 'गिलास', slices: 'स्लाइस टुकड़ा टुकड़े', 'pill(s)': 'टैबलेट', tsp: 'चम्मच', inhalation: 'पफ' },
  numberWords:
    '½ आधी आधा, 1½ डेढ़, 2½ ढाई, 1 एक, 2 दो, 3 तीन, 4 चार, 5 पाँच पांच, 6 छह, 7 सात, 8 आठ, 9 नौ, 10 दस, 0 साढ़े पौने सवा',
  betweenNumbers: 'से',
} satisfies SearchWords;
