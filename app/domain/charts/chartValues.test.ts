import german from '@/i18n/gr/texts';
import translations, { loadLanguage } from '@/i18n/translations';
import { vitals } from '../catalogues/vitals';
import { logKindOf } from '../logKinds';
import { findItems } from '../logHistory/history';
import { historyKindNames } from '../logHistory/historyKinds';
import { createEmptyRequest, logFromRequest } from '../logs/logs';
import { getChartKind } from './chartKinds';
import { chartIdOf } from './historyKindsOfChart';
import { findChartValues } from './chartValues';
import { createChartData } from './createChartData';

const units = { isCelsius: true, weight: 'kg' } as const;
const midnight = '2026-12-21 00:00:00';

test('shows imported whole-day values without a time of day', () => {
  const { add, empty } = logKindOf('activity');
  const countWalk = (more: object) => {
    const log = logFromRequest(createEmptyRequest({ stackId: 1, id: 1_900_000_000, time: midnight }));
    const walked = add(log, { ...empty(midnight), exercise: 'Walking', quantity: 7000, ...more });
    const [often, timed] = [17, 19].map((id) => findChartValues(walked, getChartKind(id), units).length);
    const [day] = midnight.split(' ');
    const scope = { from: day, to: day, openDay: day, units };
    const { days, series } = createChartData(
      { entriesOn: () => [walked], namesOf: () => [] },
      getChartKind(17),
      scope,
    );
    return { often, timed, shownAt: days.filter((_, place) => series[0].valuesByDay[place].length > 0) };
  };
  expect(countWalk({ source_total: 7000, logged_as: '7000' })).toEqual({
    often: 1,
    timed: 0,
    shownAt: ['2026-12-21'],
  });
  expect(countWalk({})).toEqual({ often: 1, timed: 1, shownAt: ['2026-12-21 00'] });
});

test('counts the step total of a day only if the day has no walks', () => {
  const { add, empty } = logKindOf('activity');
  const walk = { ...empty(midnight), exercise: 'Walking', quantity: 3 };
  const steps = { ...walk, quantity: 7000, source_total: 7000, logged_as: '7000' };
  const countOf = (...entries: object[]) => {
    const logs = entries.map((entry, place) =>
      add(
        logFromRequest(createEmptyRequest({ stackId: 1, id: 1_900_000_000 + place, time: midnight })),
        entry as never,
      ),
    );
    const scope = { from: '2026-12-20', to: '2026-12-21', units };
    const entriesOn = (day: string) => (midnight.startsWith(day) ? logs : []);
    return createChartData(
      { entriesOn, namesOf: () => [] },
      getChartKind(17),
      scope,
    ).series[0].valuesByDay.flat();
  };
  expect([countOf(walk, steps, walk), countOf(steps), countOf(walk)]).toEqual([[2], [1], [1]]);
});

test.each(vitals)(
  '$name has one section in the log history, and a value in its chart',
  ({ name, measure }) => {
    const value = measure === 'pressure' ? { top: 120, bottom: 80 } : 5;
    const empty = logFromRequest(createEmptyRequest({ stackId: 1, id: 1_900_000_000, time: midnight }));
    const log = logKindOf('vital').add(empty, { name, value });
    const sections = historyKindNames.filter((kind) => findItems(log, kind, units).length > 0);
    expect(sections).toHaveLength(1);
    expect(findChartValues(log, getChartKind(chartIdOf(sections[0])!), units)).not.toEqual([]);
  },
);

test('names factors by their translation or their new name, not by a symptom with the same English name', async () => {
  await loadLanguage('gr');
  translations.setLanguage('gr');
  const { add, empty } = logKindOf('factor');
  const night = { ...empty(midnight), id: 153, category_id: 16, name: 'Trouble falling asleep' };
  const log = add(
    logFromRequest(createEmptyRequest({ stackId: 1, id: 1_900_000_000, time: midnight })),
    night as never,
  );
  const factorNameWith = (more: object = {}) =>
    findChartValues(log, getChartKind(21), { ...units, ...more })[0].name;
  expect(factorNameWith()).toBe(german.factor_trouble_asleep_falling);
  expect(factorNameWith({ factorNames: new Map([[153, 'Awake']]) })).toBe('Awake');
  translations.setLanguage('en');
});
