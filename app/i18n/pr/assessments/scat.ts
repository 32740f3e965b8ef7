import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'Quando você compete no esporte',
  options: ['Quase nunca', 'Às vezes', 'Quase sempre'],
  questions: [
    'Você espera com alegria encontrar os outros?',
    'Há uma sensação desagradável antes?',
    'Você duvida se vai conseguir ir bem?',
    'Você segue as regras quando ninguém está olhando?',
    'Você imagina antes o que pode dar errado?',
    'Há calma dentro de você antes?',
    'Você sabe o que quer alcançar?',
    'Seu estômago reclama antes?',
    'Seu coração dispara antes da largada?',
    'Você gosta quando fica cansativo?',
    'Seu corpo está solto e leve antes?',
    'Suas mãos tremem antes?',
    'Você prefere estar em uma equipe a competir sem ninguém?',
    'A espera antes da largada desgasta você?',
    'Seus músculos estão duros antes de você se mexer?',
  ],
} satisfies Questionnaire;
