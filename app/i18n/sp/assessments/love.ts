import type { Questionnaire } from '@/i18n/assessments';

const text = '¿Qué te haría más feliz?';

export default {
  questions: [
    { text, options: ['Oigo que hice algo bien', 'Damos un largo paseo, solo los dos'] },
    {
      text,
      options: ['Hay un paquetito delante de mi puerta', 'Los platos están lavados cuando llego a casa'],
    },
    {
      text,
      options: [
        'Alguien me toma de la mano en la calle',
        'Una nota en la mesa dice “Qué suerte que existas”',
      ],
    },
    { text, options: ['Alguien deja el teléfono para escucharme', 'Alguien me trae algo de un viaje'] },
    { text, options: ['Alguien repara lo que llevaba tiempo roto', 'Me dan un largo abrazo en la puerta'] },
    { text, options: ['Alguien habla bien de mí delante de otros', 'Hay flores sin ningún motivo'] },
    { text, options: ['Alguien hace un recado por mí', 'Una noche es solo para nosotros'] },
    {
      text,
      options: ['Alguien me acaricia el cabello', 'Alguien recuerda lo que un día deseé, y lo compra'],
    },
    {
      text,
      options: [
        'A mediodía me llega un mensaje con una palabra amable',
        'Hay té junto a mi cama cuando me siento mal',
      ],
    },
    { text, options: ['Cocinamos y charlamos', 'Nos sentamos muy cerca en el sofá'] },
    { text, options: ['Recibo algo hecho para mí', 'Alguien me acompaña, aunque solo sea a un recado'] },
    { text, options: ['Alguien me da un masaje en los hombros', 'Alguien me ayuda con la mudanza'] },
    { text, options: ['Planeamos un viaje entre los dos', 'Alguien me da las gracias por algo pequeño'] },
    {
      text,
      options: [
        'Mi chocolate favorito me espera en el bolso',
        'Un brazo me rodea mientras vemos una película',
      ],
    },
    { text, options: ['Las ruedas de mi bicicleta ya tienen aire', 'Me dicen qué tengo de especial'] },
    { text, options: ['Me despiertan con un beso', 'Alguien se acuesta más tarde para hablar conmigo'] },
    { text, options: ['Alguien me regala un libro que le gustó', 'Alguien se levanta de noche en mi lugar'] },
    {
      text,
      options: ['Un regalo muestra que alguien me conoce bien', 'Alguien me anima antes de un día difícil'],
    },
    { text, options: ['No hacemos nada, pero en compañía', 'La cena está lista después de un día largo'] },
    { text, options: ['Oigo “Qué orgullo siento por ti”', 'Alguien se apoya en mí'] },
    {
      text,
      options: [
        'Alguien rellena los formularios que odio',
        'Alguien encuentra buenas palabras cuando dudo de mí',
      ],
    },
    { text, options: ['Alguien se toma un día libre para mí', 'Abro un regalo un martes cualquiera'] },
    {
      text,
      options: ['Alguien me toma un momento en sus brazos', 'Alguien recoge para mí una piedra en la playa'],
    },
    { text, options: ['Dicen que mi idea es buena', 'Desayunamos sin ninguna prisa'] },
    { text, options: ['Alguien me recoge cuando llueve', 'Una mano descansa en mi espalda entre la gente'] },
    {
      text,
      options: ['Alguien dice en voz alta cuánto importo', 'Me dan una entrada para algo que me encanta'],
    },
    {
      text,
      options: ['Alguien pregunta cómo fue mi día, y quiere saberlo', 'Alguien me calienta los pies fríos'],
    },
    { text, options: ['Alguien enmarca un cuadro para mí', 'Alguien ha limpiado los cristales de mi auto'] },
    { text, options: ['Nos dormimos en un abrazo', 'Una carta me dice lo que significo para alguien'] },
    { text, options: ['Alguien se ocupa de todo para que yo duerma', 'Aprendemos juntos algo nuevo'] },
  ],
} satisfies Questionnaire;
