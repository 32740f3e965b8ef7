import { observer } from 'mobx-react';
import { useEffect, useRef } from 'react';
import { View, useWindowDimensions } from 'react-native';
import { Accordion } from '@/components/lists/Accordion';
import { useScrollIntoView } from '@/components/look/useScrollIntoView';
import { Scroller } from '@/components/look/Scroller';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Sheet } from '@/components/sheets/Sheet';
import type { HelpSection } from './sections';

interface SectionSheetProps {
  section?: HelpSection;
  /** The question that was searched for: its answer is open. */
  place: number;
  visible: boolean;
  onClose: () => void;
}

/** The questions of a section. Each opens to its answer. */
export const SectionSheet = observer(({ section, place, visible, onClose }: SectionSheetProps) => {
  const styles = useStyles();
  const { height } = useWindowDimensions();
  return (
    <Sheet visible={visible} onClose={onClose} title={section?.title} scroll={false} flush hasClose>
      {/* One height for all: it stays where it is while answers open. */}
      <View style={[styles.page, { height: Math.max(400, height * 0.7) - heads }]}>
        <Scroller contentContainerStyle={styles.content}>
          {!!section?.des && (
            <AppText type="body" style={styles.about}>
              {section.des}
            </AppText>
          )}
          {section?.queList.map(({ q, a }, index) => (
            <Question key={q} question={q} answer={a} isWanted={index === place} />
          ))}
        </Scroller>
      </View>
    </Sheet>
  );
});

/** What the sheet needs for its title. */
const heads = 70;
/** By then the sheet is up and the answer unfolded, in milliseconds. */
const risen = 450;

function Question({ question, answer, isWanted }: { question: string; answer: string; isWanted: boolean }) {
  const whole = useRef<View>(null);
  const bringInSight = useScrollIntoView();
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => bringInSight(whole.current), risen);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when the sheet opens
  }, [isWanted]);
  return (
    <View ref={whole} collapsable={false}>
      <Accordion headerContent={question} expandedInitially={isWanted}>
        <AppText type="body">{answer}</AppText>
      </Accordion>
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  page: { flexShrink: 1 },
  content: { paddingBottom: space.l },
  about: { paddingHorizontal: space.l, paddingBottom: space.l },
}));
