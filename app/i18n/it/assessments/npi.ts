import type { Questionnaire } from '@/i18n/assessments';

const text = 'Che cosa ti somiglia di più?';

export default {
  questions: [
    { text, options: ['Mi è facile convincere le persone.', 'Lascio agli altri la loro opinione.'] },
    {
      text,
      options: [
        'Non vedo motivo di nascondere quanto valgo.',
        'Di me preferisco dire troppo poco che troppo.',
      ],
    },
    { text, options: ['Se qualcuno mi sfida, lo faccio.', 'Una sfida mi lascia indifferente.'] },
    { text, options: ['Le lodi mi sorprendono.', 'Le lodi non mi dicono nulla di nuovo.'] },
    {
      text,
      options: ['Mi fa piacere che non dipenda tutto da me.', 'Lasciate fare a me, e tutto fila liscio.'],
    },
    {
      text,
      options: [
        'Con un sorriso e una storia me la cavo spesso.',
        'Quando combino un guaio, rimetto a posto.',
      ],
    },
    { text, options: ['Preferisco stare tra il pubblico.', 'Un palco è proprio il posto per me.'] },
    { text, options: ['La mia natura è vincere.', 'Mi basta partecipare.'] },
    { text, options: ['In una coda nessuno mi noterebbe.', 'Ho una stoffa migliore di quasi tutti.'] },
    { text, options: ['Non ho bisogno che qualcuno mi segua.', 'La gente mi segue volentieri.'] },
    { text, options: ['Dico ciò che voglio, e lo ottengo.', 'Spesso tengo per me i miei desideri.'] },
    { text, options: ['Do istruzioni con piacere.', 'Mi va altrettanto bene un compito dato da altri.'] },
    { text, options: ['So quali fili tirare con le persone.', 'Chiedo apertamente ciò che mi serve.'] },
    {
      text,
      options: [
        'Chi è maleducato con me, se ne accorge.',
        'La maleducazione dice più degli altri che di me.',
      ],
    },
    { text, options: ['In spiaggia voglio stare in pace.', 'In spiaggia voglio gli sguardi su di me.'] },
    {
      text,
      options: ['Dopo due minuti so com’è una persona.', 'Dopo due anni le persone mi sorprendono ancora.'],
    },
    { text, options: ['Preferisco condividere una decisione.', 'Decido volentieri per tutti.'] },
    { text, options: ['Mi basta una vita tranquilla.', 'Il mondo sentirà parlare di me.'] },
    {
      text,
      options: ['In una foto cerco prima gli altri.', 'In una foto cerco prima me, e mi piace ciò che vedo.'],
    },
    { text, options: ['Ne parlo se qualcuno chiede.', 'Mi piace ricordare i miei successi.'] },
    { text, options: ['Il dubbio è per gli altri.', 'Prima di agire chiedo un secondo parere.'] },
    { text, options: ['Devo molto a chi mi ha aiutato.', 'Ciò che ho, lo devo a me.'] },
    { text, options: ['A tavola mi piace ascoltare.', 'Quando comincio a parlare, la tavola tace.'] },
    {
      text,
      options: [
        'I miei amici dovrebbero lasciare tutto quando chiamo.',
        'Quando i miei amici chiamano, lascio tutto.',
      ],
    },
    { text, options: ['La fetta più grande della torta è mia.', 'Prendo la fetta che resta.'] },
    {
      text,
      options: [
        'Se qualcuno mi adula, cambio argomento.',
        'Se non arriva una parola gentile, me la procuro.',
      ],
    },
    { text, options: ['Prenderei una corona, se me la offrissero.', 'Una corona la regalerei.'] },
    {
      text,
      options: [
        'Metto ciò che c’è nell’armadio.',
        'Ciò che porto oggi, gli altri lo porteranno l’anno prossimo.',
      ],
    },
    {
      text,
      options: ['Ogni vetrina mi dice che ho un bell’aspetto.', 'In una vetrina guardo ciò che si vende.'],
    },
    {
      text,
      options: [
        'Il giorno dopo la festa dovrebbero parlare di me.',
        'A una festa mi piace un angolo tranquillo.',
      ],
    },
    {
      text,
      options: ['Le regole sono per chi ne ha bisogno.', 'Accetto anche regole che non mi piacciono.'],
    },
    { text, options: ['Quando entro, cerco una sedia libera.', 'Quando entro, tutti smettono di parlare.'] },
    { text, options: ['In barca prendo il timone.', 'In barca remo con gli altri.'] },
    { text, options: ['Delle strade porteranno il mio nome.', 'Basta che i miei amici si ricordino di me.'] },
    {
      text,
      options: ['Non saprei vendere nemmeno acqua nel deserto.', 'Saprei vendere sabbia nel deserto.'],
    },
    {
      text,
      options: [
        'Già nell’infanzia decidevo io a che cosa si gioca.',
        'Nell’infanzia quasi sempre seguivo il gioco degli altri.',
      ],
    },
    { text, options: ['Il mio diario meriterebbe la stampa.', 'Il mio diario annoierebbe tutti.'] },
    { text, options: ['Mi vesto perché la gente si volti.', 'Mi vesto per stare al caldo.'] },
    { text, options: ['Quasi tutti potrebbero prendere lezioni da me.', 'Chiedo agli altri come fanno.'] },
    { text, options: ['Mi confondo tra gli altri.', 'Spicco tra gli altri.'] },
  ],
} satisfies Questionnaire;
