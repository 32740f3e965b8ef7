/*
 * Shows the login page and runs both ways to sign in: with address and password through `form`,
 * and with a provider account through `providers`. Both handlers end in `opener.open` once the
 * user is signed in, while a provider account that needs a sign-up leads to another page instead.
 * The two ways lock each other: a running request in one disables the button or buttons of the
 * other. Errors stay in the two objects as their `problem`, and the components below the title
 * read them from there. On Android, links for support follow under the buttons.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { View } from 'react-native';
import { Button, TextButton } from '@/components/buttons/Button';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { flavourConstants } from '@/config/flavourConstants';
import { outsideServices } from '@/config/outsideServices';
import type { ProviderName } from '@/domain/records/providers';
import translations from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { AnalyticsService, reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { CredentialFields } from './CredentialFields';
import { AppOpener } from './AppOpener';
import { FormHint } from './FormHint';
import { LinkLine } from './LinkLine';
import { NotificationQuestion } from './NotificationQuestion';
import { scheduleReturnNudges } from './nudges';
import { ProviderButtons } from './ProviderButtons';
import { ProviderSignIn } from './ProviderSignIn';
import { ProviderProblem } from './ProviderProblem';
import { SignInForm } from './SignInForm';
import { openPage } from '@/components/pages/openPage';
import { supportForm } from './webPages';

class LoginScreen extends Component<ScreenProps<'LoginScreen'>> {
  /**
   * Field initialisers run after the constructor of `Component` has set `this.props`, so the
   * params can be read here. Later changes of the params don't reach the form.
   */
  form = new SignInForm(this.props.route.params?.email);
  /**
   * The 3 is passed on as `totalPage` in the params if a provider sign-in turns into a sign-up.
   */
  providers = new ProviderSignIn(3);
  opener = new AppOpener(this.props.navigation);

  /**
   * Fills in the last address, schedules nudges in case the user doesn't sign in, and says if a plan's link
   * needs the sign-in.
   */
  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_login_view_10');
    void this.form.emailDraft.prefill('email');
    // Nothing waits for this promise, so a failure has to be caught here, or it would be an
    // unhandled rejection.
    void scheduleReturnNudges('login').catch(reportError);
    const { referral_careplan_id: planId, provider_name: provider } = GlobalStore;
    // One of the two values is enough for the toast.
    if (planId || provider) showToast(translations.login_to_start_plan, { kind: 'info' });
  }

  /**
   * An arrow function, because it is handed over as a callback and still needs `this`.
   */
  signIn = async () => {
    // Removes the message of an earlier provider attempt, which would otherwise stay on the page
    // next to the result of this one.
    this.providers.clear();
    // The form also returns false while an earlier request is running, so a second press doesn't
    // open the app twice.
    if (await this.form.signIn()) await this.opener.open({ isFromSignUp: false });
  };

  signInWith = async (provider: ProviderName) => {
    // Null means that the user cancelled, that another provider sign-in is still running, or that
    // `providers.problem` is set. Nothing happens here in these cases.
    const outcome = await this.providers.signIn(provider);
    // 'signedIn' is the one outcome that isn't a page, so it has to be checked before navigating.
    // The other names are used as routes directly: 'GenderScreen', for example, opens that page
    // with the collected params.
    if (outcome?.name === 'signedIn') await this.opener.open({ isFromSignUp: false });
    else if (outcome) this.props.navigation.navigate(outcome.name, outcome.params);
  };

  render() {
    const { form, providers } = this;
    const { navigation } = this.props;
    return (
      <Screen
        title={translations.login}
        subtitle={translations.get_started}
        action={
          <>
            <Button
              text={translations.signin}
              busy={form.isBusy}
              disabled={providers.busyWith !== null}
              onPress={this.signIn}
            />
            <LinkLine
              text={translations.dont_have_an_account}
              link={translations.signup}
              onPress={() => navigation.navigate('SignUpScreen', { email: form.email })}
            />
          </>
        }
      >
        <FormHint form={form} />
        <CredentialFields form={form} onSubmit={this.signIn} />
        <TextButton
          text={translations.forgot_password_link}
          onPress={() => navigation.navigate('ForgotPasswordScreen', { email: form.email })}
        />
        <ProviderProblem signIn={providers} onRetry={this.signInWith} />
        <ProviderButtons signIn={providers} onPress={this.signInWith} disabled={form.isBusy} />
        {deviceInfo.platform === 'android' && <SupportLinks {...this.props} />}
        <NotificationQuestion opener={this.opener} />
      </Screen>
    );
  }
}
/**
 * The observer renders the page again when `form.isBusy` or `providers.busyWith` changes, as these
 * are read in `render`.
 */
export default observer(LoginScreen);

/** Links to the support form and the website, if this build has them. Only shown on Android. */
function SupportLinks({ navigation }: { navigation: Navigation }) {
  const form = supportForm();
  const { website } = outsideServices.pages;
  // The two links are checked separately: with a website but no form, only the second line
  // appears.
  return (
    <View>
      {form && (
        <LinkLine
          text={translations.having_trouble}
          link={translations.contact_support}
          onPress={() => openPage(navigation, translations.contact_support, form)}
        />
      )}
      {website && (
        <LinkLine
          text={translations.or_visit_our}
          link={translations.website}
          onPress={() => openPage(navigation, flavourConstants.APP_NAME, website)}
        />
      )}
    </View>
  );
}
