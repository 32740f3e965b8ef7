import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { findChoices, type Choice } from '@/components/choices/GroupedPicker';
import type { RecordGroup } from '@/components/lists/RecordList';
import { Question } from '@/components/sheets/Question';
import { containsText } from '@/domain/basics/search';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';

/** What stands in a search field: whoever goes on with it there may think that it was chosen. */
export class TypedName {
  text = '';
  isAsking = false;
  /** The list below the search has something for it. */
  isListed = false;
  /** They go on without it. */
  private leftOut = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  type(text: string) {
    this.text = text.trim();
  }

  /**
   * Asks before it gets lost. False when nothing would: it was chosen, or left out. What can't be added must be chosen
   * from `groups`.
   */
  ask(chosen: readonly Choice[], groups: readonly RecordGroup<Choice>[] = []): boolean {
    const { text, leftOut } = this;
    const isFound = ({ name }: { name: string }) => containsText(name, text);
    this.isAsking = text !== '' && !hasSameMeaning(text, leftOut) && !chosen.some(isFound);
    this.isListed = findChoices(groups, text).some(({ data }) => data.length > 0);
    return this.isAsking;
  }

  close() {
    this.isAsking = false;
  }

  leaveOut() {
    this.leftOut = this.text;
  }
}

interface TypedQuestionProps {
  typed: TypedName;
  /** On without it. */
  onGoOn: () => void;
  /** It needs no list: it can be added as it stands. */
  onAdd?: (text: string) => void;
}

export const TypedQuestion = observer(({ typed, onGoOn, onAdd }: TypedQuestionProps) => (
  <Question
    visible={typed.isAsking}
    title={fill(translations.typed_not_chosen, { text: typed.text })}
    text={typed.isListed ? translations.typed_choose : undefined}
    no={translations.typed_leave_out}
    yes={onAdd ? translations.add : translations.typed_to_list}
    onNo={() => {
      typed.leaveOut();
      onGoOn();
    }}
    onYes={() => onAdd?.(typed.text)}
    onClose={typed.close}
  />
));
