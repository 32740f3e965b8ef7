import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Press } from '@/components/buttons/Press';
import { Icon } from '@/components/look/Icon';
import { themedStyles } from '@/components/look/theme';
import { Screen } from '@/components/pages/Screen';
import { QuoteBackground } from '@/components/pictures/QuoteBackground';
import { QUOTES_BACKGROUND } from '@/domain/catalogues/contentTables';
import translations from '@/i18n/translations';
import { haptics } from '@/platform/haptics';
import GlobalStore from '@/store/GlobalStore';

function saveBackground(id: number): void {
  haptics.tap();
  void GlobalStore.updateEnableModule('quote_background', id);
}

/** Chooses the background of the quotes. A choice is saved at once. */
const QuotesBackground = () => {
  const styles = useStyles();
  return (
    <Screen back title={translations.background} subtitle={translations.choose_background}>
      <View role="radiogroup" aria-label={translations.choose_background} style={styles.pictures}>
        {QUOTES_BACKGROUND.map(({ id, name }) => {
          const isChosen = id === GlobalStore.quote_background;
          return (
            <Press
              key={id}
              role="radio"
              aria-checked={isChosen}
              aria-label={translations[name]}
              onPress={() => saveBackground(id)}
              style={[styles.frame, isChosen && styles.chosen]}
            >
              <QuoteBackground id={id} style={styles.picture} />
              {isChosen && (
                <View style={styles.mark}>
                  <Icon name="check" size={18} weight={3} color="onAccent" />
                </View>
              )}
            </Press>
          );
        })}
      </View>
    </Screen>
  );
};
export default observer(QuotesBackground);

const useStyles = themedStyles(({ colors, radius, space }) => ({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  frame: {
    flexGrow: 1,
    flexBasis: '45%',
    padding: 3,
    borderWidth: 3,
    borderColor: 'transparent',
    borderRadius: radius.card + 6,
  },
  chosen: { borderColor: colors.accent },
  picture: { height: 150, borderRadius: radius.card },
  mark: {
    position: 'absolute',
    top: space.m,
    right: space.m,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.accent,
  },
}));
