import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: 'Periode',
  cycle_phase_follicular: 'Follikelphase',
  cycle_phase_fertile: 'Fruchtbare Phase',
  cycle_phase_ovulation: 'Tag des Eisprungs',
  cycle_phase_luteal: 'Lutealphase',
  // "14th day of your cycle"
  cycle_day: '{day} Zyklustag',
  cycle_days_left: '1 Tag bis zur nächsten Periode | {count} Tage bis zur nächsten Periode',
  cycle_in_days: 'morgen | in {count} Tagen',
  cycle_until: 'Bis {day}',
  cycle_notes: 'Was möchtest du dir merken?',
  cycle_tracker_4: 'Heute ist voraussichtlich dein Eisprung',
  cycle_tracker_5: '1 Tag bis zum Eisprung am {day} | {count} Tage bis zum Eisprung am {day}',
  cycle_tracker_6:
    '1 Tag bis zum nächsten Eisprung am {day} | {count} Tage bis zum nächsten Eisprung am {day}',
  day_modal: 'Tag {day}',
  // Cycle settings
  cycle_setting: 'Zyklus einrichten',
  cycle_last_period: 'Erster Tag deiner letzten Periode',
  cycle_length: 'Zykluslänge',
  cycle_period_length: 'Länge deiner Periode',
  cycle_luteal_length: 'Lutealphase',
  cycle_length_info:
    'Zähle vom ersten Tag einer Periode bis zum Tag vor der nächsten. Die meisten Zyklen dauern 21 bis 35 Tage.',
  cycle_period_length_info: 'Wie viele Tage blutest du meistens? Drei bis sieben sind üblich.',
  cycle_luteal_length_info:
    'Die Zeit vom Eisprung bis zur nächsten Periode. Wenn du sie nicht kennst, lass 14 Tage stehen.',
  cycle_track: 'Was möchtest du verfolgen?',
  cycle_reminders: 'Erinnerungen an deinen Zyklus',
  cycle_reminders_info: 'Wir melden uns am Tag davor, zu der Uhrzeit, die du wählst.',
  cycle_estimate_note: 'Diese Tage sind Schätzungen. Verlass dich bei der Verhütung bitte nicht darauf.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1:
    'Deine Lutealphase muss kürzer sein als {count} Tage bei einer Zykluslänge von {cycle}',
  cycle_tracker_alert_3: 'Dein aktueller Zyklus begann am {day}, Länge in Tagen: {count}.',
  cycle_tracker_alert_5: 'Hat am gewählten Tag ein neuer Zyklus begonnen?',
  cycle_moved_back: 'Begann deine letzte Periode am {day} und nicht am {former}?',
  // Earlier periods
  past_periods: 'Frühere Perioden',
  cycle_tracker_alert_7: 'Periode gespeichert',
  cycle_tracker_alert_8: 'Möchtest du noch eine hinzufügen?',
  cycle_exists: 'Hier gibt es schon einen Zyklus',
  cycle_tracker_alert_9:
    'Dieser Tag gehört zu einem Zyklus, den du schon gespeichert hast. Trotzdem speichern?',
  cycle_tracker_alert_10: 'Wähle den ersten Tag dieser Periode.',
  cycle_too_near:
    'Weniger als {days} Tage von diesem Tag begann eine andere Periode. Bitte wähle einen anderen.',
  // The calendar
  cycle_insights: 'Dein Zyklus im Überblick',
  cycle_preview: 'Zykluskalender',
  cycle_fertile: 'Fruchtbar',
  cycle_expected: 'Voraussichtlich',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Erster Tag der Periode',
  cycle_first_day_expected: 'Voraussichtlich erster Tag der Periode',
  // The information sheet
  infopop_cycle_title: 'Dein Zyklus',
  infopop_cycle_subtitle: 'Sieh, wo du gerade stehst und was als Nächstes kommt.',
  infopop_cycle_heading1: 'Ein Tag genügt',
  infopop_cycle_description1: 'Gib den ersten Tag deiner letzten Periode ein. Den Rest schätzen wir.',
  infopop_cycle_heading2: 'Trag ein, was dir auffällt',
  infopop_cycle_description2: 'Krämpfe, Heißhunger oder ein guter Tag: Alles ergänzt das Bild.',
  infopop_cycle_heading3: 'Sei vorbereitet',
  infopop_cycle_description3: 'Schalte Erinnerungen für Periode, Eisprung oder PMS ein.',
} satisfies Partial<Record<keyof typeof english, string>>;
