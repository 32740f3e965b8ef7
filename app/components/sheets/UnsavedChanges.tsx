import {
  NavigationRouteContext,
  useNavigation,
  usePreventRemove,
  type NavigationAction,
} from '@react-navigation/native';
import { observer } from 'mobx-react';
import { use, useEffect, useState } from 'react';
import translations from '@/i18n/translations';
import { keepWhileAway } from '@/services/unsavedPage';
import GlobalStore from '@/store/GlobalStore';
import { Question } from './Question';

interface UnsavedChangesProps {
  /**
   * The edited object. `canSave` is true if there are unsaved changes. `save` returns false if the user
   * has to correct a field first. If a question then settles it, `save` calls `retry` afterwards. `unsaved` is
   * the page's parameter of that name: it opens the page again with its changes if the phone has ended the app.
   */
  of: { readonly canSave: boolean; readonly unsaved?: string; save(retry?: () => unknown): Promise<unknown> };
}

/** Asks whether to save or discard changes when the user leaves the screen. */
export const UnsavedChanges = observer(function UnsavedChanges({ of: edited }: UnsavedChangesProps) {
  const navigation = useNavigation();
  const [isAsking, setAsking] = useState(false);
  const [leaving, setLeaving] = useState<NavigationAction | null>(null);
  const isUnsaved = edited.canSave;
  useEffect(() => (isUnsaved ? GlobalStore.holdPage() : undefined), [isUnsaved]);
  const page = use(NavigationRouteContext);
  useEffect(() => {
    if (!isUnsaved || !page || !('unsaved' in edited)) return undefined;
    const stop = keepWhileAway(() => ({
      route: page.name,
      params: { ...page.params, unsaved: edited.unsaved },
    }));
    return () => stop(edited.canSave);
  }, [isUnsaved, page, edited]);
  usePreventRemove(isUnsaved, ({ data }) => {
    // The changes were saved a moment ago and the screen is closing.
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
