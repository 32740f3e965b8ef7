import { useNavigation, usePreventRemove, type NavigationAction } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import translations from '@/i18n/translations';
import { Button, ButtonRow } from './Button';
import { Sheet } from './Sheet';

interface UnsavedChangesProps {
  /** What is edited. `canSave` says that there is something to lose. */
  of: { readonly canSave: boolean; save(): Promise<unknown> };
}

/** Asks before changes are lost, whichever way the person leaves the screen. */
export const UnsavedChanges = observer(function UnsavedChanges({ of: edited }: UnsavedChangesProps) {
  const navigation = useNavigation();
  const [isAsking, setAsking] = useState(false);
  const [leaving, setLeaving] = useState<NavigationAction | null>(null);
  usePreventRemove(edited.canSave, ({ data }) => {
    // Saved just now: the screen is on its way out.
    if (!edited.canSave) return navigation.dispatch(data.action);
    setLeaving(data.action);
    setAsking(true);
  });
  const leave = () => {
    setAsking(false);
    if (leaving) navigation.dispatch(leaving);
  };
  return (
    <Sheet
      visible={isAsking}
      onClose={() => setAsking(false)}
      title={translations.pending_message}
      action={
        <ButtonRow>
          <Button kind="quiet" text={translations.discard_title} onPress={leave} style={{ flex: 1 }} />
          <Button text={translations.save} onPress={() => edited.save().then(leave)} style={{ flex: 1 }} />
        </ButtonRow>
      }
    />
  );
});
