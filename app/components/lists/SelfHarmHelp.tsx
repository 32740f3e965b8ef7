import { View } from 'react-native';
import translations from '@/i18n/translations';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

/** Shows where to find help with thoughts of self-harm. Screen readers announce it at once. */
export function SelfHarmHelp() {
  const styles = useStyles();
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
