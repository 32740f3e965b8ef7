/*
 * Shows a card with a spinner while the store reports a running import, and how far it has come if
 * that is known.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Spinner } from '@/components/look/Spinner';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** The progress of a running import. Renders nothing without one. */
export const ImportProgress = observer(function ImportProgress() {
  const styles = useStyles();
  // Both are needed: a status of `orange` without a text shows nothing.
  const { syncStatus, syncString, importDay } = GlobalStore;
  // Comes after `useStyles`, because a hook has to run in each render, also in one that shows
  // nothing.
  if (syncStatus !== 'orange' || !syncString) return null;
  // With `importDay` at `{ done: 3, all: 30 }`, the note gets 3 as `done` and 30 as `total`.
  // Without it, only the text of the import is shown.
  return (
    <Card padded>
      <View style={styles.line}>
        <Spinner delay={0} />
        <View style={styles.words} role="status">
          <AppText type="row">{syncString}</AppText>
          {importDay && (
            <AppText type="note">
              {fill(translations.health_import_progress, { done: importDay.done, total: importDay.all })}
            </AppText>
          )}
        </View>
      </View>
    </Card>
  );
});

const useStyles = themedStyles(({ space }) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { flex: 1 },
}));
