import { observer } from 'mobx-react';
import { Button } from '../buttons/Button';
import { InfoButton } from '../choices/InfoButton';
import { EmptyState } from '../lists/EmptyState';
import { Hint } from '../lists/Hint';
import { RecordList, type RecordGroup, type RecordListHandle } from '../lists/RecordList';
import { Screen } from '../pages/Screen';
import { SharedPage } from '../pages/SharedPage';
import { NotificationsOffHint } from '../schedule/NotificationsOffHint';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { OthersRecords } from './OthersRecords';
import { recordPages, type ListedRecord, type RecordPage } from './recordPages';

interface RecordsPageProps<Item> {
  kind: ListedRecord;
  /** If there are no items, the page shows what to do next. */
  groups: readonly RecordGroup<Item>[];
  keyOf: (item: Item) => string | number;
  /**
   * Returns a `Row` or a card. It may depend only on the item and on `extraData`, because rows are memoized.
   */
  renderRow: (item: Item) => React.ReactElement;
  extraData?: unknown;
  onAdd: () => void;
  /** Set if the app reminds the user of these records. If notifications are off, the page shows a warning. */
  hasReminders?: boolean;
  /** Another person's records, shown read-only. */
  others?: OthersRecords;
  ref?: React.Ref<RecordListHandle>;
}

/** The list of all records of a kind, the user's own or another person's. */
export const RecordsPage = observer(function RecordsPage<Item>({ others, ...props }: RecordsPageProps<Item>) {
  return others ? <SharedRecordsPage {...props} others={others} /> : <OwnRecordsPage {...props} />;
}) as <Item>(props: RecordsPageProps<Item>) => React.ReactElement;

const OwnRecordsPage = observer(function OwnRecordsPage<Item>(props: Omit<RecordsPageProps<Item>, 'others'>) {
  const { kind, groups, onAdd, hasReminders, ...list } = props;
  const page: RecordPage = recordPages[kind];
  const isEmpty = groups.every(({ data }) => data.length === 0);
  const add = translations[page.add];
  const hint = page.hint && GlobalStore[page.hint.setting] ? <ListHint {...page.hint} /> : undefined;
  return (
    <Screen
      back
      scroll={false}
      title={translations[page.title]}
      actions={<InfoButton isDelayed {...page.info} />}
      action={!isEmpty && <Button icon="plus" text={add} onPress={onAdd} />}
    >
      <RecordList
        {...list}
        groups={groups}
        header={hasReminders && GlobalStore.isSilent ? <NotificationsOffHint /> : hint}
        empty={
          <EmptyState
            emoji={page.emoji}
            title={translations[page.empty.title]}
            subTitle={translations[page.empty.subTitle]}
            btnText={add}
            btnPress={onAdd}
          />
        }
      />
    </Screen>
  );
}) as <Item>(props: Omit<RecordsPageProps<Item>, 'others'>) => React.ReactElement;

const ListHint = ({ text, setting }: NonNullable<RecordPage['hint']>) => (
  <Hint text={translations[text]} onClose={() => void GlobalStore.updateEnableModule(setting, false)} />
);

type OthersPageProps<Item> = Omit<RecordsPageProps<Item>, 'onAdd' | 'hasReminders'> & {
  others: OthersRecords;
};

/** The records of another person who shares them with the user. */
function SharedRecordsPage<Item>({ kind, others, ...list }: OthersPageProps<Item>) {
  const { title, empty } = (recordPages[kind] as RecordPage).others!;
  return (
    <SharedPage of={others} userId={others.owner} title={translations[title]}>
      <RecordList {...list} empty={<EmptyState emoji="🌱" title={translations[empty]} />} />
    </SharedPage>
  );
}
