import { useState } from 'react';
import { View } from 'react-native';
import { Accordion } from '../lists/Accordion';
import { TextButton } from '../buttons/Button';
import { useIsNarrow } from '../look/Flanked';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { labelOf } from '@/domain/charts/seriesNames';
import type { ChartData } from '@/domain/charts/types';
import type { HistoryUnits } from '@/domain/logKinds/entryWords';
import translations from '@/i18n/translations';
import { placeName, valuesOn } from './dayWords';

interface ChartTableProps {
  kind: ChartKind;
  data: Pick<ChartData, 'days' | 'words' | 'series'>;
  units: HistoryUnits;
}

/** The chart's days with all their values, the newest first, or its words in their order, for whoever would rather read them. */
export function ChartTable(props: ChartTableProps) {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.table}>
      <Accordion
        headerContent={props.data.words ? translations.chart_as_list : translations.mood_insight_calendar}
        onOpen={() => setOpen(true)}
        onClose={() => setOpen(false)}
      >
        {isOpen && <Days {...props} />}
      </Accordion>
    </View>
  );
}

const daysAtOnce = 14;

function Days({ kind, data, units }: ChartTableProps) {
  const { days, words, series } = data;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  const [wanted, setWanted] = useState(daysAtOnce);
  const told = days
    .map((day, place) => ({
      day,
      name: placeName(data, place),
      values: valuesOn(kind, series, place, units),
    }))
    .filter(({ values }) => values.length > 0);
  if (!words) told.reverse();
  return (
    <>
      <View role="table" aria-label={translations[kind.title]}>
        {told.slice(0, wanted).map(({ day, name, values }) => (
          <View key={day} role="row" style={[styles.day, !series.some(labelOf) && styles.beside]}>
            <AppText role="rowheader" type="strongNote" color="strong">
              {name}
            </AppText>
            <View role="cell" style={styles.values}>
              {values.map(({ name, text }) => (
                <View key={`${name} ${text}`} style={[styles.value, isNarrow && styles.wrapped]}>
                  <AppText type="note" style={styles.name}>
                    {name}
                  </AppText>
                  <AppText type="note" color="strong" style={styles.text}>
                    {text}
                  </AppText>
                </View>
              ))}
            </View>
          </View>
        ))}
      </View>
      {told.length > wanted && (
        <TextButton text={translations.show_more} onPress={() => setWanted(wanted + daysAtOnce)} />
      )}
    </>
  );
}

const useStyles = themedStyles(({ colors, space }) => ({
  // As wide as the padded card around it.
  table: { marginHorizontal: -space.l },
  day: { paddingVertical: space.s, borderTopWidth: 1, borderTopColor: colors.line },
  // A single value without a name.
  beside: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  values: { gap: space.xs / 2 },
  value: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  // On an enlarged page, "145 mmHg" goes below its long name.
  wrapped: { flexWrap: 'wrap', rowGap: 0 },
  name: { flexShrink: 1 },
  text: { flexShrink: 1, textAlign: 'right' },
}));
