/*
 * Builds the account page from a header, two cards of rows and two sheets, and decides where the
 * user goes when the deletion dialogue ends. The rows only change state: they call methods of the
 * two objects that the page holds, and the sheets receive the same objects as props. The deletion
 * sheet gets three handlers besides, because leaving the page needs the navigation, which
 * `Deactivation` doesn't know.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { View } from 'react-native';
import { Avatar } from '@/components/pictures/Avatar';
import { Card } from '@/components/look/Card';
import { resetTo, type ScreenProps } from '@/components/pages/navigation';
import { Press } from '@/components/buttons/Press';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Deactivation } from './Deactivation';
import { DeactivationSheet } from './DeactivationSheet';
import { PictureChoice } from './PictureChoice';
import { PictureSheet } from './PictureSheet';
import { openAccountPage, openPage } from '@/components/pages/openPage';
import { tabsRoute } from '@/domain/catalogues/route';
import { exitSupportForm } from './webPages';

/** The page with the user's picture, name and e-mail address, and to delete the account. */
class AccountSetting extends Component<ScreenProps<'accountSetting'>> {
  picture = new PictureChoice();
  /**
   * Lives as long as this page instance, so a new render keeps the step and the typed text. Its
   * methods are bound by `autoBind`, which is why `start` can be passed to a row without an arrow
   * function.
   */
  deactivation = new Deactivation();

  /** The user has decided to keep the account: open the tabs. */
  handleCancel = () => {
    // Clears only the step and the error. The reason and the notes stay until `start` resets them.
    this.deactivation.openStep(null);
    resetTo(this.props.navigation, tabsRoute('Reminders'));
  };

  /**
   * `submitReason` opens the step "help" only if `exitSupportForm()` returns something; otherwise
   * it goes straight to the agreement.
   */
  handleHelp = () => {
    this.deactivation.openStep(null);
    openPage(this.props.navigation, translations.contactsupport, exitSupportForm());
  };

  /**
   * Doesn't call `openStep(null)` as the other handlers do: `confirm` sets the step to null itself
   * once the deletion has succeeded.
   */
  handleDeleted = () => {
    resetTo(this.props.navigation, { name: 'LoginScreen' });
    showToast(translations.delete_account_done);
  };

  /** Shows picture, name and e-mail address, and the button to delete the account. */
  render() {
    return (
      <Screen back title={translations.account}>
        <ProfileHeader onPress={this.picture.open} />
        <Card>
          <Row name={translations.change_picture} icon="camera" onPress={this.picture.open} />
          <Row
            name={translations.account_page}
            state={translations.account_page_note}
            icon="user"
            onPress={() => openAccountPage(this.props.navigation)}
          />
        </Card>
        <Card>
          <Row
            name={translations.deactivateaccount}
            icon="trash"
            color="danger"
            onPress={this.deactivation.start}
          />
        </Card>
        <PictureSheet choice={this.picture} />
        <DeactivationSheet
          deactivation={this.deactivation}
          onCancel={this.handleCancel}
          onHelp={this.handleHelp}
          onDeleted={this.handleDeleted}
        />
      </Screen>
    );
  }
}
export default observer(AccountSetting);

/** The user's picture, name and e-mail address. */
const ProfileHeader = observer(({ onPress }: { onPress: () => void }) => {
  // The store is read during the render, so that MobX can track these fields for this component.
  // Read outside it, they would be taken once and not followed.
  const styles = useStyles();
  const { userAvatar, user_id: userId, user_name: name, user_email: email } = GlobalStore;
  return (
    <View style={styles.person}>
      <Press aria-label={translations.change_picture} onPress={onPress} style={styles.picture}>
        <Avatar picture={userAvatar} userId={userId} userName={name} size={96} />
      </Press>
      <AppText type="note">{translations.account_username}</AppText>
      <AppText type="sheetTitle" numberOfLines={2} style={styles.text}>
        {name}
      </AppText>
      <AppText type="note" numberOfLines={2} style={styles.text}>
        {email}
      </AppText>
    </View>
  );
});

/**
 * The radius of 48 is half the avatar's size of 96, which makes the pressable area round. Change
 * both together.
 */
const useStyles = themedStyles(({ space }) => ({
  person: { alignItems: 'center', gap: space.xs, paddingVertical: space.m },
  picture: { borderRadius: 48, marginBottom: space.s },
  text: { textAlign: 'center' },
}));
