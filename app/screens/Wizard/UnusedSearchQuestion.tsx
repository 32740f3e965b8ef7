import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react';
import { findChoices, type Choice } from '@/components/choices/GroupedPicker';
import type { RecordGroup } from '@/components/lists/RecordList';
import { Question } from '@/components/sheets/Question';
import { containsText } from '@/domain/basics/search';
import { hasSameMeaning } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';

/**
 * The text in a search field from which the user has chosen nothing. They may believe that typing was
 * enough, so the app asks.
 */
export class UnusedSearchText {
  text = '';
  isAsking = false;
  /** True if the list has matches for the text. */
  hasMatches = false;
  /** The text that the user has decided to ignore. */
  private ignoredText = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setText(text: string) {
    this.text = text.trim();
  }

  /**
   * Asks what to do with the typed text, unless it matches a chosen item or was ignored before. Returns true
   * if it asks: the step must not go on then. `groups` are the items to choose from, for a screen that
   * accepts no others.
   */
  askIfUnused(chosen: readonly Choice[], groups: readonly RecordGroup<Choice>[] = []): boolean {
    const { text, ignoredText } = this;
    const isFound = ({ name }: { name: string }) => containsText(name, text);
    this.isAsking = text !== '' && !hasSameMeaning(text, ignoredText) && !chosen.some(isFound);
    this.hasMatches = findChoices(groups, text).some(({ data }) => data.length > 0);
    return this.isAsking;
  }

  close() {
    this.isAsking = false;
  }

  ignoreText() {
    this.ignoredText = this.text;
  }
}

interface UnusedSearchQuestionProps {
  searchText: UnusedSearchText;
  /** Called when the user ignores the text. */
  onGoOn: () => void;
  /** Adds the text as a new item. Missing on screens that accept listed items only. */
  onAdd?: (text: string) => void;
}

export const UnusedSearchQuestion = observer(({ searchText, onGoOn, onAdd }: UnusedSearchQuestionProps) => (
  <Question
    visible={searchText.isAsking}
    title={fill(translations.typed_not_chosen, { text: searchText.text })}
    text={searchText.hasMatches ? translations.typed_choose : undefined}
    no={translations.typed_leave_out}
    yes={onAdd ? translations.add : translations.typed_to_list}
    onNo={() => {
      searchText.ignoreText();
      onGoOn();
    }}
    onYes={() => onAdd?.(searchText.text)}
    onClose={searchText.close}
  />
));
