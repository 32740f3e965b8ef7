import type english from '../en/symptoms';

export default {
  symptomtracker: 'Symptome',
  // How strong a symptom is
  severity: 'Stärke',
  poms_options_3: 'Mittel',
  worst: 'Unerträglich',
  tracking: 'Gespürt',
  none_felt: 'Nicht gespürt',
  symptom_notes: 'Wo ist es, und wie fühlt es sich an?',
  symptom_no_select: 'Wähle ein Symptom oder gib seinen Namen ein.',
  // For the phone’s assistant
  openCheckInSymptom: 'Meine Symptome eintragen',
  TrackSymptoms: 'Trag ein, wie stark deine Symptome sind',
  // Adding and editing
  addsymptoms: 'Symptom hinzufügen',
  Edit_Symptom: 'Symptom bearbeiten',
  provide_name_for_the_symptom: 'Wähle ein Symptom oder gib seinen Namen ein.',
  symptom_before_tapping_save: 'Wähle zuerst Start- und Enddatum.',
  symptom_added: 'Symptom hinzugefügt',
  symptom_updated: 'Symptom gespeichert',
  AddSymptom_txt: 'Möchtest du noch eins hinzufügen?',
  Invalid_Date: 'Bitte prüf das Datum',
  starting_date_other_than_today: 'Wähle ein Startdatum, das nicht heute ist.',
} satisfies Record<keyof typeof english, string>;
