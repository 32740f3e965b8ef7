/*
 * Chooses between two pages by the route: one for a condition of somebody else, and an editor for
 * the user's own. The editor makes a `ConditionDraft` from the id and hands its record to the
 * fields, the symptoms and the description, so they all show the same unsaved state.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { ScreenProps } from '@/components/pages/navigation';
import { RecordEditor } from '@/components/records/RecordEditor';
import { displayName } from '@/domain/catalogues/displayName';
import translations from '@/i18n/translations';
import { ConditionDraft } from './ConditionDraft';
import { ConditionDescription, ConditionFields } from './ConditionFields';
import { ConditionSymptoms } from './ConditionSymptoms';
import { OthersCondition } from './OthersCondition';
import { conditionTexts } from './conditionTexts';

type Props = ScreenProps<'ConditionDetails'>;

/** The page of a condition, of the user or of somebody whom they look after. */
const ConditionDetails = ({ navigation, route }: Props) => {
  const { id, dependent } = route.params;
  // Compared with undefined, so that an owner of 0 would still count as somebody else.
  if (dependent !== undefined) return <OthersCondition id={id} owner={dependent} />;
  return <OwnCondition id={id} navigation={navigation} />;
};
export default ConditionDetails;

interface OwnConditionProps extends Pick<Props, 'navigation'> {
  id: number | string;
}

/**
 * A component of its own, so that no draft is made when the condition belongs to somebody else.
 */
const OwnCondition = observer(({ id, navigation }: OwnConditionProps) => {
  const [draft] = useState(() => new ConditionDraft({ id }));
  const { record } = draft;
  // If the name is empty, the title falls back to a general text, while the editor still gets the
  // empty name.
  const name = displayName(record.name);
  return (
    <RecordEditor
      draft={draft}
      icon="pulse"
      title={name || translations.Condition_Details}
      name={name}
      texts={conditionTexts()}
    >
      <ConditionFields draft={draft} />
      <ConditionSymptoms condition={record} navigation={navigation} />
      <ConditionDescription condition={record} />
    </RecordEditor>
  );
});
