import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import translations from '@/i18n/translations';
import { openInBrowser } from '@/platform/openAddress';
import { followPages } from './followPages';

const open = async (page: string): Promise<void> => {
  if (!(await openInBrowser(page))) showToast(translations.page_failed, { kind: 'error' });
};

/** Where we write, and where people who use the app talk to each other. */
export default observer(function SocialLinks() {
  return (
    <Screen back title={translations.followus}>
      <Card>
        {followPages.map(({ name, page }) => (
          <Row key={name} icon="open" name={name} onPress={() => void open(page)} />
        ))}
      </Card>
    </Screen>
  );
});
