import activities from './activities.gr';
import conditions from './conditions.gr';
import countries from './countries.gr';
import fluids from './fluids.gr';
import type { ListTexts } from './listTexts';
import measurements from './measurements.gr';
import medications from './medications.gr';
import nutrients from './nutrients.gr';
import symptoms from './symptoms.gr';
import therapies from './therapies.gr';

export default {
  activities,
  conditions,
  countries,
  fluids,
  measurements,
  medications,
  nutrients,
  symptoms,
  therapies,
} satisfies ListTexts;
