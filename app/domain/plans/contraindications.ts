// Items that could harm a person aren't suggested in any of their plans. The user can still add them.
import { englishCondition } from '@/i18n/lists/conditions';
import { pregnancyRelated } from '../records/healthRecords/condition';
import type { Id } from '../records/records';
import { pregnancyPurpose } from './planPurposes';
import { findPlanSubjects } from './suggestions';

/** Why two medications shouldn't be taken together. `service/interactions` has the notes for users. */
export type InteractionReason =
  'bleeding' | 'builds up' | 'heart and kidneys' | 'same kind' | 'same ingredient' | 'clotting';

interface Contraindication {
  /** The English names of items that aren't suggested, separated by commas. */
  items: string;
  /**
   * Who shouldn't get them suggested: the English names of conditions, of headings in the list of
   * conditions, and of medications. "Pregnancy" stands for all conditions that are a pregnancy.
   */
  avoidWith: readonly string[];
  /** Set if `avoidWith` has medications. Users who take one with an item are told about it. */
  reason?: InteractionReason;
}

const weakKidneys =
  'Chronic kidney disease, Kidney failure and dialysis, Polycystic kidney disease, Nephrotic syndrome';

/** Medications for heart and blood pressure: users may take them without having entered their condition. */
const heartMedications = [
  'Amiodarone, Amlodipine, Atenolol, Benazepril, Bendroflumethiazide, Bisoprolol, Bumetanide, Candesartan, Carvedilol',
  'Chlortalidone, Clonidine, Digoxin, Diltiazem, Doxazosin, Enalapril, Felodipine, Furosemide, Glyceryl trinitrate',
  'Hydralazine, Hydrochlorothiazide, Indapamide, Irbesartan, Isosorbide mononitrate, Labetalol, Lercanidipine',
  'Lisinopril, Lisinopril and hydrochlorothiazide, Losartan, Losartan and hydrochlorothiazide, Metoprolol, Nebivolol',
  'Nifedipine, Olmesartan, Ramipril, Spironolactone, Telmisartan, Torasemide, Valsartan, Verapamil',
];

const bloodThinners = 'Apixaban, Edoxaban, Rivaroxaban, Phenprocoumon, Warfarin';

const combinedWithParacetamol =
  'Hydrocodone and acetaminophen, Oxycodone and acetaminophen, Paracetamol and codeine';

/** Painkillers that calm inflammation. */
const antiInflammatories =
  "Celecoxib, Children's ibuprofen, Diclofenac, Etoricoxib, Ibuprofen, Infant ibuprofen, Ketorolac, Meloxicam, Naproxen";
/** With those that are applied to the skin. */
const allAntiInflammatories = `${antiInflammatories}, Diclofenac gel`;

export const contraindications: readonly Contraindication[] = [
  {
    // These strain heart and kidneys, harm an unborn child, and cause bleeding in stomach, gut and head. They
    // can trigger an attack in some people with inflamed airways.
    items: allAntiInflammatories,
    avoidWith: [
      'Heart and circulation, Kidneys and bladder, Cancer, Pregnancy, Infertility, Organ transplant',
      'Pulmonary hypertension, Metabolic syndrome, Stroke, Mini-stroke (TIA), Concussion, Traumatic brain injury',
      "Crohn's disease, Ulcerative colitis, Microscopic colitis, Diverticular disease, Gastritis, Stomach ulcer",
      'Liver cirrhosis, Hemophilia, Low platelets (thrombocytopenia), Clotting disorder (thrombophilia)',
      'Asthma, Nasal polyps',
    ],
  },
  { items: allAntiInflammatories, avoidWith: [antiInflammatories], reason: 'same kind' },
  {
    items: allAntiInflammatories,
    avoidWith: [
      `${bloodThinners}, Clopidogrel, Ticagrelor, Acetylsalicylic acid`,
      'Dexamethasone, Methylprednisolone, Prednisolone, Prednisone',
    ],
    reason: 'bleeding',
  },
  { items: 'Acetylsalicylic acid', avoidWith: [bloodThinners], reason: 'bleeding' },
  { items: allAntiInflammatories, avoidWith: ['Lithium carbonate, Methotrexate'], reason: 'builds up' },
  {
    items: allAntiInflammatories,
    avoidWith: [...heartMedications, 'Ciclosporin'],
    reason: 'heart and kidneys',
  },
  {
    // Painkillers make these conditions last, and the usual doses are for adults.
    items: 'Paracetamol, Ibuprofen, Diclofenac, Diclofenac gel',
    avoidWith: ['Medication overuse headache, Painkiller dependence, Colic in babies'],
  },
  // These contain paracetamol already, and too much of it harms the liver.
  {
    items: `Paracetamol, ${combinedWithParacetamol}`,
    avoidWith: ["Children's paracetamol, Infant paracetamol", combinedWithParacetamol],
    reason: 'same ingredient',
  },
  {
    // The body already has too much iron, or gets it from blood transfusions.
    items: 'Iron, Vitamin C, Multivitamin',
    avoidWith: ['Iron overload (hemochromatosis), Thalassemia, Sickle cell disease'],
  },
  {
    // There is too much calcium in the blood or in the urine.
    items: 'Calcium, Vitamin D',
    avoidWith: ['Overactive parathyroid glands (hyperparathyroidism), Sarcoidosis, Kidney stones'],
  },
  // Weak kidneys don't remove magnesium, and it weakens muscles.
  { items: 'Magnesium', avoidWith: [weakKidneys, 'Myasthenia gravis, Colic in babies'] },
  // The body retains salt, potassium and water.
  { items: 'Electrolytes, Creatine', avoidWith: [weakKidneys, 'Heart failure, Cardiomyopathy'] },
  // Omega-3 can cause atrial fibrillation, to which weak hearts are prone.
  { items: 'Omega-3', avoidWith: ['Atrial fibrillation, Heart failure, Cardiomyopathy'] },
  { items: 'Iodine', avoidWith: ["Overactive thyroid (hyperthyroidism), Graves' disease"] },
  // These change how well the blood clots.
  { items: 'Cranberry, Coenzyme Q10', avoidWith: ['Warfarin, Phenprocoumon'], reason: 'clotting' },
  {
    // These slow the gut and the bladder, raise the pressure in the eyes, and confuse.
    items: 'Loperamide, Butylscopolamine, Diphenhydramine',
    avoidWith: [
      'Chronic constipation, Gastroparesis, Ulcerative colitis, Enlarged prostate, Glaucoma, Myasthenia gravis',
      "Dementia, Alzheimer's disease, Mild cognitive impairment",
    ],
  },
  // These cause sleepiness, also in an unborn child. They are dangerous for people who breathe badly at night
  // or fall asleep during the day.
  {
    items: 'Melatonin, Valerian, Lavender oil, Diphenhydramine',
    avoidWith: ['Pregnancy, Sleep apnea, Narcolepsy'],
  },
  {
    items: 'Red wine',
    avoidWith: [
      'Pregnancy, Alcohol dependence, Chronic pancreatitis, Fatty liver disease, Liver cirrhosis',
      'Hepatitis B, Hepatitis C, Autoimmune hepatitis, Primary biliary cholangitis',
    ],
  },
  // The sugar reaches the blood at once.
  {
    items: 'Fruit juice',
    avoidWith: ['Type 1 diabetes, Type 2 diabetes, Prediabetes, Gestational diabetes'],
  },
  // A seizure in water or in traffic is dangerous.
  { items: 'Swimming, Bicycling, Warm bath', avoidWith: ['Epilepsy'] },
  // Exertion makes these conditions worse.
  {
    items: 'Walking, Bicycling, Swimming',
    avoidWith: ['Myocarditis, Chronic fatigue syndrome (ME/CFS), Long COVID'],
  },
];

/**
 * The ends of medication names that say the dose form: what is unsafe with methotrexate is unsafe with
 * "Methotrexate injection", too.
 */
const doseFormSuffix = / (er|sr|xl|gel|injection|patch|tablets)$/;

/** Splits a list of names, and turns them into lower case. */
const splitNames = (text: string): string[] => text.toLowerCase().split(', ');

/** Returns the name as the lists above have it: in lower case, without the dose form. */
const toSubstance = (name: string): string => name.toLowerCase().replace(doseFormSuffix, '');

/**
 * Returns a function that is true for items that may be suggested to a person whose plans have these
 * purposes, conditions and medications. It takes English names, and `medications` are English names, too.
 */
export function createSafeItemFilter(
  purposes: readonly number[],
  conditionIds: readonly Id[],
  medications: readonly string[] = [],
) {
  const ids = conditionIds.map(Number);
  const isPregnant = purposes.includes(pregnancyPurpose) || ids.some((id) => pregnancyRelated.includes(id));
  const conditions = englishCondition().filter(({ id }) => ids.includes(id));
  const subjects = [
    ...(isPregnant ? ['Pregnancy'] : []),
    ...findPlanSubjects(conditionIds),
    ...conditions.map(({ condition }) => condition),
  ];
  const personSubjects = new Set(
    [...subjects, ...medications].map((subject) => toSubstance(String(subject))),
  );
  const unsafeItems = contraindications
    .filter(({ avoidWith }) => avoidWith.flatMap(splitNames).some((name) => personSubjects.has(name)))
    .flatMap(({ items }) => splitNames(items));
  return (name: string): boolean => !unsafeItems.includes(name.toLowerCase());
}

/**
 * Returns why two medications shouldn't be taken together; undefined if these lists know no reason. Takes
 * English names. Gels are left out, as hardly anything of them reaches the blood.
 */
export function findInteraction(a: string, b: string): InteractionReason | undefined {
  const [first, second] = [a, b].map(toSubstance);
  if (first === second || [a, b].some((name) => / gel$/i.test(name))) return undefined;
  return contraindications.find(({ items, avoidWith, reason }) => {
    const [itemNames, others] = [splitNames(items), avoidWith.flatMap(splitNames)];
    const isPair = (item: string, other: string) => itemNames.includes(item) && others.includes(other);
    return reason && (isPair(first, second) || isPair(second, first));
  })?.reason;
}
