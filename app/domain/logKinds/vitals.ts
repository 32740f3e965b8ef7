/** The built-in measurements: a log's field for each, and the name that plans and reminders use. */
export const vitalNames = {
  energy: 'backend_energy',
  focus: 'backend_attention',
  clarity: 'backend_memory',
  pain: 'backend_pain',
  weight: 'backend_weight',
  calories_consumed: 'backend_calories_consumed',
  calories_burned: 'backend_calories_burned',
  bp_top: 'backend_bp',
};

export type VitalField = keyof typeof vitalNames;
export const vitalFields = Object.keys(vitalNames) as VitalField[];

export const isVital = ({ name }: { name: string }): boolean =>
  vitalFields.some((field) => vitalNames[field] === name);
