import { observer } from 'mobx-react';
import { Component } from 'react';
import { Avatar } from '@/components/pictures/Avatar';
import { Card } from '@/components/look/Card';
import { hasScreen } from '@/components/pages/hasScreen';
import { resetTo, type Navigation } from '@/components/pages/navigation';
import { recordPages } from '@/components/records/recordPages';
import { Question } from '@/components/sheets/Question';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { Sheet } from '@/components/sheets/Sheet';
import { languageOf, languages, type LanguageCode } from '@/i18n/languages';
import translations from '@/i18n/translations';
import { CacheManager } from '@/services/CacheManager';
import GlobalStore from '@/store/GlobalStore';

interface Props {
  navigation: Navigation;
}

interface State {
  open: 'language' | 'logout' | null;
  isLeaving: boolean;
}

/** The menu of everything that is not needed every day. An entry appears when its screen exists. */
class MoreMenu extends Component<Props, State> {
  state: State = { open: null, isLeaving: false };

  close = () => this.setState({ open: null });

  changeTheme = () => {
    const isDark = !GlobalStore.isDark;
    void GlobalStore.updateEnableModule('isDark', isDark);
    GlobalStore.changeDarkModeStatus(isDark);
  };

  changeLanguage = (code: LanguageCode) => {
    translations.setLanguage(code);
    void GlobalStore.updateEnableModule('user_lang', code);
    this.close();
  };

  /** Only a sign-out that leaves something unsent on the phone asks first. */
  askToLogOut = () => {
    const isUnsent = CacheManager.checkLenghtPostCache() > 0 && !GlobalStore.isConnected;
    if (isUnsent) this.setState({ open: 'logout' });
    else void this.logOut();
  };

  logOut = async () => {
    this.setState({ isLeaving: true });
    const onLeft = () => resetTo(this.props.navigation, { name: 'LoginScreen' });
    await GlobalStore.endSession({ sendFirst: true, onLeft });
  };

  render() {
    const { navigation } = this.props;
    return (
      <Screen tab title={translations.more}>
        <Card>
          <Row
            tile={
              <Avatar
                picture={GlobalStore.userAvatar}
                userId={GlobalStore.user_id}
                userName={GlobalStore.user_name}
              />
            }
            name={GlobalStore.user_name || translations.account}
            state={GlobalStore.user_email}
            onPress={() => navigation.navigate('accountSetting')}
          />
        </Card>
        {hasScreen('ManageReminder') && (
          <Card>
            <Row
              emoji="⏰"
              name={translations.myreminder}
              onPress={() => navigation.navigate('ManageReminder')}
            />
          </Card>
        )}
        <HealthRecords navigation={navigation} />
        {hasScreen('Questionnaire') && !hasScreen('PathwaysHub') && (
          <Card>
            <Row
              emoji="📋"
              name={translations.assesment}
              onPress={() => navigation.navigate('Questionnaire', { isNormal: true })}
            />
          </Card>
        )}
        {GlobalStore.showExerciseLibrary && hasScreen('ExerciseLibrary') && (
          <Card>
            <Row
              emoji="🏋️"
              name={translations.exerciselibrary}
              onPress={() => navigation.navigate('ExerciseLibrary')}
            />
          </Card>
        )}
        <Card>
          <Row
            emoji="📚"
            name={translations.medical_library}
            onPress={() => navigation.navigate('DrugSupplements')}
          />
          <Row emoji="⚕️" name={translations.mypharmacy} onPress={() => navigation.navigate('Pharmacy')} />
        </Card>
        <Card>
          <Row
            emoji="🌐"
            name={translations.language}
            value={languageOf(translations.getLanguage()).name}
            onPress={() => this.setState({ open: 'language' })}
          />
          <Row emoji="🌗" name={translations.dark_mode} on={GlobalStore.isDark} onPress={this.changeTheme} />
        </Card>
        <Card>
          <Row
            icon="logout"
            name={translations.logout_lable}
            disabled={this.state.isLeaving}
            onPress={this.askToLogOut}
          />
        </Card>
        <LanguageSheet
          isOpen={this.state.open === 'language'}
          onClose={this.close}
          onChoose={this.changeLanguage}
        />
        <Question
          visible={this.state.open === 'logout'}
          title={translations.logout_lable}
          text={translations.logout_message}
          no={translations.cancel}
          yes={translations.logout_lable}
          onYes={this.logOut}
          onClose={this.close}
        />
      </Screen>
    );
  }
}

/** What the person keeps apart from plans and logs. */
const HealthRecords = observer(({ navigation }: Props) => {
  const pages = Object.values(recordPages).filter(({ route }) => hasScreen(route));
  if (pages.length === 0) return null;
  return (
    <Card>
      {pages.map(({ route, title, emoji }) => (
        <Row
          key={route}
          emoji={emoji}
          name={translations[title]}
          onPress={() => navigation.navigate(route)}
        />
      ))}
    </Card>
  );
});

interface LanguageSheetProps {
  isOpen: boolean;
  onClose: () => void;
  onChoose: (code: LanguageCode) => void;
}

const LanguageSheet = observer(function LanguageSheet({ isOpen, onClose, onChoose }: LanguageSheetProps) {
  return (
    <Sheet visible={isOpen} onClose={onClose} title={translations.language} flush>
      {languages
        .filter(({ code, loadTexts }) => code === 'en' || loadTexts)
        .map(({ code, name }) => (
          <Row
            key={code}
            name={name}
            choice={code === translations.getLanguage()}
            onPress={() => onChoose(code)}
          />
        ))}
    </Sheet>
  );
});

export default observer(MoreMenu);
