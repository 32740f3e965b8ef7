import translations from '@/i18n/translations';
import { Button, ButtonRow, most, rest } from '../buttons/Button';

interface SaveActionsProps {
  text?: string;
  canSave: boolean;
  onSave: () => unknown;
  /** Without it there is nothing to delete yet. */
  onDelete?: () => void;
}

/** At the foot of a page on which something is made, changed or deleted. */
export const SaveActions = ({ text = translations.save, canSave, onSave, onDelete }: SaveActionsProps) => (
  <ButtonRow>
    {onDelete && <Button kind="danger" text={translations.delete} onPress={onDelete} style={rest} />}
    <Button text={text} disabled={!canSave} onPress={onSave} style={most} />
  </ButtonRow>
);
