import englishActivities from './activities.en';
import activities from './activities.gr';
import { besideEnglish } from './besideEnglish';
import conditions from './conditions.gr';
import countries from './countries.gr';
import fluids from './fluids.gr';
import type { ListTexts } from './listTexts';
import measurements from './measurements.gr';
import medications from './medications.gr';
import nutrients from './nutrients.gr';
import englishSymptoms from './symptoms.en';
import symptoms from './symptoms.gr';
import englishTherapies from './therapies.en';
import therapies from './therapies.gr';

/** Measurements that only the English list offers. A plan that was made in English may have them. */
const onlyEnglish = `
Attention = Konzentration
Blood pressure = Blutdruck
Calories Burned = Verbrannte Kalorien
Calories Consumed = Aufgenommene Kalorien
Energy = Energie
Heart Rate Variability = Herzfrequenzvariabilität
Memory = Gedächtnis
Pain = Schmerzen
Weight = Gewicht`;

export default {
  activities,
  conditions,
  countries,
  fluids,
  measurements,
  medications,
  names: [
    onlyEnglish,
    besideEnglish(englishSymptoms, symptoms),
    besideEnglish(englishActivities, activities),
    besideEnglish(englishTherapies, therapies),
  ].join('\n'),
  nutrients,
  symptoms,
  therapies,
} satisfies ListTexts;
