import { useState } from 'react';
import translations from '@/i18n/translations';
import { IconButton } from '../buttons/Button';
import type { IconName } from '../look/Icon';
import { Row } from '../lists/Row';
import { Sheet } from './Sheet';
import { sheetFlow } from './SheetFlow';

export interface MenuAction {
  icon: IconName;
  text: string;
  onPress: () => void;
}

interface ActionMenuProps {
  actions: readonly MenuAction[];
  /** Pass another label on screens with a tab bar, which already has a "More". */
  label?: string;
}

/** A menu of actions that concern the whole screen. */
export function ActionMenu({ actions, label = translations.more }: ActionMenuProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <IconButton icon="more" label={label} onPress={() => setOpen(true)} />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} label={label} flush>
        {actions.map(({ icon, text, onPress }) => (
          <Row
            key={text}
            icon={icon}
            name={text}
            onPress={() => {
              setOpen(false);
              sheetFlow.afterwards(onPress);
            }}
          />
        ))}
      </Sheet>
    </>
  );
}
