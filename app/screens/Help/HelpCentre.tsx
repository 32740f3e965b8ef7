import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Typeahead } from '@/components/choices/Typeahead';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { SkeletonRows } from '@/components/look/Skeleton';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { useLazyTexts } from '@/components/look/useLazyTexts';
import type { ScreenProps } from '@/components/pages/navigation';
import { LoadingFailed } from '@/components/pages/LoadingFailed';
import { openPage } from '@/components/pages/openPage';
import { Screen } from '@/components/pages/Screen';
import { helpTexts } from '@/i18n/help';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { bugForm } from '@/screens/Account/webPages';
import { findHelp, type HelpSearchHit } from './helpSearch';
import { SectionSheet } from './SectionSheet';
import { createHelpSections, type HelpSection } from './sections';

/** The help page: questions and answers by section, and a search over all of them. */
export default observer(function HelpCentre({ navigation }: ScreenProps<'HelpCentre'>) {
  const { texts, hasFailed, retry } = useLazyTexts(helpTexts);
  const form = bugForm();
  const openForm = () => openPage(navigation, translations.report_bug, form);
  return (
    <Screen back title={translations.more_help} action={form !== '' && <ReportBugRow onPress={openForm} />}>
      {texts ? (
        <HelpSections sections={createHelpSections(texts())} />
      ) : hasFailed ? (
        <LoadingFailed onRetry={retry} />
      ) : (
        <SkeletonRows count={8} />
      )}
    </Screen>
  );
});

const HelpSections = observer(({ sections }: { sections: readonly HelpSection[] }) => {
  const [searchText, setSearchText] = useState('');
  const [openedHit, setOpenedHit] = useState<Pick<HelpSearchHit, 'title' | 'index'>>({
    title: '',
    index: -1,
  });
  const [isOpen, setOpen] = useState(false);
  const openSection = (title: string, index = -1) => {
    setOpenedHit({ title, index });
    setOpen(true);
  };
  const hits = searchText.trim() ? findHelp(sections, searchText.trim()) : [];
  const section = sections.find(({ title }) => title === openedHit.title);
  return (
    <>
      <Typeahead
        source="Help"
        clearField
        placeholder={translations.help_search}
        items={hits.map((hit, id) => ({ id, ...describeHit(hit, sections) }))}
        onTextChange={setSearchText}
        onItemSelect={({ id }) => {
          const { title, index } = hits[Number(id)];
          setSearchText('');
          openSection(title, index);
        }}
      />
      {searchText.trim() !== '' && hits.length === 0 && (
        <Hint
          icon="search"
          text={`${fill(translations.nothing_found, { text: searchText.trim() })}\n${translations.help_none_hint}`}
        />
      )}
      <Card>
        {sections.map(({ id, emoji, title, queList }) => (
          <Row
            key={id}
            emoji={emoji}
            name={title}
            state={queList.length > 0 ? plural('help_questions', queList.length) : undefined}
            onPress={() => openSection(title)}
          />
        ))}
      </Card>
      <SectionSheet
        section={section}
        openIndex={openedHit.index}
        visible={isOpen}
        onClose={() => setOpen(false)}
      />
    </>
  );
});

/**
 * Returns the texts of a search hit: the question with the found part of its answer. A found question has its
 * section below it.
 */
function describeHit({ name, title, index }: HelpSearchHit, sections: readonly HelpSection[]) {
  const question = sections.find((section) => section.title === title)?.queList[index]?.q;
  if (!question) return { name: title, note: name === title ? undefined : name };
  const isQuestionFound = question.includes(name.replace(/^\.\.\. | \.\.\.$/g, ''));
  return { name: question, note: isQuestionFound ? title : name };
}

const ReportBugRow = observer(({ onPress }: { onPress: () => void }) => {
  const styles = useStyles();
  return (
    <View style={styles.stuck}>
      <View style={styles.words}>
        <AppText type="row">{translations.help_stuck}</AppText>
        <AppText type="note">{translations.help_stuck_note}</AppText>
      </View>
      <Button kind="quiet" text={translations.help_write} onPress={onPress} style={styles.write} />
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  stuck: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
  write: { flexGrow: 1 },
}));
