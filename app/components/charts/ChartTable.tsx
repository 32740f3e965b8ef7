/*
 * Lists a chart's values as text in a section that can be folded away. `ChartTable` keeps the open
 * state and mounts `TableRows` only while it is open, so a closed table computes no values.
 * `TableRows` turns days into rows, drops the empty ones, puts them in order and shows them a page
 * at a time.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Accordion } from '../lists/Accordion';
import { TextButton } from '../buttons/Button';
import { useIsNarrow } from '../look/Flanked';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import type { ChartKind } from '@/domain/charts/chartKinds';
import { nameWithUnit } from '@/domain/charts/seriesNames';
import type { ChartData } from '@/domain/charts/types';
import type { HistoryUnits } from '@/domain/logKinds/entryDescription';
import translations from '@/i18n/translations';
import { categoryName, valuesOn } from './dayWords';

interface ChartTableProps {
  kind: ChartKind;
  /**
   * `Chart` passes its hidden series and shown overlays too, so hiding a series in the legend
   * doesn't remove it here.
   */
  data: Pick<ChartData, 'days' | 'periods' | 'series'>;
  units: HistoryUnits;
}

/** All values of the chart as a table: days from newest to oldest, or categories in their order. */
export function ChartTable(props: ChartTableProps) {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.table}>
      <Accordion
        headerContent={props.data.periods ? translations.chart_as_list : translations.mood_insight_calendar}
        onOpen={() => setOpen(true)}
        onClose={() => setOpen(false)}
      >
        {isOpen && <TableRows {...props} />}
      </Accordion>
    </View>
  );
}

/**
 * Both the first page and the step of the button: 31 filled days show 14, then 28, then all 31
 * rows.
 */
const rowsPerPage = 14;

function TableRows({ kind, data, units }: ChartTableProps) {
  const { days, periods, series } = data;
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  // Closing the table unmounts this component, so it starts with the first page again when
  // reopened.
  const [maxRows, setMaxRows] = useState(rowsPerPage);
  // Names and values are looked up by the place in `days`, so this has to happen before filtering
  // and reversing change the places.
  const rows = days
    .map((day, place) => ({
      day,
      name: categoryName(data, place),
      values: valuesOn(kind, series, place, units),
    }))
    .filter(({ values }) => values.length > 0);
  // Reverses before the rows are cut into pages, so that the first page has the newest days. This
  // changes only the new array from `filter`, not the chart's `days`.
  if (!periods) rows.reverse();
  return (
    <>
      <View role="table" aria-label={translations[kind.title]}>
        {rows.slice(0, maxRows).map(({ day, name, values }) => (
          <View key={day} role="row" style={[styles.day, !series.some(nameWithUnit) && styles.beside]}>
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
      {rows.length > maxRows && (
        <TextButton text={translations.show_more} onPress={() => setMaxRows(maxRows + rowsPerPage)} />
      )}
    </>
  );
}

/**
 * `beside` and `wrapped` follow their base styles in the arrays above, so their values win.
 */
const useStyles = themedStyles(({ colors, space }) => ({
  // As wide as the card, which has padding.
  table: { marginHorizontal: -space.l },
  day: { paddingVertical: space.s, borderTopWidth: 1, borderTopColor: colors.line },
  // A single value without a name fits beside the day.
  beside: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  values: { gap: space.xs / 2 },
  value: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  // On an enlarged page, the value moves below a long name.
  wrapped: { flexWrap: 'wrap', rowGap: 0 },
  name: { flexShrink: 1 },
  text: { flexShrink: 1, textAlign: 'right' },
}));
