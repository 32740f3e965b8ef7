/*
 * Shows the quote over its landscape, with the whole card opening the quote screen. An invisible
 * press area fills the card, and the words above it let touches through. The share button comes
 * last, so it receives its own touches. The hidden words reach screen readers through the press
 * area's label.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { StyleSheet, View } from 'react-native';
import { quoteCategoryName } from '@/domain/catalogues/contentTables';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { GlassButton } from '../buttons/GlassButton';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';
import { showToast } from '../sheets/Toast';
import { QuoteBackground } from './QuoteBackground';
import { useQuote } from './useQuote';

/** The quote of the day, with a button to share it. `source` is the screen's name for statistics. */
export const QuoteCard = observer(({ source }: { source: string }) => {
  const styles = useStyles();
  const navigation = useNavigation<{ navigate(name: 'QuoteScreen'): void }>();
  const { text } = useQuote();
  // Must stay below the hooks, which have to run in the same order on each render, with or without
  // a text.
  if (!text) return null;
  const share = async () => {
    // Only the result 'copied' gets a message here; after other results the card stays silent.
    if ((await GlobalStore.shareQuote(text, source)) === 'copied') showToast(translations.quote_copied);
  };
  const title = `${translations.show_quote} · ${translations[quoteCategoryName(GlobalStore.quote_type)]}`;
  return (
    <QuoteBackground id={GlobalStore.quote_background} style={styles.card}>
      <Press
        aria-label={`${title}. ${text}`}
        onPress={() => navigation.navigate('QuoteScreen')}
        style={[StyleSheet.absoluteFill, styles.whole]}
      />
      <View pointerEvents="none" aria-hidden style={styles.words}>
        <AppText type="strongNote" color="white">
          {title}
        </AppText>
        <AppText type="sheetTitle" color="white">
          {text}
        </AppText>
      </View>
      <GlassButton
        icon="share"
        label={`${translations.share}: ${translations.show_quote}`}
        onPress={() => void share()}
      />
    </QuoteBackground>
  );
});

/**
 * The press area is positioned absolutely, so only the words and the button share the row. The
 * words start at 120 and grow; if 120, the gap and the button don't fit side by side, the button
 * wraps.
 */
const useStyles = themedStyles(({ radius, space }) => ({
  card: {
    minHeight: 150,
    flexDirection: 'row',
    // On an enlarged page, the button moves below the text.
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'flex-end',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.card,
  },
  whole: { borderRadius: radius.card },
  words: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 120,
    alignSelf: 'stretch',
    gap: space.s,
    padding: space.xs,
  },
}));
