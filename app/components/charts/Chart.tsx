import { useMemo } from 'react';
import { View } from 'react-native';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import type { ChartData } from '@/domain/charts/types';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import { ChartTable } from './ChartTable';
import { Days } from './Days';
import { placeName, valuesOn } from './dayWords';
import { Figures } from './Figures';
import { inShort, type InShort } from './inShort';
import { Names } from './Names';
import { TouchedDay } from './TouchedDay';
import { useShownNames, type KeptNames } from './useShownNames';
import { useTouchedDay, type SharedDay } from './useTouchedDay';

export interface ChartProps {
  kind: ChartKind;
  data: ChartData;
  units: HistoryUnits;
  /** Of the part with the values; the days stand below it. */
  height?: number;
  /** For charts below each other: a touched day is the same in all, and their days stand in line. */
  shared?: SharedDay;
  /** Which names are shown, where another screen goes on with them. */
  kept?: KeptNames;
  /** What the days come to, where the screen knows more than the chart. */
  answer?: InShort;
  /** Says above what the days come to, and holds below the same days to read. */
  hasTable?: boolean;
  /** A word below it. */
  note?: string;
}

/** What was logged on these days, as lines, bars or dots. A touched day says its values; names can be hidden. */
export function Chart({ kind, data, units, height = 180, shared, kept, answer, hasTable, note }: ChartProps) {
  const styles = useStyles();
  const { days, words, told, openDay } = data;
  // Beside another chart, a second scale would push the days out of line.
  const over = shared ? undefined : data.over;
  const all = useMemo(() => [...data.series, ...(over ?? [])], [data, over]);
  const { hasRows, names, shown, show } = useShownNames(kind, all, kept);
  const touched = useTouchedDay(kind.id, days, shown, shared);
  const { day } = touched;
  const said = day === null ? [] : valuesOn(kind, shown, day, units);
  // Rows have figures of their own; where these can't be added up, there is nothing else to say.
  const figures = useMemo(() => {
    if (answer) return [answer];
    // Beside weekdays or hours the screen says itself what they come to.
    if (words) return [];
    const own = (hasRows ? names : shown).filter(({ as }) => !as);
    const series = own.length === names.length ? (told ?? own) : own;
    const said = inShort(kind, { days, series, openDay }, units);
    return hasRows && said.length > 1 ? [] : said;
  }, [answer, kind, days, words, told, openDay, hasRows, names, shown, units]);
  return (
    <View>
      <View style={[styles.answer, hasTable && styles.large]}>
        <Figures figures={figures} isSmall={!hasTable} />
        {day !== null && <TouchedDay day={placeName(data, day)} values={hasRows ? [] : said} />}
      </View>
      <Days {...{ kind, data, units, height, hasRows, shown, touched, said }} isBesideOther={!!shared} />
      <Names series={names} shown={shown} haveRows={hasRows} onChange={show} />
      {note && (
        <AppText type="note" style={styles.note}>
          {note}
        </AppText>
      )}
      {hasTable && <ChartTable kind={kind} data={{ days, words, series: all }} units={units} />}
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  answer: {
    minHeight: 22,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.l,
  },
  note: { paddingVertical: space.m },
  large: { minHeight: 38, paddingBottom: space.s },
}));
