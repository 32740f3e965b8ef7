import type { Questionnaire } from '@/i18n/assessments';

const text = 'Was passt eher zu dir?';

export default {
  questions: [
    {
      text,
      options: ['Ich kann Menschen leicht für etwas gewinnen.', 'Ich lasse anderen ihre eigene Meinung.'],
    },
    {
      text,
      options: [
        'Ich sehe keinen Grund zu verbergen, wie gut ich bin.',
        'Ich sage lieber zu wenig über mich als zu viel.',
      ],
    },
    { text, options: ['Wenn mich jemand herausfordert, tue ich es.', 'Eine Mutprobe lässt mich kalt.'] },
    { text, options: ['Lob überrascht mich.', 'Lob sagt mir nichts Neues.'] },
    {
      text,
      options: ['Ich bin froh, dass nicht alles von mir abhängt.', 'Überlasst es mir, und alles läuft rund.'],
    },
    {
      text,
      options: [
        'Mit einem Lächeln und einer Geschichte komme ich mit vielem durch.',
        'Wenn ich etwas angerichtet habe, räume ich es auf.',
      ],
    },
    { text, options: ['Ich sitze lieber im Publikum.', 'Eine Bühne ist genau der Ort für mich.'] },
    { text, options: ['Ich bin zum Gewinnen gemacht.', 'Mir genügt es, dabei zu sein.'] },
    {
      text,
      options: [
        'In einer Schlange würde mich niemand bemerken.',
        'Ich bin aus besserem Holz geschnitzt als die meisten.',
      ],
    },
    { text, options: ['Mir muss niemand folgen.', 'Menschen folgen mir gern.'] },
    { text, options: ['Ich sage, was ich will, und bekomme es.', 'Meine Wünsche behalte ich oft für mich.'] },
    {
      text,
      options: [
        'Ich gebe mit Vergnügen Anweisungen.',
        'Ich freue mich genauso über eine Aufgabe von jemand anderem.',
      ],
    },
    {
      text,
      options: [
        'Ich weiß, an welchen Fäden ich bei Menschen ziehen muss.',
        'Ich bitte offen um das, was ich brauche.',
      ],
    },
    {
      text,
      options: [
        'Wer unhöflich zu mir ist, bekommt es zu hören.',
        'Unhöflichkeit sagt mehr über andere als über mich.',
      ],
    },
    { text, options: ['Am Strand will ich meine Ruhe.', 'Am Strand will ich gesehen werden.'] },
    {
      text,
      options: [
        'Nach zwei Minuten weiß ich, wie jemand ist.',
        'Nach zwei Jahren überraschen mich Menschen noch.',
      ],
    },
    { text, options: ['Ich teile eine Entscheidung lieber.', 'Ich entscheide gern für alle.'] },
    { text, options: ['Ein ruhiges Leben genügt mir.', 'Die Welt soll von mir hören.'] },
    {
      text,
      options: [
        'Auf einem Foto suche ich zuerst die anderen.',
        'Auf einem Foto suche ich zuerst mich und freue mich an dem, was ich sehe.',
      ],
    },
    { text, options: ['Ich spreche davon, wenn jemand fragt.', 'Ich erwähne gern, was ich erreicht habe.'] },
    {
      text,
      options: ['Zweifel ist etwas für andere.', 'Bevor ich handle, hole ich eine zweite Meinung ein.'],
    },
    {
      text,
      options: [
        'Ich verdanke vieles Menschen, die mir geholfen haben.',
        'Was ich habe, verdanke ich mir selbst.',
      ],
    },
    { text, options: ['Am Tisch höre ich gern zu.', 'Wenn ich zu reden beginne, wird es still am Tisch.'] },
    {
      text,
      options: [
        'Meine Freunde sollen alles liegen lassen, wenn ich rufe.',
        'Wenn meine Freunde rufen, lasse ich alles liegen.',
      ],
    },
    { text, options: ['Das größte Stück vom Kuchen gehört mir.', 'Ich nehme das Stück, das übrig bleibt.'] },
    {
      text,
      options: [
        'Wenn mir jemand schmeichelt, wechsle ich das Thema.',
        'Wenn kein nettes Wort kommt, angle ich danach.',
      ],
    },
    {
      text,
      options: [
        'Eine Krone würde ich nehmen, wenn man sie mir anböte.',
        'Eine Krone würde ich weiterverschenken.',
      ],
    },
    {
      text,
      options: ['Ich trage, was im Schrank ist.', 'Was ich heute trage, tragen andere nächstes Jahr.'],
    },
    {
      text,
      options: [
        'Jedes Schaufenster sagt mir, dass ich gut aussehe.',
        'Im Schaufenster sehe ich mir die Waren an.',
      ],
    },
    {
      text,
      options: ['Am Tag nach dem Fest soll man über mich reden.', 'Auf einem Fest mag ich eine ruhige Ecke.'],
    },
    {
      text,
      options: ['Regeln sind für die, die sie brauchen.', 'Ich nehme Regeln hin, die mir nicht gefallen.'],
    },
    {
      text,
      options: [
        'Wenn ich hereinkomme, suche ich mir einen freien Stuhl.',
        'Wenn ich hereinkomme, verstummen die Gespräche.',
      ],
    },
    { text, options: ['In einem Boot nehme ich das Steuer.', 'In einem Boot rudere ich mit.'] },
    {
      text,
      options: [
        'Nach mir wird man Straßen benennen.',
        'Mir genügt es, wenn sich meine Freunde an mich erinnern.',
      ],
    },
    {
      text,
      options: [
        'Ich könnte in der Wüste nicht einmal Wasser verkaufen.',
        'Ich könnte in der Wüste Sand verkaufen.',
      ],
    },
    {
      text,
      options: [
        'Schon als Kind habe ich gesagt, was wir spielen.',
        'Als Kind habe ich meistens mitgespielt.',
      ],
    },
    {
      text,
      options: ['Mein Tagebuch wäre es wert, gedruckt zu werden.', 'Mein Tagebuch würde alle langweilen.'],
    },
    {
      text,
      options: [
        'Ich ziehe mich so an, dass man sich nach mir umdreht.',
        'Ich ziehe mich so an, dass mir warm ist.',
      ],
    },
    {
      text,
      options: ['Die meisten könnten bei mir Unterricht nehmen.', 'Ich frage andere, wie sie es machen.'],
    },
    { text, options: ['Ich falle nicht auf.', 'Ich steche heraus.'] },
  ],
} satisfies Questionnaire;
