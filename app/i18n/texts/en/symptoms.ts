export default {
  symptomtracker: 'Symptoms',
  // How strong a symptom is
  severity: 'Severity',
  poms_options_3: 'Moderate',
  worst: 'Worst',
  tracking: 'Felt',
  none_felt: 'None Felt',
  symptom_notes: 'Where is it, and how does it feel?',
  symptom_no_select: 'Choose a symptom, or type its name.',
  // For the phone’s assistant
  openCheckInSymptom: 'Log my symptoms',
  TrackSymptoms: 'Log how strong your symptoms are',
  // Adding and editing
  addsymptoms: 'Add symptom',
  Edit_Symptom: 'Edit symptom',
  provide_name_for_the_symptom: 'Choose a symptom, or type its name.',
  symptom_before_tapping_save: 'Choose the start and end date first.',
  symptom_added: 'Symptom added',
  symptom_updated: 'Symptom saved',
  AddSymptom_txt: 'Would you like to add another one?',
  Invalid_Date: 'Please check the date',
  starting_date_other_than_today: 'Choose a start date that isn’t today.',
};
