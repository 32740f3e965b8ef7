import { useIsFocused } from '@react-navigation/native';
import { use, useEffect } from 'react';
import translations from '@/i18n/translations';
import { IconButton } from '../buttons/Button';
import { PageExplanation } from '../look/PageExplanation';
import { InfoSheet, type InfoOptions } from './InfoSheet';

interface InfoButtonProps extends InfoOptions {
  /** Hides the button. The sheet still opens on the first visit. */
  isHidden?: boolean;
  /** Closes the sheet when the user leaves the page. Otherwise, the sheet returns with its page. */
  closesOnBlur?: boolean;
}

/** The button in the header of a `Screen` that explains the page. Brings its own sheet. */
export function InfoButton({ isHidden, closesOnBlur, ...info }: InfoButtonProps) {
  const [isOpen, setOpen] = use(PageExplanation);
  const isInFront = useIsFocused();
  useEffect(() => {
    if (closesOnBlur && !isInFront) setOpen(false);
  }, [closesOnBlur, isInFront, setOpen]);
  return (
    <>
      {!isHidden && (
        <IconButton icon="info" label={translations.checkin_explain} onPress={() => setOpen(true)} />
      )}
      <InfoSheet {...info} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}
