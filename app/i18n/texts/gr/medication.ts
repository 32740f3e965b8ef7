import { flavourConstants } from '@/config/flavourConstants';
import type english from '../en/medication';

const { APP_NAME } = flavourConstants;

export default {
  medication_tracker: 'Medikamente',
  medicineAndSupplement: 'Meine Medikamente eintragen',
  trackMedication: 'Trag ein, was du genommen hast',
  Specific_Time: 'Bestimmte Uhrzeit',
  dosequantity: 'Dosis',
  notesRxnumber: 'Notizen oder Rezeptnummer',
  medication_again: 'Noch eine Dosis',
  dose_less: 'Eine Dosis weniger',
  dose_more: 'Eine Dosis mehr',
  medication_none: 'Was nimmst du ein?',
  medication_none_hint: 'Füg es oben hinzu und trag es ab dann mit einer Berührung ein.',
  // Adding and editing
  addmedication: 'Medikament hinzufügen',
  editmeds: 'Medikament bearbeiten',
  searchformedication: 'Medikament oder Ergänzung suchen',
  no_name_drug: 'Wähle ein Medikament oder gib seinen Namen ein.',
  drug_missing: 'Füge zuerst ein Medikament hinzu.',
  medicine_added: 'Medikament hinzugefügt',
  addsupplement_dose: 'Du hast die Dosis geändert. Bitte prüf auch deine Erinnerungen.',
  // “2 tablets on Mar 1, 8:00 AM”
  dose_on: 'am',
  color_and_form: 'Farbe und Form',
  take_as_needed: 'Nur bei Bedarf',
  saving_medication: 'Wird gespeichert',
  saving_medication_long:
    'Wir verarbeiten das Bild noch. Wenn du nicht warten möchtest, kannst du hier abbrechen.',
  // How to take it, and for which symptom
  inst: 'Einnahme',
  choose_instruction_label: 'Das zeigen wir dir bei deinen Erinnerungen.',
  custom_instruction: 'In eigenen Worten',
  custom_instruction_placeholder: 'Ergänze, wie du dieses Medikament einnimmst.',
  instruction_suggestions: 'ZUM BEISPIEL',
  select_symptom: 'Symptom auswählen',
  // The photo of a package
  scan_medication_photo: 'Foto von Packung oder Rezept',
  no_internet_camera_message: 'Um dein Foto zu lesen, brauchen wir Internet.',
  no_supplement_medicine_title: 'Das war nicht lesbar',
  no_supplement_medicine_message: 'Versuch es nochmal mit mehr Licht und gut sichtbarer Schrift.',
  no_supplement_message:
    'Wir haben auf dem Foto kein Medikament erkannt. Versuch ein anderes oder gib den Namen ein.',
  Select_medications: 'Medikamente auswählen',
  select_medication_1: 'Das haben wir auf deinem Foto gefunden. Tippe an, was du hinzufügen möchtest.',
  Add_all: 'Auswahl hinzufügen',
  alert_scan_medication: 'Zurückgehen, ohne etwas hinzuzufügen?',
  // Refills. The number stands before the first one.
  doses_left: 'Noch 1 Dosis übrig | Noch {count} Dosen übrig',
  refill_doses_left: 'Dosen übrig: {count}',
  refill_depleted: 'Keine Dosis mehr übrig',
  refill_update_dose: 'Bestand ändern',
  refill_disable: 'Erinnerung ausschalten',
  remind_to_refill: 'An Nachschub erinnern',
  no_total_doses: 'Trag ein, wie viele Dosen du noch hast. Dann wissen wir, wann wir dich erinnern sollen.',
  // The medication library
  medical_library: 'Medikamentenlexikon',
  saved_bookmarks: 'Gemerkt',
  // Each word is shown with a capital letter.
  SearchofDrugorsupplement: 'Medikamentensuche',
  Searching: 'Suche läuft …',
  // The number stands before it.
  Found: 'gefunden',
  DrugInfoWarnignText:
    'Das ersetzt keinen ärztlichen Rat. Frag in deiner Praxis oder Apotheke nach, bevor du etwas an der Einnahme änderst.',
  drug_details_missing: 'Dazu gibt es noch keine Einzelheiten.',
  Additional_Information_Coming_Soon: 'Hierzu sammeln wir noch Informationen.',
  // The name stands directly before it.
  Review: ' im Überblick',
  what_is: 'Was ist {name}?',
  Side_Effects: 'Nebenwirkungen',
  // Bookmarks. The name follows the first one, and stands before the second.
  Bookmark: 'Merken:',
  Added_to_Bookmark_list: 'ist jetzt in deiner Merkliste',
  Removed_from_Bookmarks: 'Aus deiner Merkliste entfernt',
  save_bookmark: 'Notiz für dich hinzufügen',
  bookmark_saved: 'Gemerkt',
  bookmark_notes: 'Notizen: {notes}',
  No_Bookmarks_Found: 'Noch nichts gemerkt',
  no_bookmark_list: 'Deine Merkliste ist noch leer',
  processing: 'Wird gespeichert …',
  // Pharmacies
  mypharmacy: 'Apotheken',
  search_pharmacy: 'Apotheke suchen',
  placeholder_pharmacy_title: 'Noch keine Apotheken',
  placeholder_pharmacy_subtitle: 'Lade die Liste, finde deine Apotheke und bestell Nachschub.',
  placeholder_pharmacy_btnText: 'Liste laden',
  retrieving_pharmacy: 'Die Apotheken ließen sich nicht laden. Bitte versuch es später nochmal.',
  // The pharmacy’s name stands before it.
  pharmacy: 'Apotheke',
  pharmacy_fill: 'Rezept einlösen',
  pharmacy_refill: 'Nachschub bestellen',
  pharmacy_transfer: 'Rezept übertragen',
  unsave: 'Entfernen',
  requestPharmacy: 'Lade deine Apotheke ein',
  // The email that invites a pharmacy. An address follows the last one.
  no_internet_read_about:
    'Verbinde dich mit dem Internet, um etwas über {subject} zu lesen. Danach ist der Artikel auch ohne Verbindung da.',
  pharmacy_email_to: 'E-Mail-Adresse der Apotheke',
  pharmacy_email_subject: `Bitte werden Sie Partner-Apotheke von ${APP_NAME}`,
  pharmacy_email_body: `Ich kümmere mich mit ${APP_NAME} um meine Gesundheit und möchte Nachschub direkt in der App bestellen. Mehr dazu:`,
  // How much is taken, in units that are counted
  count_pills: '1 Tablette | {count} Tabletten',
  count_units: '1 Einheit | {count} Einheiten',
  count_cups: '1 Tasse | {count} Tassen',
  count_patches: '{count} Pflaster',
  count_lozenges: '1 Lutschtablette | {count} Lutschtabletten',
  count_drops: '{count} Tropfen',
  count_sprays: '1 Sprühstoß | {count} Sprühstöße',
  count_injections: '1 Injektion | {count} Injektionen',
  count_inhalations: '1 Inhalation | {count} Inhalationen',
  count_tablespoons: '{count} EL',
  count_teaspoons: '{count} TL',
  count_syrup: '{count} × Sirup',
  count_ointment: '{count} × Salbe',
} satisfies Record<keyof typeof english, string>;
