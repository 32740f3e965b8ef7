import { useNavigation, usePreventRemove, type NavigationAction } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Question } from './Question';

interface UnsavedChangesProps {
  /**
   * What is edited. `canSave` says that there is something to lose; `save` gives false when it has to be mended first, and calls
   * `goOn` once a question has done that.
   */
  of: { readonly canSave: boolean; save(goOn?: () => unknown): Promise<unknown> };
}

/** Asks before changes are lost, whichever way the person leaves the screen. */
export const UnsavedChanges = observer(function UnsavedChanges({ of: edited }: UnsavedChangesProps) {
  const navigation = useNavigation();
  const [isAsking, setAsking] = useState(false);
  const [leaving, setLeaving] = useState<NavigationAction | null>(null);
  const isUnsaved = edited.canSave;
  useEffect(() => (isUnsaved ? GlobalStore.holdPage() : undefined), [isUnsaved]);
  usePreventRemove(isUnsaved, ({ data }) => {
    // Saved just now: the screen is on its way out.
    if (!edited.canSave) return navigation.dispatch(data.action);
    setLeaving(data.action);
    setAsking(true);
  });
  const leave = () => {
    if (leaving) navigation.dispatch(leaving);
  };
  const save = async () => {
    if ((await edited.save(save)) !== false) leave();
  };
  return (
    <Question
      mustAnswer
      visible={isAsking}
      title={translations.pending_message}
      no={translations.discard_title}
      yes={translations.save}
      onNo={leave}
      onYes={save}
      onClose={() => setAsking(false)}
    />
  );
});
