import { observer } from 'mobx-react';
import { useState } from 'react';
import { Card } from '@/components/look/Card';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { openPage } from '@/components/pages/openPage';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Avatar } from '@/components/pictures/Avatar';
import { Screen } from '@/components/pages/Screen';
import { languageOf } from '@/i18n/languages';
import translations, { chosenLanguage } from '@/i18n/translations';
import { supportForm } from '@/screens/Account/webPages';
import GlobalStore from '@/store/GlobalStore';
import { hasStore, rateApp } from '@/store/ownApp';
import { LanguageSheet } from './LanguageSheet';
import { LockRow } from './LockRow';
import { LogOutRow } from './LogOutRow';
import { SyncRow } from './SyncRow';
import { canCheckForUpdate, UpdateRow } from './UpdateRow';

/** Switches dark mode on or off, on all of the user's phones. */
function changeTheme(): void {
  const isDark = !GlobalStore.isDark;
  void GlobalStore.updateEnableModule('isDark', isDark);
  GlobalStore.changeDarkModeStatus(isDark);
}

/** The page for settings of the app and the account. */
export default observer(function UserSettings({ navigation }: ScreenProps<'userSettings'>) {
  const [isChoosingLanguage, setChoosingLanguage] = useState(false);
  const { userAvatar, user_id: userId, user_name: userName, user_email: email } = GlobalStore;
  return (
    <Screen back title={translations.settings}>
      <Card>
        <Row
          tile={<Avatar picture={userAvatar} userId={userId} userName={userName} />}
          name={userName || translations.account}
          state={email}
          onPress={() => navigation.navigate('accountSetting')}
        />
      </Card>
      <Card>
        <Row
          emoji="🌐"
          name={translations.language}
          state={languageOf(chosenLanguage()).name}
          onPress={() => setChoosingLanguage(true)}
        />
        <Row
          emoji="🎛️"
          name={translations.customization}
          state={translations.customization_note}
          onPress={() => navigation.navigate('CustomizationSettings')}
        />
        <Row
          emoji="🌗"
          name={translations.dark_mode}
          on={Boolean(GlobalStore.isDark)}
          onPress={changeTheme}
        />
      </Card>
      <LockRow />
      <Section title={translations.your_entries} />
      <Card>
        <SyncRow navigation={navigation} />
      </Card>
      <AppSection navigation={navigation} />
      <LogOutRow navigation={navigation} />
      <LanguageSheet visible={isChoosingLanguage} onClose={() => setChoosingLanguage(false)} />
    </Screen>
  );
});

/** Updates, rating and feedback. Leaves out rows without a page or store. */
const AppSection = observer(({ navigation }: { navigation: Navigation }) => {
  const support = supportForm();
  if (!support && !hasStore() && !canCheckForUpdate()) return null;
  return (
    <>
      <Section title={translations.this_app} />
      <Card>
        <UpdateRow navigation={navigation} />
        {hasStore() && (
          <Row emoji="⭐" name={translations.rate_app} onPress={() => void rateApp('inStore')} />
        )}
        {support !== '' && (
          <Row
            emoji="💌"
            name={translations.send_feedback}
            onPress={() =>
              openPage(navigation, translations.contactsupport, `${support}&user_id=${GlobalStore.user_id}`)
            }
          />
        )}
      </Card>
    </>
  );
});
