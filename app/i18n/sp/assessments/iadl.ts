import type { Questionnaire } from '@/i18n/assessments';

export default {
  lead: 'En tu vida diaria',
  options: ['No', 'Solo con ayuda', 'Sin ayuda'],
  questions: [
    '¿Llamas por teléfono?',
    '¿Compras lo que necesitas?',
    '¿Cocinas tus comidas?',
    '¿Mantienes limpia tu casa?',
    '¿Lavas tu ropa?',
    '¿Vas a lugares que están demasiado lejos para caminar?',
    '¿Tomas tus medicamentos como debes?',
    '¿Te ocupas de tu dinero y tus facturas?',
  ],
} satisfies Questionnaire;
