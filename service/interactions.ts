import { sameId, sameName } from '@/domain/basics/same';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName } from '@/domain/planItems/listedItems';
import { findInteraction, type InteractionReason } from '@/domain/plans/contraindications';
import type { PlanInteraction } from '@/domain/records/records';
import type { Language } from './languages';
import { englishNamesOf } from './medications';

const notes: Record<InteractionReason, Record<Language, string>> = {
  'heart and kidneys': {
    en: 'This kind of painkiller can raise your blood pressure, and strain heart and kidneys. Ask which painkiller suits you better.',
    gr: 'Diese Art Schmerzmittel kann den Blutdruck erhöhen und Herz und Nieren belasten. Frag, welches Schmerzmittel besser zu dir passt.',
  },
  bleeding: {
    en: 'Together, they can cause bleeding, most of all in the stomach. Ask before you take both.',
    gr: 'Zusammen können sie Blutungen auslösen, vor allem im Magen. Frag nach, bevor du beides nimmst.',
  },
  'builds up': {
    en: 'The painkiller can strain your kidneys, and too much of the other medication may then stay in your body. Ask which painkiller suits you better.',
    gr: 'Das Schmerzmittel kann die Nieren belasten, und vom anderen Medikament bleibt dann vielleicht zu viel im Körper. Frag, welches Schmerzmittel besser zu dir passt.',
  },
  'same kind': {
    en: 'Both are the same kind of painkiller. Together, they can harm stomach and kidneys, and don’t help more.',
    gr: 'Beides ist die gleiche Art Schmerzmittel. Zusammen können sie Magen und Nieren schaden, und sie helfen nicht besser.',
  },
  'same ingredient': {
    en: 'Both contain the same painkiller. Too much of it harms the liver.',
    gr: 'Beide enthalten dasselbe Schmerzmittel. Zu viel davon schadet der Leber.',
  },
  clotting: {
    en: 'It can change how well your blood thinner works. Ask before you take both.',
    gr: 'Es kann verändern, wie gut dein Blutverdünner wirkt. Frag nach, bevor du beides nimmst.',
  },
};

/** In `inter_type`: take care with these two. */
const harmful = 1;

// A request may have sent a number as a name.
const nameOf = (medication: ItemRow): string => String(recordName(medication));

/** Matches gels that are swallowed: "soft gel", "liquid gel", "gel caps". */
const swallowedGels = /\b(soft|liquid?)[ -]gel\b|\bgel(?=[ -]?(cap|tab))/gi;

/** Matches forms for skin, eyes and ears, in English and German. */
const localForms =
  /\b(schmerz)?gel\b|cream|ointment|\b(eye|ear)[ -]?drops?\b|ophthalmic|\botic\b|creme|salbe|(augen|ohren)-?tropfen/i;

/** Returns the catalogue's names. Hardly anything of a gel reaches the blood, so "diclofenac 1% gel" isn't diclofenac. */
function substancesOf(name: string): string[] {
  // The catalogue has "Ibuprofen gel", which "ibuprofen gel caps" contains.
  const text = name.replace(swallowedGels, '');
  return localForms.test(text) ? [name] : englishNamesOf(text);
}

/** Returns the first reason why a substance of one medication shouldn't be taken with one of the other. */
const findReason = (first: readonly string[], second: readonly string[]): InteractionReason | undefined =>
  first.flatMap((a) => second.flatMap((b) => findInteraction(a, b) ?? []))[0];

/** Leaves out medications with the name of an earlier one. */
const uniqueByName = (medications: readonly ItemRow[]): ItemRow[] =>
  medications.filter(
    (item, place) => medications.findIndex((other) => sameName(nameOf(other), nameOf(item))) === place,
  );

/**
 * Finds the medications of a plan that shouldn't be taken together, or with those of the person's other plans. The app
 * hides those that have ended since.
 */
export function findInteractions(
  medications: readonly ItemRow[],
  ofOtherPlans: readonly ItemRow[],
  language: Language,
): PlanInteraction[] {
  const all = uniqueByName([...medications, ...ofOtherPlans]).map((item) => ({
    name: nameOf(item),
    substances: substancesOf(nameOf(item)),
    planId: item.stack_id,
  }));
  // Each pair has at least one medication of the plan itself, which come first.
  return all.slice(0, uniqueByName(medications).length).flatMap((first, place) =>
    all.slice(place + 1).flatMap((second): PlanInteraction[] => {
      const reason = findReason(first.substances, second.substances);
      if (!reason) return [];
      const other_stack_id = sameId(first.planId, second.planId) ? undefined : second.planId;
      const note = notes[reason][language];
      return [{ name1: first.name, name2: second.name, inter_type: harmful, note, other_stack_id }];
    }),
  );
}
