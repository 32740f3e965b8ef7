import { Field } from '../fields/Field';
import { withoutEmoji } from '@/domain/basics/emoji';
import translations from '@/i18n/translations';

interface EntryNotesProps {
  value: string | null | undefined;
  onChange: (notes: string) => void;
  /** A question that suggests what to write. */
  placeholder: string;
  autoFocus?: boolean;
  /** Removes emoji as they are typed. */
  isPlain?: boolean;
}

/** The notes field of an entry. */
export const EntryNotes = ({ value, onChange, isPlain, ...rest }: EntryNotesProps) => (
  <Field
    multiline
    label={translations.notes}
    value={value ?? ''}
    onChangeText={(notes) => onChange(isPlain ? withoutEmoji(notes) : notes)}
    {...rest}
  />
);
