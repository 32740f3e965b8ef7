import { createListTexts } from '@/i18n/lists/createListTexts';
import factors from '../texts/factors';
import trackers from '../texts/trackers';
import activities from './activities';
import cities from './cities';
import conditions from './conditions';
import countries from './countries';
import exerciseNames from './exerciseNames';
import fluids from './fluids';
import formerNames from './formerNames';
import labReports from './labReports';
import measurements from './measurements';
import medications from './medications';
import nutrients from './nutrients';
import symptoms from './symptoms';
import therapies from './therapies';
import units from './units';
import vaccines from './vaccines';

export default createListTexts(
  {
    activities,
    cities,
    conditions,
    countries,
    exerciseNames,
    fluids,
    formerNames,
    labReports,
    measurements,
    medications,
    nutrients,
    symptoms,
    therapies,
    units,
    vaccines,
  },
  { ...factors, ...trackers },
);
