import type english from '../en/nutrition';

export default {
  // Meals
  breakfast: 'Frühstück',
  lunch: 'Mittagessen',
  dinner: 'Abendessen',
  snack: 'Zwischenmahlzeit',
  // What is in them
  calories: 'Kalorien',
  kcal: 'kcal',
  protein: 'Eiweiß',
  fat: 'Fett',
  carbohydrate: 'Kohlenhydrate',
  fiber: 'Ballaststoffe',
  // Food
  addnutrition: 'Lebensmittel hinzufügen',
  editnutrition: 'Lebensmittel bearbeiten',
  nutritionsearchplaceholder: 'Lebensmittel suchen oder hinzufügen',
  nutrition_missing: 'Wähle ein Lebensmittel oder gib seinen Namen ein.',
  nutrition_added: 'Lebensmittel hinzugefügt',
  openNutritonScreen: 'Mein Essen eintragen',
  trackNutrtion: 'Trag ein, was du isst',
  // Drinks
  addfluid: 'Getränk hinzufügen',
  editfluid: 'Getränk bearbeiten',
  fluidsearchplaceholder: 'Getränk suchen oder hinzufügen',
  fluid_missing: 'Wähle ein Getränk oder gib seinen Namen ein.',
  fluid_added: 'Getränk hinzugefügt',
  jfluid_save: 'In den Plan aufnehmen?',
  // Both the heading of the tracker’s questions and what one says to the phone’s assistant
  openFLuidScreen: 'Meine Getränke',
  trackFLuid: 'Trag ein, was du trinkst',
  // Nutrients
  nutrition_summary: 'Nährstoffe',
  nutrients_hint: 'Ergänze eigene Nährstoffe, übernimm sie mit KI aus einem Foto oder gib sie von Hand ein.',
  nutrient_name: 'Name',
  nutrient_unit: 'Einheit',
  // The photo of a nutrition label
  scan_nutrition_photo: 'Foto der Nährwerte',
  review_nutrients: 'Nährstoffe prüfen',
  review_nutrients_text: 'Prüf die Nährstoffe, die wir erkannt haben.',
  new_custom_nutrients: 'Neue eigene Nährstoffe',
  add_nutrients: 'Nährstoffe übernehmen',
  nutrient_summary: 'Nährstoffe',
  nutrient_photo_error: 'Mit diesem Foto hat es nicht geklappt. Bitte mach ein neues.',
  no_nutrients_title: 'Keine Nährstoffe',
  no_nutrients_message:
    'Wir konnten keine Nährstoffe erkennen. Versuch es nochmal oder gib sie von Hand ein.',
  no_nutrition_title: 'Die Nährwerte waren nicht lesbar',
  no_nutrition_message: 'Versuch es nochmal mit mehr Licht und der ganzen Tabelle im Bild.',
  alert_scan_nutrition: 'Zurückgehen, ohne die Nährstoffe zu übernehmen?',
} satisfies Record<keyof typeof english, string>;
