import { useEffect } from 'react';
import { Platform, View } from 'react-native';
import translations from '@/i18n/translations';
import { announce } from '@/platform/announce';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

/** Where there is help for whoever thinks of hurting themselves: not to be overlooked, and heard as soon as it is there. */
export function SelfHarmHelp() {
  const styles = useStyles();
  useEffect(() => {
    // A browser reads an alert by itself.
    if (Platform.OS !== 'web') announce(translations.assessment_help);
  }, []);
  return (
    <View style={styles.help}>
      <AppText role="alert" type="body" color="strong">
        {translations.assessment_help}
      </AppText>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  help: { padding: space.l, borderRadius: radius.button, backgroundColor: colors.attentionTint },
}));
