import { useState } from 'react';
import { IconButton } from '@/components/Button';
import type { IconName } from '@/components/Icon';
import { Row } from '@/components/Row';
import { Sheet } from '@/components/Sheet';
import { sheetFlow } from '@/components/SheetFlow';
import translations from '@/i18n/translations';

export interface StepAction {
  icon: IconName;
  text: string;
  onPress: () => void;
}

/** What can be done with a step as a whole, behind one button. */
export function StepMenu({ actions }: { actions: readonly StepAction[] }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <IconButton icon="more" label={translations.more} onPress={() => setOpen(true)} />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} label={translations.more} flush>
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
