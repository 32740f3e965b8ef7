import { Field } from '@/components/Field';
import translations from '@/i18n/translations';

interface EntryNotesProps {
  value: string | null | undefined;
  onChange: (notes: string) => void;
  /** A question that helps to begin. */
  placeholder: string;
  autoFocus?: boolean;
}

/** What else there is to say about an entry. */
export const EntryNotes = ({ value, onChange, ...rest }: EntryNotesProps) => (
  <Field multiline label={translations.notes} value={value ?? ''} onChangeText={onChange} {...rest} />
);
