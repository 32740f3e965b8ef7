import type { Words } from '../words';

export default {
  speaksTo: 'tú',
  terms: {
    'care plan': 'plan',
    'check-in': 'registro',
    reminder: 'record|avis',
    dose: 'dosis|toma',
    refill: 'repo',
    factor: 'factor|influ',
    tracker: 'secci',
    symptom: 'síntoma|molest',
    'self-assessment': 'autoevaluaci',
    'care team': 'equipo',
    caregiver: 'confianza',
    measurement: 'medici|mide|mid|valor',
  },
  alike: [],
} satisfies Words;
