import type { Questionnaire } from '@/i18n/assessments';

const text = 'O que se parece mais com você?';

export default {
  questions: [
    { text, options: ['Acho fácil conquistar as pessoas.', 'Deixo cada um com sua opinião.'] },
    {
      text,
      options: [
        'Não vejo motivo para esconder meu talento.',
        'Prefiro falar de menos sobre mim a falar demais.',
      ],
    },
    { text, options: ['Se alguém me desafia, eu faço.', 'Um desafio não mexe comigo.'] },
    { text, options: ['Elogios me surpreendem.', 'Elogios não me dizem nada de novo.'] },
    { text, options: ['Fico feliz por nem tudo depender de mim.', 'Deixe comigo, e tudo corre bem.'] },
    {
      text,
      options: [
        'Com um sorriso e uma história, escapo de muita coisa.',
        'Quando faço uma bagunça, eu arrumo.',
      ],
    },
    { text, options: ['Prefiro ficar na plateia.', 'Um palco é o lugar certo para mim.'] },
    { text, options: ['Nasci para ganhar.', 'Para mim, basta participar.'] },
    { text, options: ['Em uma fila, ninguém me notaria.', 'Há em mim algo mais fino que na maioria.'] },
    { text, options: ['Não preciso que ninguém me siga.', 'As pessoas gostam de me seguir.'] },
    { text, options: ['Digo o que quero, e consigo.', 'Muitas vezes guardo meus desejos para mim.'] },
    {
      text,
      options: ['Dou instruções com prazer.', 'Fico igualmente feliz com uma tarefa dada por outra pessoa.'],
    },
    {
      text,
      options: [
        'Sei como mexer com as pessoas para conseguir o que quero.',
        'Peço abertamente o que preciso.',
      ],
    },
    {
      text,
      options: [
        'Quem é grosseiro comigo vai ouvir.',
        'A grosseria diz mais sobre os outros do que sobre mim.',
      ],
    },
    { text, options: ['Na praia, quero que me deixem em paz.', 'Na praia, quero que olhem para mim.'] },
    {
      text,
      options: [
        'Depois de dois minutos, sei como alguém é.',
        'Depois de dois anos, as pessoas ainda me surpreendem.',
      ],
    },
    { text, options: ['Prefiro dividir uma decisão.', 'Decido por todos com prazer.'] },
    { text, options: ['Uma vida tranquila me basta.', 'O mundo vai ouvir falar de mim.'] },
    {
      text,
      options: [
        'Em uma foto, procuro primeiro os outros.',
        'Em uma foto, procuro primeiro por mim, e gosto do que vejo.',
      ],
    },
    { text, options: ['Falo disso quando alguém pergunta.', 'Gosto de contar o que alcancei.'] },
    { text, options: ['Dúvidas são para os outros.', 'Antes de agir, peço uma segunda opinião.'] },
    { text, options: ['Devo muito a pessoas que me ajudaram.', 'O que tenho, devo a mim.'] },
    { text, options: ['À mesa, gosto de ouvir.', 'Quando começo a falar, a mesa fica em silêncio.'] },
    {
      text,
      options: ['Meus amigos deviam largar tudo quando eu chamo.', 'Quando meus amigos chamam, largo tudo.'],
    },
    { text, options: ['O maior pedaço do bolo é meu.', 'Fico com o pedaço que sobrar.'] },
    {
      text,
      options: [
        'Se alguém me bajula, mudo de assunto.',
        'Se não vem uma palavra gentil, dou um jeito de ouvir uma.',
      ],
    },
    { text, options: ['Eu aceitaria uma coroa se me oferecessem.', 'Eu daria uma coroa a alguém.'] },
    { text, options: ['Visto o que há no armário.', 'O que visto hoje, os outros vestirão no ano que vem.'] },
    {
      text,
      options: [
        'Toda vitrine me diz que estou com boa aparência.',
        'Em uma vitrine, olho o que está à venda.',
      ],
    },
    {
      text,
      options: ['No dia depois da festa, deviam falar de mim.', 'Em uma festa, gosto de um canto tranquilo.'],
    },
    { text, options: ['Regras são para quem precisa delas.', 'Aceito regras de que não gosto.'] },
    { text, options: ['Quando entro, procuro uma cadeira livre.', 'Quando entro, a conversa para.'] },
    { text, options: ['Em um barco, fico no leme.', 'Em um barco, remo com os outros.'] },
    { text, options: ['Haverá ruas com o meu nome.', 'Basta que meus amigos se lembrem de mim.'] },
    { text, options: ['Eu não venderia nem água no deserto.', 'Eu conseguiria vender areia no deserto.'] },
    {
      text,
      options: [
        'Já na infância, eu dizia do que íamos brincar.',
        'Na infância, quase sempre eu entrava na brincadeira dos outros.',
      ],
    },
    { text, options: ['Valeria a pena publicar meu diário.', 'Meu diário daria sono em todo mundo.'] },
    { text, options: ['Visto-me para que virem a cabeça.', 'Visto-me para não passar frio.'] },
    {
      text,
      options: ['A maioria das pessoas podia ter aulas comigo.', 'Pergunto às pessoas como elas fazem.'],
    },
    { text, options: ['Eu me misturo.', 'Eu me destaco.'] },
  ],
} satisfies Questionnaire;
