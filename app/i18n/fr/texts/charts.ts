/*
 * Holds the French wording around charts: titles, tabs, axis names, the words behind a figure,
 * buttons, and a question for each chart that suggests what to compare it with. The texts are
 * looked up by key, and the English texts decide which keys may exist. Names in braces, such as
 * `{count}`, are gaps for values, so they must keep their spelling while the sentence around them
 * may change. The object goes into `mergeTexts` with the other French groups, which makes its keys
 * part of one common set.
 */
import type english from '@/i18n/en/texts/charts';

/**
 * The texts behind a figure start in lower case because they go on from it: with 3 and 8,
 * `chart_average_range` reads "en moyenne, de 3 à 8", and `chart_on_days` with 4 and 7 reads "4
 * sur 7 jours". In the ideas, each text quotes two trackers between « and », so renaming a tracker
 * means changing its name here too. The pronoun follows the noun in the question: "Comparez-le"
 * for "votre poids", "Comparez-la" for "votre tension". Their numbers belong to the keys and
 * needn't run on without a gap, since `Partial` accepts absent ones; renumbering would put an idea
 * under another chart.
 */
export default {
  // Titles
  medicationadherence_1: 'Médicaments',
  medicationadherence: 'Régularité des prises',
  medication_time: 'Heures des prises',
  symptoms_frequency: 'Fréquence des symptômes',
  symptoms_time: 'Heures des symptômes',
  measurement_time: 'Heures des mesures',
  lifestyle_frequency: 'Fréquence : état général',
  lifestyle_time: 'Heures : état général',
  nutrition_frequency: 'Fréquence des aliments',
  activity_distance: 'Distance',
  activity_time: 'Heures des activités',
  fluids_frequency: 'Fréquence des boissons',
  time_asleep: 'Durée du sommeil',
  sleep_quality: 'Qualité du sommeil',
  mood_time: 'Heures des humeurs',
  // Tabs
  average: 'Moyenne',
  adherence: 'Régularité',
  macronutrients: 'Macronutriments',
  // What the axes show
  percent: 'Pour cent',
  count: 'Nombre',
  hours_1: 'Heure de la journée',
  grams: 'grammes',
  // What a chart comes to, behind a figure
  chart_average: 'en moyenne',
  chart_average_range: 'en moyenne, de {low} à {high}',
  chart_on_days: '{count} sur {days} jours',
  chart_few_days: 'Encore quelques jours, et vous verrez l’évolution.',
  chart_more_names: '{count} de plus',
  // Buttons
  insight: 'Aperçu',
  reports_compare: 'Comparer',
  trends1: 'Tendances',
  show_series: 'Tout afficher',
  hide_series: 'Tout masquer',
  full_screen: 'Plein écran',
  chart_as_list: 'En liste',
  share_picture: 'Partager l’image',
  chart_new_entry: 'Nouvelle entrée',
  choose_chart: 'Choisir un graphique',
  // Sharing a chart
  Ask_Me_Later: 'Plus tard',
  // Comparing two charts
  modal_comparison_label: 'Comparaison',
  compare_with: 'Comparer avec',
  // An idea for each chart. They name other trackers by their names, so that these can be made bold.
  pop_compare_1: 'Vos médicaments aident-ils ? Comparez-les avec « Symptômes » ou « Humeur ».',
  pop_compare_2:
    'Allez-vous mieux quand vous prenez toutes les doses ? Comparez avec « Symptômes » ou « Sommeil ».',
  pop_compare_3: 'L’heure de la prise compte-t-elle ? Comparez avec « Symptômes » ou « Sommeil ».',
  pop_compare_4: 'Qu’est-ce qui renforce vos symptômes ? Comparez-les avec « Facteurs » ou « Sommeil ».',
  pop_compare_5: 'Qu’est-ce qui déclenche vos symptômes ? Comparez-les avec « Alimentation » ou « Météo ».',
  pop_compare_6:
    'Vos symptômes viennent-ils à certaines heures ? Comparez-les avec « Médicaments » ou « Activité ».',
  pop_compare_7:
    'Qu’est-ce qui fait changer vos mesures ? Comparez-les avec « Alimentation » ou « Activité ».',
  pop_compare_8: 'L’heure de la mesure compte-t-elle ? Comparez avec « Médicaments » ou « Sommeil ».',
  pop_compare_9:
    'Qu’est-ce qui vous donne de l’énergie ? Comparez votre état avec « Sommeil » ou « Activité ».',
  pop_compare_10: 'Qu’est-ce qui change en même temps ? Comparez avec « Sommeil » ou « Humeur ».',
  pop_compare_11: 'À quel moment allez-vous le mieux ? Comparez avec « Sommeil » ou « Boissons ».',
  pop_compare_12: 'À quoi réagit votre poids ? Comparez-le avec « Alimentation » ou « Activité ».',
  pop_compare_13: 'À quoi réagit votre tension ? Comparez-la avec « Médicaments » ou « Activité ».',
  pop_compare_14: 'Le compte des calories est-il bon ? Comparez-les avec « Poids » ou « Activité ».',
  pop_compare_15: 'Quel effet ont vos repas sur vous ? Comparez-les avec « Symptômes » ou « Selles ».',
  pop_compare_16: 'Y a-t-il un aliment que vous digérez mal ? Comparez avec « Symptômes » ou « Selles ».',
  pop_compare_17: 'Que vous apporte le mouvement ? Comparez avec « Humeur » ou « Sommeil ».',
  pop_compare_18:
    'Les longues distances vous font-elles du bien ? Comparez avec « Humeur » ou « Symptômes ».',
  pop_compare_20: 'Votre thérapie aide-t-elle ? Comparez-la avec « Symptômes » ou « Humeur ».',
  pop_compare_21:
    'Qu’est-ce qui déclenche quelque chose chez vous ? Comparez vos facteurs avec « Symptômes » ou « Humeur ».',
  pop_compare_22: 'Buvez-vous assez ? Comparez avec « Symptômes » ou « Selles ».',
  pop_compare_23: 'Que changent vos boissons ? Comparez-les avec « Sommeil » ou « Symptômes ».',
  pop_compare_24: 'Que change une bonne nuit ? Comparez votre sommeil avec « Humeur » ou « Symptômes ».',
  pop_compare_26:
    'À quoi réagit votre intestin ? Comparez vos selles avec « Alimentation » ou « Médicaments ».',
  pop_compare_27:
    'Est-ce que cela va avec ce que vous buvez ? Comparez avec « Boissons » ou « Médicaments ».',
  pop_compare_28: 'La chaleur ou le froid vous gênent-ils ? Comparez avec « Symptômes » ou « Humeur ».',
  pop_compare_29:
    'La pression de l’air vous donne-t-elle mal à la tête ? Comparez-la avec « Symptômes » ou « Sommeil ».',
  pop_compare_30: 'Sentez-vous l’air humide ? Comparez avec « Symptômes » ou « Sommeil ».',
  pop_compare_31: 'Qu’est-ce qui améliore votre humeur ? Comparez-la avec « Sommeil » ou « Activité ».',
  pop_compare_32: 'Votre humeur suit-elle l’horloge ? Comparez-la avec « Sommeil » ou « Boissons ».',
  pop_compare_33: 'Qu’est-ce qui change avec votre cycle ? Comparez-le avec « Symptômes » ou « Humeur ».',
} satisfies Partial<Record<keyof typeof english, string>>;
