import { useState } from 'react';
import translations from '@/i18n/translations';
import { Button } from '../buttons/Button';
import { Sheet, useOpening } from '../sheets/Sheet';
import { Wheel, Wheels } from './Wheel';

interface AmountPickerProps {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** One sentence of explanation. */
  text?: string;
  /** The rows of the wheel, such as "28 days". */
  options: readonly string[];
  /** The index of the current choice. */
  value: number;
  /** Called with the index of the new choice. The owner has to set `visible` to false. */
  onComplete: (place: number) => void;
}

/** Lets the user choose an amount on a wheel, such as the length of a cycle. */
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
