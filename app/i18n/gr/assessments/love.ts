import type { Questionnaire } from '@/i18n/assessments';

const text = 'Was würde dich glücklicher machen?';

export default {
  questions: [
    {
      text,
      options: [
        'Ich höre, dass ich etwas gut gemacht habe',
        'Wir machen einen langen Spaziergang, nur wir zwei',
      ],
    },
    {
      text,
      options: [
        'Vor meiner Tür liegt ein kleines Päckchen',
        'Der Abwasch ist gemacht, wenn ich nach Hause komme',
      ],
    },
    {
      text,
      options: [
        'Jemand hält auf der Straße meine Hand',
        'Auf dem Tisch liegt ein Zettel: „Du bist wunderbar“',
      ],
    },
    {
      text,
      options: ['Jemand legt das Handy weg, um mir zuzuhören', 'Jemand bringt mir etwas von einer Reise mit'],
    },
    { text, options: ['Jemand repariert, was lange kaputt war', 'An der Tür werde ich lange umarmt'] },
    { text, options: ['Jemand lobt mich vor anderen', 'Es gibt Blumen ohne Anlass'] },
    { text, options: ['Jemand nimmt mir eine Besorgung ab', 'Ein Abend gehört nur uns'] },
    {
      text,
      options: [
        'Jemand streicht mir übers Haar',
        'Jemand erinnert sich, was ich mir einmal gewünscht habe, und kauft es',
      ],
    },
    {
      text,
      options: [
        'Mittags kommt eine Nachricht mit einem lieben Wort',
        'Neben meinem Bett steht Tee, wenn ich krank bin',
      ],
    },
    { text, options: ['Wir kochen zusammen und reden', 'Wir sitzen eng beieinander auf dem Sofa'] },
    {
      text,
      options: [
        'Ich bekomme etwas, das für mich gemacht wurde',
        'Jemand kommt mit, obwohl es nur eine Besorgung ist',
      ],
    },
    { text, options: ['Jemand massiert mir die Schultern', 'Jemand hilft mir beim Umzug'] },
    { text, options: ['Wir planen gemeinsam einen Ausflug', 'Jemand sagt für eine Kleinigkeit „danke“'] },
    {
      text,
      options: [
        'In meiner Tasche wartet meine Lieblingsschokolade',
        'Ein Arm liegt um mich, während wir einen Film sehen',
      ],
    },
    { text, options: ['Mein Fahrrad ist aufgepumpt', 'Mir sagt jemand, was an mir besonders ist'] },
    { text, options: ['Ich werde mit einem Kuss geweckt', 'Jemand bleibt auf, um mit mir zu reden'] },
    {
      text,
      options: [
        'Jemand schenkt mir ein Buch, das ihm gefallen hat',
        'Jemand steht nachts an meiner Stelle auf',
      ],
    },
    {
      text,
      options: [
        'Ein Geschenk zeigt, dass mich jemand gut kennt',
        'Jemand macht mir vor einem schweren Tag Mut',
      ],
    },
    { text, options: ['Wir tun nichts, aber zusammen', 'Nach einem langen Tag ist das Essen fertig'] },
    { text, options: ['Ich höre „Ich bin stolz auf dich“', 'Jemand lehnt sich an mich'] },
    {
      text,
      options: [
        'Jemand füllt die Formulare aus, die ich hasse',
        'Jemand findet gute Worte, wenn ich an mir zweifle',
      ],
    },
    {
      text,
      options: [
        'Jemand nimmt sich für mich einen Tag frei',
        'Ich packe an einem gewöhnlichen Dienstag etwas aus',
      ],
    },
    {
      text,
      options: ['Jemand nimmt mich kurz in den Arm', 'Jemand hebt am Strand einen Stein für mich auf'],
    },
    { text, options: ['Meine Idee wird gut genannt', 'Wir frühstücken ohne jede Eile'] },
    { text, options: ['Jemand holt mich im Regen ab', 'Im Gedränge liegt eine Hand auf meinem Rücken'] },
    {
      text,
      options: ['Jemand spricht aus, wie wichtig ich bin', 'Ich bekomme eine Karte für etwas, das ich liebe'],
    },
    {
      text,
      options: ['Jemand fragt, wie mein Tag war, und will es wissen', 'Jemand wärmt meine kalten Füße'],
    },
    { text, options: ['Jemand rahmt ein Bild für mich', 'Das Eis an meinem Auto ist schon abgekratzt'] },
    { text, options: ['Wir schlafen Arm in Arm ein', 'Ein Brief sagt mir, was ich jemandem bedeute'] },
    {
      text,
      options: ['Jemand kümmert sich um alles, damit ich schlafen kann', 'Wir lernen zusammen etwas Neues'],
    },
  ],
} satisfies Questionnaire;
