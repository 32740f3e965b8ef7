import { flavourConstants } from '@/config/flavourConstants';

const { APP_NAME } = flavourConstants;

export default {
  medication_tracker: 'Medication',
  medicineAndSupplement: 'Log my medication',
  trackMedication: 'Log what you’ve taken',
  Specific_Time: 'Specific time',
  dosequantity: 'Dose',
  notesRxnumber: 'Notes or prescription number',
  medication_again: 'One more dose',
  dose_less: 'One dose less',
  dose_more: 'One dose more',
  medication_none: 'What do you take?',
  medication_none_hint: 'Add it above, and log it with one touch from then on.',
  // Adding and editing
  addmedication: 'Add medication',
  editmeds: 'Edit medication',
  searchformedication: 'Search medication and supplements',
  no_name_drug: 'Choose a medication, or type its name.',
  drug_missing: 'Add a medication first.',
  medicine_added: 'Medication added',
  addsupplement_dose: 'You’ve changed the dose. Please check your reminders too.',
  // “2 tablets on Mar 1, 8:00 AM”
  dose_on: 'on',
  color_and_form: 'Color and shape',
  take_as_needed: 'Only when I need it',
  saving_medication: 'Syncing',
  saving_medication_long:
    'Were still processing this image, you may cancel this screen if you don’t want to wait',
  // How to take it, and for which symptom
  inst: 'How to take it',
  choose_instruction_label: 'We’ll show this with your reminders.',
  custom_instruction: 'In my own words',
  custom_instruction_placeholder: 'Add more information on how to take this medication.',
  instruction_suggestions: 'SUCH AS',
  select_symptom: 'Select Symptom',
  // The photo of a package
  scan_medication_photo: 'Share medication or prescription photo',
  no_internet_camera_message: 'We need the internet to read your photo.',
  no_supplement_medicine_title: 'We couldn’t read that',
  no_supplement_medicine_message: 'Try again with more light, and with the text well in view.',
  no_supplement_message:
    'We didn’t recognize a medication in this photo. Try another photo, or type the name.',
  Select_medications: 'Choose medications',
  select_medication_1: 'This is what we found in your photo. Tap what you’d like to add.',
  Add_all: 'Add selected',
  alert_scan_medication: 'Go back without adding anything?',
  // Refills. The number stands before the first one.
  doses_left: '1 dose left | {count} doses left',
  refill_doses_left: 'Doses left: {count}',
  refill_depleted: 'No doses left',
  refill_update_dose: 'Update doses',
  refill_disable: 'Turn off reminder',
  remind_to_refill: 'Remind me to refill',
  no_total_doses: 'Enter how many doses you have left, so we know when to remind you.',
  // The medication library
  medical_library: 'Medical Library',
  saved_bookmarks: 'Saved',
  // Each word is shown with a capital letter.
  SearchofDrugorsupplement: 'Search drugs and supplements',
  Searching: 'Searching …',
  // The number stands before it.
  Found: 'found',
  DrugInfoWarnignText:
    'This can’t replace medical advice. Ask your doctor or pharmacist before you change how you take something.',
  drug_details_missing: 'This drug details is not available.',
  Additional_Information_Coming_Soon: 'We’re still gathering facts about this one.',
  // The name stands directly before it.
  Review: ' at a glance',
  what_is: 'What is {name}?',
  Side_Effects: 'Side effects',
  // Bookmarks. The name follows the first one, and stands before the second.
  Bookmark: 'Save',
  Added_to_Bookmark_list: 'is now in your bookmarks',
  Removed_from_Bookmarks: 'Removed from your bookmarks',
  save_bookmark: 'Add a note for yourself',
  bookmark_saved: 'Bookmark Saved',
  bookmark_notes: 'Notes : {notes}',
  No_Bookmarks_Found: 'No bookmarks yet',
  no_bookmark_list: 'No Drugs in Bookmark list',
  processing: 'Saving …',
  // Pharmacies
  mypharmacy: 'Pharmacies',
  search_pharmacy: 'Search pharmacies',
  placeholder_pharmacy_title: 'No pharmacies here yet',
  placeholder_pharmacy_subtitle: 'Load the list to find yours and ask for a refill.',
  placeholder_pharmacy_btnText: 'Load the list',
  retrieving_pharmacy: 'We couldn’t load the pharmacies. Please try again later.',
  // The pharmacy’s name stands before it.
  pharmacy: 'Pharmacy',
  pharmacy_fill: 'Fill a prescription',
  pharmacy_refill: 'Ask for a refill',
  pharmacy_transfer: 'Transfer a prescription',
  unsave: 'Remove',
  requestPharmacy: 'Invite your pharmacy',
  no_internet_read_about:
    'Please connect to the internet to read about {subject}. After which the article will be stored for offline use. Other wise the app is frozen!',
  // The email that invites a pharmacy. An address follows the last one.
  pharmacy_email_to: 'pharmacy email here',
  pharmacy_email_subject: `Please Become a ${APP_NAME} Partner Pharmacy`,
  pharmacy_email_body: `I use ${APP_NAME} to Manage My Health and want the ability to order refills directly from the app, learn more at`,
  // How much is taken, in units that are counted
  count_pills: '1 pill | {count} pills',
  count_units: '1 unit | {count} units',
  count_cups: '1 cup | {count} cups',
  count_patches: '1 patch | {count} patches',
  count_lozenges: '1 lozenge | {count} lozenges',
  count_drops: '1 drop | {count} drops',
  count_sprays: '1 spray | {count} sprays',
  count_injections: '1 injection | {count} injections',
  count_inhalations: '1 inhalation | {count} inhalations',
  count_tablespoons: '{count} tbsp',
  count_teaspoons: '{count} tsp',
  count_syrup: '{count} × syrup',
  count_ointment: '{count} × ointment',
};
