/*
 * Lists the diary prompts from the records store under a filter that the chips and a sideways
 * swipe both set. A chosen prompt goes one of two ways: if the diary opened the list and its
 * callback is waiting, the callback receives the prompt and the screen closes. Otherwise the
 * JournalDaily screen opens with the prompt's key. Editing a custom prompt and creating a new one
 * both lead to the DiaryPrompts screen, with or without an id.
 */
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { ChipRow } from '@/components/buttons/Chip';
import { ListScroll } from '@/components/look/ListScroll';
import type { ScreenProps } from '@/components/pages/navigation';
import { useSwipe } from '@/components/look/motion';
import { PromptPicture } from '@/components/pictures/PromptPicture';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { useAnnounceCount } from '@/components/fields/useAnnounceCount';
import { listPrompts, promptThemes, type Prompt } from '@/domain/catalogues/prompts';
import type { Id } from '@/domain/records/records';
import { plainText } from '@/domain/basics/richText';
import translations, { fill } from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { getPromptCallback } from './promptChoice';

type Filter = 'all' | 'own' | keyof typeof promptThemes;

/**
 * The order here is also the order in which a swipe moves through the filters. Object.entries
 * returns the theme keys as strings, so they are turned back into the numbers that a prompt's
 * themes contain.
 */
const listFilters = (): { key: Filter; label: string }[] => [
  { key: 'all', label: translations.all },
  { key: 'own', label: translations.my_propmt },
  ...Object.entries(promptThemes).map(([key, text]) => ({ key: Number(key), label: translations[text] })),
];

/**
 * A prompt counts as the user's own when it has an id. With the theme filter 2, a prompt with the
 * themes [1, 2] stays and one with [1] goes.
 */
const matchesFilter = (filter: Filter, { id, themes }: Prompt): boolean =>
  filter === 'all' || (filter === 'own' ? id !== undefined : themes.includes(Number(filter)));

/**
 * The list of prompts for diary entries, with the custom ones first. A tap inserts the prompt into the
 * open entry, or begins a new one.
 */
function Prompts({ navigation, route }: ScreenProps<'Prompts'>) {
  const { id, fromDiary } = route.params ?? {};
  const [filter, setFilter] = useState<Filter>('all');
  const [scroll] = useState(() => new ListScroll());
  const options = listFilters();
  // A step past either end finds no option and leaves the filter alone: from "all" at index 0, a
  // step of -1 reads index -1, which is undefined.
  const swipeHandlers = useSwipe((step) => {
    const next = options[options.findIndex(({ key }) => key === filter) + step];
    if (next) setFilter(next.key);
  });
  useEffect(() => AnalyticsService.trackSingleEvent('s_pathways_prompts'), []);
  // Compares with undefined, so that an id of 0 would still count. The rows are registered under
  // prompt.key, so the id as text has to equal that key for its row to be found.
  useEffect(() => {
    if (id !== undefined) void scroll.scrollToSection(String(id));
  }, [scroll, id]);
  const prompts = listPrompts(records).filter((prompt) => matchesFilter(filter, prompt));
  useAnnounceCount(filter === 'all' ? null : prompts.length);
  const choose = (prompt: Prompt) => {
    // The callback stays in its module after use. Without the check of fromDiary, a prompt chosen
    // on a later visit from elsewhere would go to the earlier diary entry.
    const insertPrompt = fromDiary ? getPromptCallback() : null;
    if (insertPrompt) {
      insertPrompt(prompt);
      return navigation.goBack();
    }
    const plan = GlobalStore.planOfCheckIn({ planId: null });
    if (plan) navigation.navigate('JournalDaily', { plan_id: plan.key, prompt: prompt.key });
  };
  // Draws from the filtered list, which must not be empty; the button is therefore hidden when
  // nothing matches. With 4 prompts, a random 0.9 gives 3.6, rounded down to index 3, the last
  // one.
  const chooseRandom = () => choose(prompts[Math.floor(Math.random() * prompts.length)]);
  const openEditor = (prompt_id?: Id) => navigation.navigate('DiaryPrompts', { prompt_id });
  /**
   * Opens an empty prompt. The list changes to where the new prompt will be: at the top of the custom
   * ones.
   */
  const createPrompt = () => {
    // A theme filter could hide the new prompt, while "all" already includes it.
    if (filter !== 'all') setFilter('own');
    // Without animation, as the list stops scrolling when the other screen opens.
    scroll.list?.scrollTo({ y: 0, animated: false });
    openEditor();
  };
  return (
    <Screen
      back
      title={translations.promptLabel}
      listRef={scroll.listRef}
      onScroll={scroll.onScroll}
      action={
        fromDiary &&
        prompts.length > 0 && (
          <Button kind="quiet" text={translations.diary_prompt_any} onPress={chooseRandom} />
        )
      }
    >
      <ChipRow label={translations.promptLabel} value={filter} onPress={setFilter} options={options} />
      <View {...swipeHandlers} style={styles.swipeArea}>
        <Card>
          {prompts.map((prompt) => (
            <View key={prompt.key} ref={scroll.sectionRef(prompt.key)}>
              <PromptRow
                prompt={prompt}
                onChoose={() => choose(prompt)}
                onEdit={() => openEditor(prompt.id)}
              />
            </View>
          ))}
          <Row
            icon="plus"
            name={translations.prompt_label_custom_btn}
            state={translations.prompt_sub_label_custom_btn}
            onPress={createPrompt}
          />
        </Card>
      </View>
    </Screen>
  );
}
export default observer(Prompts);

/** Swiping also works below a short list. Dragging with a mouse would select the text instead of swiping. */
const styles = StyleSheet.create({ swipeArea: { flexGrow: 1, userSelect: 'none' } });

interface PromptRowProps {
  prompt: Prompt;
  onChoose: () => void;
  onEdit: () => void;
}

const PromptRow = ({ prompt, onChoose, onEdit }: PromptRowProps) => {
  const { name, label, subLabel, desc } = prompt;
  // Prompts with a name have a picture and no edit button. The others show their description as
  // plain text, because it is stored as rich text.
  if (name)
    return <Row tile={<PromptPicture name={name} />} name={label} state={subLabel} onPress={onChoose} />;
  return (
    <Row
      emoji="✍️"
      tracker="diary"
      name={label}
      state={plainText(desc)}
      onPress={onChoose}
      control={
        <IconButton
          on="bare"
          icon="edit"
          label={fill(translations.edit_named, { name: label })}
          onPress={onEdit}
        />
      }
    />
  );
};
