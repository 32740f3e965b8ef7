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
  /**
   * The index of the question whose answer is open at first, because the user has searched for it. -1
   * for none.
   */
  openIndex: number;
  visible: boolean;
  onClose: () => void;
}

/** The sheet with the questions of a section. Pressing a question shows its answer. */
export const SectionSheet = observer(({ section, openIndex, visible, onClose }: SectionSheetProps) => {
  const styles = useStyles();
  const { height } = useWindowDimensions();
  return (
    <Sheet visible={visible} onClose={onClose} title={section?.title} scroll={false} flush hasClose>
      {/* A fixed height, so that the sheet doesn't move while answers open. */}
      <View style={[styles.page, { height: Math.max(400, height * 0.7) - titleHeight }]}>
        <Scroller contentContainerStyle={styles.content}>
          {!!section?.des && (
            <AppText type="body" style={styles.about}>
              {section.des}
            </AppText>
          )}
          {section?.queList.map(({ q, a }, index) => (
            <Question key={q} question={q} answer={a} isInitiallyOpen={index === openIndex} />
          ))}
        </Scroller>
      </View>
    </Sheet>
  );
});

/** The height of the sheet's title. */
const titleHeight = 70;
/** How long the sheet and the answer take to open, in milliseconds. */
const openingTime = 450;

function Question({
  question,
  answer,
  isInitiallyOpen,
}: {
  question: string;
  answer: string;
  isInitiallyOpen: boolean;
}) {
  const view = useRef<View>(null);
  const scrollIntoView = useScrollIntoView();
  useEffect(() => {
    if (!isInitiallyOpen) return;
    const timer = setTimeout(() => scrollIntoView(view.current), openingTime);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once, when the sheet opens
  }, [isInitiallyOpen]);
  return (
    <View ref={view} collapsable={false}>
      <Accordion headerContent={question} expandedInitially={isInitiallyOpen}>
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
