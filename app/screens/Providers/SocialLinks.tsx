/*
 * Shows one row for each entry of `socialPages`, and a tap hands that entry's address to the
 * browser. The list is filtered before it gets here, so the screen needs no check for blank
 * addresses.
 */
import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import translations from '@/i18n/translations';
import { openInBrowser } from '@/platform/openAddress';
import { socialPages } from './socialPages';

const openProfile = async (page: string): Promise<void> => {
  // `openInBrowser` reports failure through a falsy result, and that is what raises the toast.
  if (!(await openInBrowser(page))) showToast(translations.page_failed, { kind: 'error' });
};

/** Links to the app's profiles on social networks and to its communities. */
export default observer(function SocialLinks() {
  return (
    <Screen back title={translations.followus}>
      <Card>
        {socialPages.map(({ name, page }) => (
          <Row key={name} icon="open" name={name} onPress={() => void openProfile(page)} />
        ))}
      </Card>
    </Screen>
  );
});
