import type english from '@/i18n/en/texts/cycle';

export default {
  // The cycle step
  cycle_phase_period: 'Mensen',
  cycle_phase_follicular: 'Follikkelfase',
  cycle_phase_fertile: 'Fruktbar fase',
  cycle_phase_ovulation: 'Eggløsningsdag',
  cycle_phase_luteal: 'Lutealfase',
  // "14th day of your cycle"
  cycle_day: '{day} dag i syklusen',
  cycle_days_left: '1 dag til mensen | {count} dager til mensen',
  cycle_in_days: 'i morgen | om {count} dager',
  cycle_until: 'Til {day}',
  cycle_notes: 'Noe du vil huske?',
  cycle_tracker_4: 'I dag er den beregnede eggløsningsdagen din',
  cycle_tracker_5: '1 dag til eggløsning {day} | {count} dager til eggløsning {day}',
  cycle_tracker_6: '1 dag til neste eggløsning {day} | {count} dager til neste eggløsning {day}',
  day_modal: 'Dag {day}',
  // Cycle settings
  cycle_setting: 'Innstillinger for syklus',
  cycle_last_period: 'Første dag i siste mens',
  cycle_length: 'Sykluslengde',
  cycle_period_length: 'Hvor lenge mensen varer',
  cycle_luteal_length: 'Lutealfase',
  cycle_length_info:
    'Tell fra første dag i én mens til dagen før den neste. De fleste sykluser varer 21 til 35 dager.',
  cycle_period_length_info: 'Hvor mange dager pleier du å blø? Tre til sju er vanlig.',
  cycle_luteal_length_info:
    'Tiden fra eggløsning til neste mens. Hvis du ikke vet det, la det stå på 14 dager.',
  cycle_track: 'Hva vil du følge med på?',
  cycle_reminders: 'Påminnelser for syklusen',
  cycle_reminders_info: 'Vi sier fra dagen før, til det klokkeslettet du velger.',
  cycle_estimate_note: 'Disse dagene er beregnet. Ikke stol på dem som prevensjon.',
  // “… shorter than 21 days for a cycle length of 28”
  cycle_tracker_alert_1: 'Lutealfasen din må være kortere enn {count} dager når syklusen er på {cycle} dager',
  cycle_tracker_alert_3: 'Den nåværende syklusen din startet {day}, lengde i dager: {count}.',
  cycle_tracker_alert_5: 'Begynte det en ny syklus på dagen du har valgt?',
  cycle_moved_back: 'Begynte den siste mensen din {day} og ikke {former}?',
  // Earlier periods
  past_periods: 'Tidligere mens',
  cycle_tracker_alert_7: 'Mensen er lagret',
  cycle_tracker_alert_8: 'Vil du legge til en til?',
  cycle_exists: 'Du har allerede en syklus her',
  cycle_tracker_alert_9: 'Denne dagen er en del av en syklus du har lagret før. Lagre likevel?',
  cycle_tracker_alert_10: 'Velg første dag i den mensen.',
  cycle_too_near: 'En annen mens begynte mindre enn {days} dager fra denne dagen. Velg en annen dag.',
  // The calendar
  cycle_insights: 'Syklusen din',
  cycle_preview: 'Sykluskalender',
  cycle_fertile: 'Fruktbar',
  cycle_expected: 'Beregnet',
  // Shown for the note that marks such an entry
  cycle_first_day: 'Første dag i mensen',
  cycle_first_day_expected: 'Beregnet første dag i mensen',
  // The information sheet
  infopop_cycle_title: 'Syklusen din',
  infopop_cycle_subtitle: 'Se hvor du er, og hva som kommer.',
  infopop_cycle_heading1: 'Begynn med én dag',
  infopop_cycle_description1: 'Skriv inn første dag i siste mens. Vi beregner resten.',
  infopop_cycle_heading2: 'Logg det du legger merke til',
  infopop_cycle_description2: 'Kramper, søtsug eller en god dag: Alt gjør bildet tydeligere.',
  infopop_cycle_heading3: 'Vær forberedt',
  infopop_cycle_description3: 'Slå på påminnelser for mens, eggløsning eller PMS.',
} satisfies Partial<Record<keyof typeof english, string>>;
