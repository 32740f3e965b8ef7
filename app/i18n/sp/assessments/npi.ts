import type { Questionnaire } from '@/i18n/assessments';

const text = '¿Qué se parece más a ti?';

export default {
  questions: [
    { text, options: ['Me resulta fácil ganarme a la gente.', 'Dejo a cada cual con su opinión.'] },
    {
      text,
      options: [
        'No veo motivo para ocultar lo bien que hago las cosas.',
        'Prefiero decir de mí demasiado poco que demasiado.',
      ],
    },
    { text, options: ['Si alguien me reta, lo hago.', 'Un reto me deja indiferente.'] },
    { text, options: ['Los elogios me sorprenden.', 'Los elogios no me dicen nada nuevo.'] },
    {
      text,
      options: ['Me alegra que no todo dependa de mí.', 'Déjamelo a mí y todo marchará sobre ruedas.'],
    },
    {
      text,
      options: ['Con una sonrisa y una historia me libro de mucho.', 'Cuando hago un desastre, lo arreglo.'],
    },
    { text, options: ['Prefiero sentarme entre el público.', 'Un escenario es justo el lugar para mí.'] },
    { text, options: ['Nací para ganar.', 'Me basta con participar.'] },
    { text, options: ['En una fila, nadie se fijaría en mí.', 'Soy de mejor pasta que la mayoría.'] },
    { text, options: ['No necesito que nadie me siga.', 'A la gente le gusta seguirme.'] },
    { text, options: ['Digo lo que quiero y lo consigo.', 'A menudo me guardo mis deseos.'] },
    { text, options: ['Doy instrucciones con gusto.', 'Igual me gusta una tarea que me dé otra persona.'] },
    { text, options: ['Sé qué hilos mover con la gente.', 'Pido abiertamente lo que necesito.'] },
    {
      text,
      options: ['Quien me falte al respeto se va a enterar.', 'La grosería dice más de los demás que de mí.'],
    },
    { text, options: ['En la playa quiero que me dejen en paz.', 'En la playa quiero que me miren.'] },
    {
      text,
      options: ['A los dos minutos sé cómo es alguien.', 'Después de dos años la gente aún me sorprende.'],
    },
    { text, options: ['Prefiero compartir una decisión.', 'Decido con gusto por todos.'] },
    { text, options: ['Me basta una vida tranquila.', 'El mundo oirá hablar de mí.'] },
    {
      text,
      options: [
        'En una foto busco primero a los demás.',
        'En una foto me busco primero, y me gusta lo que veo.',
      ],
    },
    { text, options: ['Hablo de eso cuando alguien pregunta.', 'Me gusta mencionar lo que he logrado.'] },
    { text, options: ['Dudar es para los demás.', 'Antes de actuar, pido una segunda opinión.'] },
    { text, options: ['Debo mucho a quienes me ayudaron.', 'Lo que tengo me lo debo a mí.'] },
    { text, options: ['En la mesa me gusta escuchar.', 'Cuando empiezo a hablar, la mesa se calla.'] },
    {
      text,
      options: [
        'Mis amistades deberían dejarlo todo cuando llamo.',
        'Cuando mis amistades llaman, lo dejo todo.',
      ],
    },
    { text, options: ['El trozo más grande del pastel es mío.', 'Tomo el trozo que queda.'] },
    { text, options: ['Si alguien me halaga, cambio de tema.', 'Si no llega una palabra amable, la busco.'] },
    { text, options: ['Aceptaría una corona si me la ofrecieran.', 'Regalaría una corona.'] },
    {
      text,
      options: ['Me pongo lo que hay en el armario.', 'Lo que llevo hoy lo llevarán otros el año que viene.'],
    },
    { text, options: ['Cada vitrina me dice que me veo bien.', 'En una vitrina miro lo que se vende.'] },
    {
      text,
      options: [
        'El día después de la fiesta deberían hablar de mí.',
        'En una fiesta me gusta un rincón tranquilo.',
      ],
    },
    { text, options: ['Las reglas son para quienes las necesitan.', 'Acepto reglas que no me gustan.'] },
    { text, options: ['Cuando entro, busco una silla libre.', 'Cuando entro, se para la conversación.'] },
    { text, options: ['En un barco tomo el timón.', 'En un barco remo como los demás.'] },
    { text, options: ['Habrá calles con mi nombre.', 'Me basta con que mis amistades me recuerden.'] },
    { text, options: ['No podría vender ni agua en el desierto.', 'Podría vender arena en el desierto.'] },
    {
      text,
      options: [
        'Ya en la infancia decía yo a qué jugábamos.',
        'En la infancia casi siempre jugaba a lo que decían otros.',
      ],
    },
    { text, options: ['Mi diario merecería publicarse.', 'Mi diario aburriría a todo el mundo.'] },
    { text, options: ['Me visto para que la gente se vuelva a mirarme.', 'Me visto para no pasar frío.'] },
    { text, options: ['La mayoría podría aprender de mí.', 'Pregunto a la gente cómo lo hace.'] },
    { text, options: ['Soy parte del grupo.', 'Destaco en el grupo.'] },
  ],
} satisfies Questionnaire;
