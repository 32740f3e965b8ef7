import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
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
import { waitingDiary } from './promptChoice';

type Filter = 'all' | 'own' | keyof typeof promptThemes;

const filters = (): { key: Filter; label: string }[] => [
  { key: 'all', label: translations.all },
  { key: 'own', label: translations.my_propmt },
  ...Object.entries(promptThemes).map(([key, text]) => ({ key: Number(key), label: translations[text] })),
];

const isIn = (filter: Filter, { id, themes }: Prompt): boolean =>
  filter === 'all' || (filter === 'own' ? id !== undefined : themes.includes(Number(filter)));

/** Questions to begin a diary entry with, the person's own first. */
function Prompts({ navigation, route }: ScreenProps<'Prompts'>) {
  const { id, fromDiary } = route.params ?? {};
  const [filter, setFilter] = useState<Filter>('all');
  const [scroll] = useState(() => new ListScroll());
  const options = filters();
  const handlers = useSwipe((step) => {
    const next = options[options.findIndex(({ key }) => key === filter) + step];
    if (next) setFilter(next.key);
  });
  useEffect(() => AnalyticsService.trackSingleEvent('s_pathways_prompts'), []);
  useEffect(() => {
    if (id !== undefined) void scroll.scrollToSection(String(id));
  }, [scroll, id]);
  const prompts = listPrompts(records).filter((prompt) => isIn(filter, prompt));
  useAnnounceCount(filter === 'all' ? null : prompts.length);
  const use = (prompt: Prompt) => {
    const take = fromDiary ? waitingDiary() : null;
    if (take) {
      take(prompt);
      return navigation.goBack();
    }
    const plan = GlobalStore.planOfCheckIn({ planId: null });
    if (plan) navigation.navigate('JournalDaily', { plan_id: plan.key, prompt: prompt.key });
  };
  const useAny = () => use(prompts[Math.floor(Math.random() * prompts.length)]);
  const edit = (prompt_id?: Id) => navigation.navigate('DiaryPrompts', { prompt_id });
  /** The new one will stand first, and under no theme: whoever comes back sees it. */
  const write = () => {
    if (filter !== 'all') setFilter('own');
    // At once: a page that is left stops moving.
    scroll.list?.scrollTo({ y: 0, animated: false });
    edit();
  };
  return (
    <Screen
      back
      title={translations.promptLabel}
      listRef={scroll.listRef}
      onScroll={scroll.onScroll}
      action={
        fromDiary &&
        prompts.length > 0 && <Button kind="quiet" text={translations.diary_prompt_any} onPress={useAny} />
      }
    >
      <ChipRow label={translations.promptLabel} value={filter} onPress={setFilter} options={options} />
      <View {...handlers} style={swiped}>
        <Card>
          {prompts.map((prompt) => (
            <View key={prompt.key} ref={scroll.sectionRef(prompt.key)}>
              <PromptRow prompt={prompt} onUse={() => use(prompt)} onEdit={() => edit(prompt.id)} />
            </View>
          ))}
          <Row
            icon="plus"
            name={translations.prompt_label_custom_btn}
            state={translations.prompt_sub_label_custom_btn}
            onPress={write}
          />
        </Card>
      </View>
    </Screen>
  );
}
export default observer(Prompts);

/** Down to the foot, also below a short list. A mouse would mark the words in place of leafing. */
const swiped = { flexGrow: 1, userSelect: 'none' } as const;

interface PromptRowProps {
  prompt: Prompt;
  onUse: () => void;
  onEdit: () => void;
}

const PromptRow = ({ prompt, onUse, onEdit }: PromptRowProps) => {
  const { name, label, subLabel, desc } = prompt;
  if (name) return <Row tile={<PromptPicture name={name} />} name={label} state={subLabel} onPress={onUse} />;
  return (
    <Row
      emoji="✍️"
      tracker="diary"
      name={label}
      state={plainText(desc)}
      onPress={onUse}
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
