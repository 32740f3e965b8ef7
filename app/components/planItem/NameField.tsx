import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { Typeahead, type TypeaheadSource } from '@/components/Typeahead';
import { displayName } from '@/domain/displayName';
import { withName } from '@/domain/planItems/listedItems';
import type { SuggestedItem } from '@/domain/plans/suggestions';
import { sameName } from '@/domain/same';
import type { TypeaheadItem } from '@/domain/typeahead';
import { fetchSuggestions, planSuggestions } from '@/store/planSuggestions';
import type { ItemDraft } from './ItemDraft';
import { SuggestionChips } from './SuggestionChips';

export interface NameFieldProps {
  draft: ItemDraft;
  /** All names of the kind, in the person's language. */
  catalogue: readonly TypeaheadItem[];
  source: TypeaheadSource;
  placeholder: string;
}

const mostChips = 6;

/** What a new item is called: typed, found, or one of those that are common in such a plan. */
export const NameField = observer(function NameField(props: NameFieldProps) {
  const { draft, catalogue, source, placeholder } = props;
  const styles = useStyles();
  const planId = draft.plan?.key;
  const { kind, name } = draft;
  useEffect(() => {
    if (planId !== undefined) void fetchSuggestions(planId, kind);
  }, [planId, kind]);
  /** A name that was not typed has to be shown in the field. */
  const [picks, setPicks] = useState(0);
  const suggested = planId === undefined ? [] : planSuggestions(planId, kind);
  const take = (chosen: SuggestedItem) => {
    const isIt = (one: { name: string }) => sameName(one.name, chosen.name);
    const code = chosen.icon_unicode || [...suggested, ...catalogue].find(isIt)?.icon_unicode;
    draft.change({
      ...withName(kind, chosen.name.trim()),
      ...(code && { icon_unicode: code, icon_type: 1 }),
    });
  };
  return (
    <View style={styles.whole}>
      <Typeahead
        key={picks}
        items={catalogue}
        source={source}
        placeholder={placeholder}
        defaultValue={displayName(name)}
        onTextChange={(text) => draft.change(withName(kind, text))}
        onItemSelect={take}
      />
      {draft.problem && (
        <AppText type="note" color="danger" role="alert">
          {draft.problem}
        </AppText>
      )}
      {!name && (
        <SuggestionChips
          items={suggested.slice(0, mostChips)}
          label={placeholder}
          onPress={(item) => {
            take(item);
            setPicks(picks + 1);
          }}
        />
      )}
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
}));
