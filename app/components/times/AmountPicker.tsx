import { useState } from 'react';
import translations from '@/i18n/translations';
import { Button } from '../buttons/Button';
import { Sheet, useOpening } from '../sheets/Sheet';
import { Wheel, Wheels } from './Wheel';

interface AmountPickerProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** One sentence that helps to choose. */
  text?: string;
  /** What the wheel offers, with its unit: "28 days". */
  options: readonly string[];
  /** The place of the present choice. */
  value: number;
  /** The place of the new one. The owner sets `visible` to false here too. */
  onComplete: (place: number) => void;
}

/** Asks for one of many amounts on a single wheel: the length of a cycle, the strength of a dose. */
export function AmountPicker(props: AmountPickerProps) {
  const { visible, onClose, title, text, options, value, onComplete } = props;
  const [place, setPlace] = useState(value);
  useOpening(visible, () => setPlace(value));
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={title}
      text={text}
      action={<Button text={translations.done} onPress={() => onComplete(place)} />}
    >
      <Wheels>
        <Wheel
          label={title}
          count={options.length}
          textOf={(row) => options[row]}
          value={Math.max(0, place)}
          onChange={setPlace}
        />
      </Wheels>
    </Sheet>
  );
}
