/*
 * Shows the questionnaires that match the chosen group and the search, followed by the symptom
 * pack where it applies. Group and search are local state, and the matches are computed anew on
 * each render. A tap on a questionnaire goes to the parent through `onOpen`, while the rows read
 * earlier scores from the shared `step`. If nothing matches, an empty state takes the place of the
 * card.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { ChipRow } from '@/components/buttons/Chip';
import { EmptyState } from '@/components/lists/EmptyState';
import { Row } from '@/components/lists/Row';
import { SearchBar } from '@/components/fields/SearchBar';
import { AppText } from '@/components/look/texts';
import { Tile } from '@/components/look/Tile';
import { useAnnounceCount } from '@/components/fields/useAnnounceCount';
import type { TrackerColor } from '@/config/palette';
import { containsText } from '@/domain/basics/search';
import { assessments, type Assessment } from '@/domain/catalogues/assessments';
import { displayName } from '@/domain/catalogues/displayName';
import { valueText } from '@/domain/catalogues/measurementValues';
import translations, { fill } from '@/i18n/translations';
import { openPage } from '@/components/pages/openPage';
import { requestForm } from '@/screens/Account/webPages';
import type { QuestionnaireStep } from './QuestionnaireStep';
import { SymptomPackRow } from './SymptomPackRow';
import { aboutText, findShortName, sizeText } from './assessmentTexts';

/** The groups of questionnaires in display order. */
const groups: readonly { key: 1 | 2 | 3 | 4 | 5 | 6; color: TrackerColor }[] = [
  { key: 1, color: 'mood' },
  { key: 6, color: 'focus' },
  { key: 2, color: 'factors' },
  { key: 4, color: 'sleep' },
  { key: 5, color: 'symptoms' },
  { key: 3, color: 'activity' },
];

interface ListProps {
  step: QuestionnaireStep;
  /**
   * Receives the tapped questionnaire; the list itself doesn't remember which one is open.
   */
  onOpen: (assessment: Assessment) => void;
}

/** The list of questionnaires, with a search and a filter by group. */
export const AssessmentList = observer(({ step, onOpen }: ListProps) => {
  const navigation = useNavigation<Navigation>();
  // 0 is no key in `groups` and stands for all of them, both in `isShown` and in the first chip.
  const [group, setGroup] = useState(0);
  const [search, setSearch] = useState('');
  // The search bar keeps the raw text, so that a space can be typed between two words. Filter,
  // count and empty state use the trimmed one.
  const searchText = search.trim();
  /** True if the chosen group includes this category, and one of the texts contains the search. */
  const isShown = (category: number, ...texts: string[]) =>
    (group === 0 || group === category) && texts.some((text) => containsText(text, searchText));
  // One matching text is enough. The title is searched both as displayed and as stored, so either
  // form finds the questionnaire.
  const found = assessments.filter((assessment) =>
    isShown(
      assessment.category,
      displayName(assessment.title),
      assessment.title,
      aboutText(assessment),
      assessment.slot,
    ),
  );
  const { assessment_pack, assessment_pack_about } = translations;
  // The pack is no entry of `assessments`, so it is matched here by hand as a member of group 5.
  // With chip 5 or "all" it can appear, with chip 4 it can't.
  const hasPack = step.isBrowsing && isShown(5, assessment_pack, assessment_pack_about);
  // `Number` turns the flag into 0 or 1. With no questionnaire found but the pack shown, the count
  // is 1, which keeps the card and holds back the empty state.
  const count = found.length + Number(hasPack);
  // Without a search the count is null, even if a group is chosen.
  useAnnounceCount(searchText ? count : null);
  // The chips follow the order of `groups`, so the keys run 0, 1, 6, 2, 4, 5, 3. A new group also
  // needs a text named `assessment_group_` plus its key.
  const options = [
    { key: 0, label: translations.all },
    ...groups.map(({ key }) => ({ key, label: translations[`assessment_group_${key}`] })),
  ];
  // If this is blank, the button for requests is left out.
  const requestFormUrl = requestForm();
  return (
    <>
      <SearchBar value={search} onChangeText={setSearch} placeHolder={translations.assessment_search} />
      <ChipRow options={options} value={group} onPress={setGroup} label={translations.assesment} />
      {count > 0 && (
        <Card>
          {found.map((assessment) => (
            <AssessmentRow
              key={assessment.id}
              assessment={assessment}
              step={step}
              onPress={() => onOpen(assessment)}
            />
          ))}
          {hasPack && <SymptomPackRow isInitiallyOpen={step.opensSymptomPack} />}
        </Card>
      )}
      {count === 0 && (
        <EmptyState
          icon="search"
          title={fill(translations.nothing_found, { text: searchText })}
          subTitle={translations.assessment_search_hint}
        />
      )}
      {requestFormUrl !== '' && (
        <TextButton
          icon="message"
          text={translations.assessment_request}
          onPress={() => openPage(navigation, translations.contactsupport, requestFormUrl)}
        />
      )}
    </>
  );
});

interface AssessmentRowProps {
  /**
   * The tile takes its colour from the entry of `groups` with this category, so each category
   * needs an entry there.
   */
  assessment: Assessment;
  step: QuestionnaireStep;
  onPress: () => void;
}

/**
 * An observer of its own, so that observable data behind `scoresOf` is tracked for this row and
 * not for the whole list.
 */
const AssessmentRow = observer(({ assessment, step, onPress }: AssessmentRowProps) => {
  const [score, ...others] = step.scoresOf(assessment);
  // A single score of 7 gives the badge "7". Two or more give a tick, as no one number stands for
  // them all. Without a score the badge is undefined and drops out of the label.
  const badge = score && (others.length > 0 ? '✓' : valueText(score.value, ''));
  const name = displayName(assessment.title);
  const shortName = findShortName(assessment);
  // Voice control needs the visible short name in the label.
  const visibleShortName = !name.includes(shortName) && shortName;
  // Named like the props of `Row`, which allows the shorthand spread below.
  const [state, detail] = [aboutText(assessment), sizeText(assessment)];
  return (
    <Row
      whole
      tile={<ShortNameTile shortName={shortName} group={assessment.category} />}
      label={[name, visibleShortName, state, detail, badge].filter(Boolean).join(', ')}
      {...{ name, state, detail, badge }}
      onPress={onPress}
    />
  );
});

/** The tile with a questionnaire's short name, such as "PHQ-9", in the colour of its group. */
const ShortNameTile = ({ shortName, group }: { shortName: string; group: Assessment['category'] }) => (
  <Tile tracker={groups.find(({ key }) => key === group)!.color}>
    <AppText type="caption" color="strong" style={{ fontSize: shortName.length > 4 ? 9 : 11 }}>
      {shortName}
    </AppText>
  </Tile>
);
