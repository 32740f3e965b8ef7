import { observer } from 'mobx-react';
import { View } from 'react-native';
import { EmptyState } from '@/components/lists/EmptyState';
import { Row } from '@/components/lists/Row';
import { ItemTile } from '@/components/pictures/ItemTile';
import { Sheet } from '@/components/sheets/Sheet';
import translations from '@/i18n/translations';
import type { AddReminder } from './AddReminder';

/** Asks what the user wants to be reminded of, one question after the other. */
export const AddReminderSheet = observer(({ addReminder }: { addReminder: AddReminder }) => {
  const { choices, title, isOpen, close } = addReminder;
  const isRadio = choices.some(({ isChosen }) => isChosen !== undefined);
  return (
    <Sheet visible={isOpen} onClose={close} title={title} flush>
      <View role={isRadio ? 'radiogroup' : undefined}>
        {choices.map(({ key, name, emoji, icon, tracker, item, isChosen, choose }) => (
          <Row
            key={key}
            choice={isChosen}
            tile={item && <ItemTile {...item} />}
            onPress={choose}
            {...{ name, emoji, icon, tracker }}
          />
        ))}
      </View>
      {choices.length === 0 && <EmptyState emoji="🧩" title={translations.no_factors} />}
    </Sheet>
  );
});
