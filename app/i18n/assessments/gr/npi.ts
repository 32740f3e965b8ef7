import type { Questionnaire } from '..';

const text = 'Was passt eher zu dir?';

export default {
  questions: [
    {
      text,
      options: ['Ich kann Menschen leicht für etwas gewinnen.', 'Ich lasse anderen ihre eigene Meinung.'],
    },
    {
      text,
      options: ['Bescheidenheit ist nicht meine Stärke.', 'Ich sage lieber zu wenig über mich als zu viel.'],
    },
    { text, options: ['Wenn mich jemand herausfordert, tue ich es.', 'Eine Mutprobe lässt mich kalt.'] },
    {
      text,
      options: ['Lob macht mich ein wenig verlegen.', 'Lob ist nur gerecht: Ich weiß, dass ich gut bin.'],
    },
    {
      text,
      options: [
        'Ich möchte nicht das Sagen über die Welt haben.',
        'Wenn ich das Sagen hätte, ginge es der Welt besser.',
      ],
    },
    {
      text,
      options: ['Ich rede mich aus jeder Klemme heraus.', 'Für das, was ich getan habe, stehe ich gerade.'],
    },
    {
      text,
      options: [
        'Am liebsten bin ich irgendwo mitten in der Menge.',
        'Ich mag es, wenn alle Augen auf mir ruhen.',
      ],
    },
    {
      text,
      options: [
        'Ich werde es ganz nach oben schaffen.',
        'Mir ist nicht wichtig, wie weit ich nach oben komme.',
      ],
    },
    {
      text,
      options: ['Ich bin ein Mensch wie viele andere.', 'So jemanden wie mich gibt es kein zweites Mal.'],
    },
    { text, options: ['Mir muss niemand folgen.', 'Menschen folgen mir gern.'] },
    { text, options: ['Ich sage, was ich will, und bekomme es.', 'Meine Wünsche behalte ich oft für mich.'] },
    {
      text,
      options: [
        'Ich sage anderen gern, was zu tun ist.',
        'Es stört mich nicht, wenn jemand anders entscheidet.',
      ],
    },
    {
      text,
      options: [
        'Ich weiß, an welchen Fäden ich bei Menschen ziehen muss.',
        'Ich spiele nicht gern mit Menschen.',
      ],
    },
    {
      text,
      options: [
        'Ich bestehe auf dem Respekt, der mir zusteht.',
        'Den Respekt, den ich brauche, bekomme ich meistens.',
      ],
    },
    {
      text,
      options: [
        'Ich lenke die Blicke lieber nicht auf meinen Körper.',
        'Ich zeige gern, was für eine gute Figur ich habe.',
      ],
    },
    { text, options: ['Ich durchschaue jeden sofort.', 'Menschen bleiben mir ein Rätsel.'] },
    { text, options: ['Ich teile eine Entscheidung lieber.', 'Ich entscheide gern für alle.'] },
    { text, options: ['Ich will zufrieden sein, mehr nicht.', 'Die Welt soll von mir hören.'] },
    {
      text,
      options: [
        'An meinem Körper gibt es nichts Besonderes zu sehen.',
        'Ich sehe meinen Körper unheimlich gern an.',
      ],
    },
    { text, options: ['Ich muss nicht glänzen.', 'Wenn ich glänzen kann, tue ich es.'] },
    {
      text,
      options: ['Ich weiß immer, was richtig ist.', 'Manchmal bin ich nicht sicher, was richtig ist.'],
    },
    { text, options: ['Ohne andere käme ich nicht weit.', 'Ich brauche niemanden, um etwas zu schaffen.'] },
    { text, options: ['Ich erzähle weder gut noch schlecht.', 'Wenn ich etwas erzähle, hören alle zu.'] },
    { text, options: ['Ich verlange viel von anderen.', 'Ich tue gern etwas für andere.'] },
    {
      text,
      options: ['Ich gebe keine Ruhe, bis ich habe, was mir zusteht.', 'Ich freue mich über das, was kommt.'],
    },
    {
      text,
      options: ['Bei Komplimenten sehe ich zu Boden.', 'Von Komplimenten kann ich nicht genug bekommen.'],
    },
    { text, options: ['Macht zieht mich an.', 'Macht interessiert mich nicht.'] },
    { text, options: ['Trends sind mir egal.', 'Ich setze Trends.'] },
    {
      text,
      options: [
        'Ich gehe an keinem Spiegel ohne einen Blick vorbei.',
        'Ich sehe nur in den Spiegel, wenn es sein muss.',
      ],
    },
    {
      text,
      options: [
        'Auf einem Fest will ich der Mensch sein, über den man spricht.',
        'Auf einem Fest mag ich eine ruhige Ecke.',
      ],
    },
    { text, options: ['Die Regeln anderer gelten für mich nicht.', 'Manchmal muss man sich Regeln beugen.'] },
    {
      text,
      options: ['Es ist mir nicht wichtig, der Chef zu sein.', 'Andere sehen sofort, dass ich der Chef bin.'],
    },
    {
      text,
      options: ['Ich will an der Spitze einer Gruppe stehen.', 'Mir ist gleich, wo in der Gruppe ich bin.'],
    },
    { text, options: ['Eines Tages werde ich berühmt sein.', 'Ich hoffe, dass mein Leben gut verläuft.'] },
    { text, options: ['Manche glauben mir, andere nicht.', 'Ich kann jedem alles einreden.'] },
    { text, options: ['Ich bin zum Führen geschaffen.', 'Führen muss man lernen, und das dauert.'] },
    { text, options: ['Mein Leben gäbe einen großartigen Film ab.', 'Mein Leben geht niemanden etwas an.'] },
    {
      text,
      options: ['Es ärgert mich, wenn mich auf der Straße niemand beachtet.', 'Ich bleibe gern unbemerkt.'],
    },
    { text, options: ['Ich kann mehr als die meisten.', 'Ich kann von jedem etwas lernen.'] },
    { text, options: ['Ich passe dazu.', 'Ich steche heraus.'] },
  ],
} satisfies Questionnaire;
