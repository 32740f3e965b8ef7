/*
 * Gathers ways into plans, sounds, questionnaires, prompts, exercises and the medical library on
 * one page. While it renders, listPathwayKinds builds the kinds with their cards; the first card
 * of each kind goes into the grid, the others into a row that scrolls sideways. A kind with a
 * single card gets no row. The chips and the link beside a row's title run the same openAll, so
 * both lead to the same page.
 */
import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { ChipRow } from '@/components/buttons/Chip';
import { Section } from '@/components/lists/Section';
import { useIsNarrow } from '@/components/look/Flanked';
import { themedStyles } from '@/components/look/theme';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { QuoteCard } from '@/components/pictures/QuoteCard';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import { fetchStoreList } from '@/services/storePlans';
import { PathwayCard } from './PathwayCard';
import { listPathwayKinds } from './pathways';

/**
 * The hub for all that helps besides the journal: first one card of each kind, then a row with more of
 * each.
 */
export default observer(function PathwaysHub({ navigation }: ScreenProps<'PathwaysHub'>) {
  const styles = useStyles();
  const isNarrow = useIsNarrow();
  // Runs once for each opening of the page, because the dependency list is empty. The page doesn't
  // wait for the request: until there are stored plans, the plan kind holds one card that opens
  // the store.
  useEffect(() => {
    AnalyticsService.trackSingleEvent('s_pathways');
    // If the request fails, the cached plans stay.
    void fetchStoreList();
  }, []);
  // Built during the render, so that the observer sees the reads of the stored plans. Each kind
  // needs at least one card, as the grid takes the first without a check. Titles must be unique:
  // they are the React keys, and a pressed chip finds its kind by title.
  const kinds = listPathwayKinds(navigation);
  return (
    <Screen back title={translations.more_pathways}>
      <QuoteCard source="pathways" />
      <ChipRow
        buttons
        value={null}
        label={translations.more_pathways}
        options={kinds.map(({ title }) => ({ key: title, label: translations[title] }))}
        onPress={(title) => kinds.find((kind) => kind.title === title)!.openAll()}
      />
      <View style={styles.grid}>
        {kinds.map(({ title, single, cards: [first] }) => (
          <View key={title} style={isNarrow ? styles.whole : styles.half}>
            <PathwayCard card={first} kind={translations[single]} />
          </View>
        ))}
      </View>
      {kinds
        .filter(({ cards }) => cards.length > 1)
        .map(({ title, cards, openAll }) => (
          <View key={title} style={styles.kind}>
            <Section
              title={translations[title]}
              action={{
                text: translations.See_All,
                label: `${translations.See_All}: ${translations[title]}`,
                onPress: openAll,
              }}
            />
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              style={styles.line}
              contentContainerStyle={styles.lineContent}
            >
              {cards.slice(1).map((card) => (
                <View key={card.key} style={styles.narrow}>
                  <PathwayCard card={card} />
                </View>
              ))}
            </ScrollView>
          </View>
        ))}
    </Screen>
  );
});

/**
 * Two cards with a basis of 45% fit beside each other with the gap, while a third would need 135%
 * and wraps. flexGrow then fills the rest of the line, so six kinds make three full lines. On
 * narrow screens each card takes a whole line.
 */
const useStyles = themedStyles(({ space }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.cards },
  half: { flexGrow: 1, flexBasis: '45%' },
  whole: { flexBasis: '100%' },
  kind: { gap: space.cards },
  // Makes room for the cards' shadows, which the row would cut off.
  line: { flexGrow: 0, flexShrink: 0, marginHorizontal: -space.l, marginVertical: -space.s },
  lineContent: { gap: space.cards, paddingHorizontal: space.l, paddingVertical: space.s },
  narrow: { width: 164 },
}));
