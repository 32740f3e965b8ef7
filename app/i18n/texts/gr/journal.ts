import type english from '../en/journal';

export default {
  // The diary step
  diary_title: 'Titel',
  diary_text: 'Was ist heute passiert?',
  diary_caption: 'Bildunterschrift hinzufügen',
  diary_tags: 'Schlagwörter',
  diary_last_text: 'Letzten Eintrag übernehmen',
  diary_prompt: 'Brauchst du eine Idee?',
  diary_prompt_use: 'Diesen Impuls nehmen',
  diary_rich_text: 'Text formatieren',
  diary_take_photo: 'Foto aufnehmen',
  diary_choose_photo: 'Foto auswählen',
  diary_remove_photo: 'Foto entfernen',
  jdaily_image: 'Aus deinen Fotos kam kein Bild an. Bitte versuch es nochmal.',
  jdaily_image1: 'Von deiner Kamera kam kein Bild an. Bitte versuch es nochmal.',
  // The editor’s buttons: what they show, and what a screen reader says
  B: 'F',
  I: 'K',
  U: 'U',
  text_bold: 'Fett',
  text_italic: 'Kursiv',
  text_underline: 'Unterstreichen',
  text_strikethrough: 'Durchstreichen',
  text_body: 'Fließtext',
  text_bullets: 'Aufzählung',
  text_numbers: 'Nummerierte Liste',
  // The library of prompts
  promptLabel: 'Schreibimpulse',
  my_propmt: 'Meine Impulse',
  mental_health: 'Seelische Gesundheit',
  self_discovery: 'Selbstfindung',
  productivity: 'Produktivität',
  daily_life: 'Alltag',
  prompt_label_custom_btn: 'Eigenen Impuls schreiben',
  prompt_sub_label_custom_btn: 'Frag dich, was dir wichtig ist',
  // A prompt of one’s own
  diaryprompt_txt: 'Mein Impuls',
  prompt_title: 'Titel',
  prompt_name: 'Zum Beispiel: Sonntagabend',
  entertextforyourentry: 'Was möchtest du dich fragen?',
  prompt_save: 'Impuls speichern',
  prompt_update: 'Änderungen speichern',
  prompt_alert_1: 'Gib deinem Impuls einen Titel.',
  prompt_alert: 'Schreib, was du dich fragen möchtest.',
  jdairy_txt: 'Dein Impuls braucht einen Titel.',
  jdairy_txt1: 'Dein Impuls braucht einen Text.',
  edit_journal: 'Impuls bearbeiten',
  // A full stop follows.
  toast_prompt_saved: 'Impuls gespeichert',
  // The built-in prompts: a name, a line below it, and the text that the entry begins with
  prompt_label_acceptance: 'Akzeptanz',
  prompt_sub_label_acceptance: 'Schließ Frieden mit dem, was du nicht ändern kannst',
  prompt_desc_acceptance:
    '<p>Was fällt mir gerade schwer anzunehmen?</p>\n<p>Was davon kann ich ändern und was nicht?</p>\n<p>Was würde ich jemandem sagen, dem es genauso geht?</p>',
  prompt_label_anxiety: 'Angst',
  prompt_sub_label_anxiety: 'Gib einer Sorge Worte',
  prompt_desc_anxiety:
    '<p>Was macht mir Sorgen?</p>\n<p>Wie wahrscheinlich ist das, und was spricht dagegen?</p>\n<p>Welche Kleinigkeit würde mir jetzt helfen?</p>',
  prompt_label_awareness: 'Achtsamkeit',
  prompt_sub_label_awareness: 'Nimm wahr, was gerade da ist',
  prompt_desc_awareness:
    '<p>Was sehe, höre und spüre ich in diesem Moment?</p>\n<p>Wo in meinem Körper merke ich Anspannung?</p>\n<p>Was brauche ich gerade?</p>',
  prompt_sub_label_daily: 'Blick auf deinen Tag zurück',
  prompt_desc_daily:
    '<p>Was war heute gut?</p>\n<p>Was war schwer?</p>\n<p>Worauf freue ich mich morgen?</p>',
  prompt_label_intrusive: 'Quälende Gedanken',
  prompt_sub_label_intrusive: 'Nimm einem Gedanken das Gewicht',
  prompt_desc_intrusive:
    '<p>Welcher Gedanke kommt immer wieder?</p>\n<p>Was löst er in mir aus?</p>\n<p>Er ist ein Gedanke, keine Tatsache. Was weiß ich sicher?</p>',
  prompt_label_perception: 'Ein anderer Blick',
  prompt_sub_label_perception: 'Sieh es von der anderen Seite',
  prompt_desc_perception:
    '<p>Was ist passiert, ganz sachlich?</p>\n<p>Was habe ich daraus gemacht?</p>\n<p>Wie könnte es jemand anders sehen?</p>',
  prompt_label_personel: 'Persönliches Wachstum',
  prompt_sub_label_personel: 'Sieh, wie weit du gekommen bist',
  prompt_desc_personel:
    '<p>Was kann ich heute, was ich vor einem Jahr noch nicht konnte?</p>\n<p>Was habe ich auf die harte Tour gelernt?</p>\n<p>Was möchte ich als Nächstes lernen?</p>',
  prompt_label_personel_reflection: 'Innehalten',
  prompt_sub_label_personel_reflection: 'Schau in Ruhe auf dich',
  prompt_desc_personel_reflection:
    '<p>Was gibt mir Kraft, und was nimmt sie mir?</p>\n<p>Wann war ich zuletzt ganz ich selbst?</p>\n<p>Wovon möchte ich mehr in meinem Leben?</p>',
  prompt_label_qualities: 'Deine Stärken',
  prompt_sub_label_qualities: 'Denk daran, was an dir gut ist',
  prompt_desc_qualities:
    '<p>Drei Dinge, die ich an mir mag:</p>\n<p>Womit kommen andere zu mir?</p>\n<p>Welche meiner Stärken hat mir zuletzt geholfen?</p>',
  prompt_label_thoughts: 'Kopf frei machen',
  prompt_sub_label_thoughts: 'Schreib es auf und lass es los',
  prompt_desc_thoughts:
    '<p>Alles, was mir durch den Kopf geht, ohne Reihenfolge:</p>\n<p>Was davon ist heute wichtig?</p>\n<p>Was kann warten?</p>',
  prompt_label_values: 'Deine Werte',
  prompt_sub_label_values: 'Finde heraus, was dir am wichtigsten ist',
  prompt_desc_values:
    '<p>Was würde ich nie aufgeben?</p>\n<p>Wann war ich zuletzt stolz auf mein Handeln?</p>\n<p>Hat meine Woche Platz für das, was mir wichtig ist?</p>',
  prompt_label_2_minutes: 'Zwei Minuten am Morgen',
  prompt_sub_label_2_minutes: 'Ein kurzer Start in den Tag',
  prompt_desc_2_minutes:
    '<p>Heute bin ich dankbar für:</p>\n<p>Heute konzentriere ich mich auf:</p>\n<p>Heute lasse ich los:</p>',
  prompt_label_5_minutes: 'Fünf Minuten für dich',
  prompt_sub_label_5_minutes: 'Eine kleine Schreibpause',
  prompt_desc_5_minutes:
    '<p>Wie geht es mir wirklich?</p>\n<p>Was hat mir heute gutgetan?</p>\n<p>Was tue ich heute noch für mich?</p>',
  prompt_label_planner_weekly: 'Wochenplan',
  prompt_sub_label_planner_weekly: 'Drei Ziele genügen',
  prompt_desc_planner_weekly:
    '<p>Meine drei Ziele für diese Woche:</p>\n<p>Was könnte dazwischenkommen, und was tue ich dann?</p>\n<p>Wann ruhe ich mich aus?</p>',
  prompt_label_planner_daily: 'Tagesplan',
  prompt_sub_label_planner_daily: 'Das Wichtigste zuerst',
  prompt_desc_planner_daily:
    '<p>Das Eine, das heute fertig werden muss:</p>\n<p>Zwei weitere Dinge, wenn Zeit bleibt:</p>\n<p>Etwas Schönes zwischendurch:</p>',
  prompt_label_best_month: 'Dein bester Monat',
  prompt_sub_label_best_month: 'Plane einen Monat, der zu dir passt',
  prompt_desc_best_month:
    '<p>Am Ende dieses Monats möchte ich sagen können, dass …</p>\n<p>Eine Gewohnheit, die ich behalte, und eine, die ich ablege:</p>\n<p>Was mache ich in der ersten Woche?</p>',
  // Factors
  factors_header: 'Tippe an, was heute eine Rolle gespielt hat. Nochmal tippen nimmt es zurück.',
  search_factor: 'Einflüsse suchen',
  factor_time: 'Wann war das?',
  view_more_category: 'Weitere Kategorien',
  placeholder_factor_title: 'Kein Einfluss mit diesem Namen',
  placeholder_factor_subtitle: 'Schalte weitere Kategorien ein oder füge einen eigenen Einfluss hinzu.',
  placeholder_factor_btn: 'Kategorien ansehen',
  infopop_factor_title: 'Was spielt mit?',
  infopop_factor_subtitle: 'Kleinigkeiten können dein Befinden ändern. Hier kommst du ihnen auf die Spur.',
  infopop_factor_heading1: 'Antippen genügt',
  infopop_factor_description1: 'Wähle, was deinen Tag geprägt hat: Stress, eine lange Nacht, eine Feier.',
  infopop_factor_heading2: 'Mach es zu deinem',
  infopop_factor_description2: 'Füge eigene Einflüsse hinzu und blende aus, was du nicht brauchst.',
  infopop_factor_heading3: 'Finde deine Auslöser',
  infopop_factor_description3: 'Vergleiche sie in den Berichten mit Symptomen, Stimmung oder Schlaf.',
  // Categories. The name of a tracker follows the tag.
  factor_categories1: 'Kategorien',
  factors_1: 'Teil von',
  weather_tracker: 'Wetter',
  jsleep: 'Schlaf',
  mood_tracker: 'Stimmung',
  nutrition_tracker: 'Ernährung',
  cycle_tracker: 'Zyklus',
  factor_categories_add: 'Kategorie hinzufügen',
  factor_categories_label: 'Name',
  factor_categories_placeholder: 'Zum Beispiel: Reisen',
  factor_category_icon: 'Bild',
  factor_category_edit: 'Kategorie bearbeiten',
  factor_category_factors: 'Einflüsse in dieser Kategorie',
  factor_categories_alert: 'Gib zuerst einen Namen ein.',
  // Heads every question about a category or its factors
  factor_edit_category: 'Deine Einflüsse',
  // The name stands before it, with a blank between.
  factor_add_category_toast: 'hinzugefügt',
  // The factors of a category
  factors_add_edit_header:
    'Gib einen Namen ein, um einen Einfluss hinzuzufügen. Tippe auf einen, um ihn zu ändern.',
  factor_placeholder: 'Name des Einflusses',
  factor_alert: 'Gib deinem Einfluss einen Namen.',
  factor_edit: 'Einfluss bearbeiten',
  factors_2: 'Emoji auswählen',
  factors_3: 'Name',
  reset: 'Zurücksetzen',
} satisfies Record<keyof typeof english, string>;
