import translations from '@/i18n/translations';
import { Button, ButtonRow, mainButtonWidth, secondaryButtonWidth } from '../buttons/Button';

interface SaveActionsProps {
  text?: string;
  canSave: boolean;
  onSave: () => unknown;
  /** Adds a delete button. Omit it for new records. */
  onDelete?: () => void;
}

/** The buttons at the bottom of an editor. */
export const SaveActions = ({ text = translations.save, canSave, onSave, onDelete }: SaveActionsProps) => (
  <ButtonRow>
    {onDelete && (
      <Button kind="danger" text={translations.delete} onPress={onDelete} style={secondaryButtonWidth} />
    )}
    <Button text={text} disabled={!canSave} onPress={onSave} style={mainButtonWidth} />
  </ButtonRow>
);
