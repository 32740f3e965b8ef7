import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Nas últimas duas semanas',
  options: ['Nunca', 'De vez em quando', 'Muitas vezes', 'Quase sempre'],
  questions: [
    'Com que frequência as coisas de que você normalmente gosta não deram prazer a você?',
    'Com que frequência tudo pareceu cinza e pesado?',
    'Com que frequência suas noites não fizeram bem a você, por serem agitadas ou longas demais?',
    'Com que frequência faltou força para as coisas comuns?',
    'Com que frequência você quase não teve fome, ou não conseguiu parar de comer?',
    'Com que frequência você se decepcionou consigo?',
    'Com que frequência seus pensamentos fugiram do que você estava fazendo?',
    'Com que frequência você esteve fora do seu ritmo: devagar demais, ou sem conseguir sossegar?',
    'Com que frequência você pensou em se machucar, ou desejou não viver mais?',
  ],
} satisfies Questionnaire;
