/*
 * Shows the sign-up page and leads on from it in two ways. With an address and a password,
 * `submit` waits for the form to succeed, puts the password aside in `signUpSecrets` and opens the
 * gender page. With a provider, `signInWith` either opens the app for a finished sign-in or opens
 * the route that came back. The form and the provider sign-in are fields of the class, handed to
 * the child components, so that these work on the same state. A repeated hint runs from mounting
 * on, and `open` ends it before it navigates.
 */
import { observer } from 'mobx-react';
import { Component, useEffect } from 'react';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';
import { Button, TextButton } from '@/components/buttons/Button';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { AppText, HeaderText } from '@/components/look/texts';
import { AppMark } from '@/components/pictures/AppMark';
import { fillPlaceholders } from '@/components/look/fillPlaceholders';
import { showHint } from '@/components/sheets/Toast';
import { outsideServices } from '@/config/outsideServices';
import type { ProviderName } from '@/domain/records/providers';
import { legalTexts } from '@/i18n/legal';
import translations from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { AnalyticsService, reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { CredentialFields } from './CredentialFields';
import { EmailSuggestion } from './EmailSuggestion';
import { AppOpener } from './AppOpener';
import { FormHint } from './FormHint';
import { LinkLine } from './LinkLine';
import { NotificationQuestion } from './NotificationQuestion';
import { scheduleReturnNudges, schedulePlanNudges } from './nudges';
import { ProviderButtons } from './ProviderButtons';
import { ProviderProblem } from './ProviderProblem';
import { ProviderSignIn } from './ProviderSignIn';
import { SignUpForm } from './SignUpForm';
import { signUpSecrets } from './signUpSecrets';
import { openPage } from '@/components/pages/openPage';
import type { Route } from '@/domain/catalogues/route';

/**
 * Both ways of signing up get the same total: the provider sign-in in its constructor, the next
 * page through the parameters in `submit`, which count it as page 2 of 8.
 */
const totalPage = 8;
/**
 * Both timers start on mounting, so hints come after 9, 13, 26 and 39 seconds and so on, as long
 * as both fields are empty.
 */
const firstPromptDelay = 9_000;
const promptInterval = 13_000;

interface Props extends ScreenProps<'SignUpScreen'> {
  navigation: Navigation;
}

class SignUpScreen extends Component<Props> {
  /**
   * The field initializers run once the props are set, so the route's address can be read here.
   * The route may come without parameters.
   */
  form = new SignUpForm(this.props.route.params?.email);
  providers = new ProviderSignIn(totalPage);
  appOpener = new AppOpener(this.props.navigation);
  promptTimers: ReturnType<typeof setTimeout>[] = [];

  /**
   * Fills in the address of an earlier attempt, schedules nudges in case the user doesn't sign up, and begins
   * to repeat a hint until they type something.
   */
  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_signup_view_10');
    void this.form.emailDraft.prefill('signUpEmail');
    void scheduleReturnNudges('signUp').catch(reportError);
    this.promptTimers = [
      setTimeout(this.showPrompt, firstPromptDelay),
      setInterval(this.showPrompt, promptInterval),
    ];
  }

  componentWillUnmount() {
    // The interval would otherwise outlive the page and show its hints over others.
    this.stopPrompts();
  }

  /** Shows a hint again and again, until the user types something. */
  showPrompt = () => {
    // Looks at the values and not at key strokes, so a field that was filled in another way ends
    // the hints too. They end at the next tick, not at the moment of typing.
    const { email, password } = this.form;
    if (email || password) return this.stopPrompts();
    const hasProviders = this.providers.providers.length > 0;
    showHint(hasProviders ? translations.signup_hint : translations.enter_valid_email);
  };

  /**
   * Ends the timeout and the interval alike, because both kinds share their ids. Calling it again
   * does no harm, so each way out can call it. Only mounting starts the timers, so the hints don't
   * resume when the user comes back to a page that stayed mounted.
   */
  stopPrompts = () => this.promptTimers.forEach(clearTimeout);

  open = ({ name, params }: Route) => {
    // Navigating can leave this page mounted below the next one. Then `componentWillUnmount`
    // doesn't run, and the hints must be stopped here.
    this.stopPrompts();
    this.props.navigation.navigate(name, params);
  };

  submit = async () => {
    // Removes what is left of an earlier provider attempt before the form is tried. If the form
    // returns false, the user stays here and nothing is stored.
    this.providers.clear();
    if (!(await this.form.submit())) return;
    const { email, password } = this.form;
    AnalyticsService.trackSingleEvent('s_sign_up_10');
    // Must be set before the next page opens. The parameters below carry only the address, never
    // the password.
    signUpSecrets.password = password;
    const params = { provider_name: 'Signup', email, pageCount: 2, totalPage } as const;
    this.open({ name: 'GenderScreen', params });
  };

  signInWith = async (provider: ProviderName) => {
    // Stops the hints before the wait, so that none appears while the provider's sign-in is under
    // way.
    this.stopPrompts();
    const outcome = await this.providers.signIn(provider);
    // There are three cases: a finished sign-in opens the app, any other outcome is itself a route
    // to open, and without an outcome the user stays on this page.
    if (outcome?.name === 'signedIn') {
      GlobalStore.updateTutorial(true);
      // Not awaited, so a failure to schedule is reported but doesn't keep the user from the app.
      // With `false`, no notification about sharing the app is scheduled.
      void schedulePlanNudges({ hasJustSignedUp: false }).catch(reportError);
      await this.appOpener.open({ isFromSignUp: false });
    } else if (outcome) {
      this.open(outcome);
    }
  };

  render() {
    // The two ways lock each other: the continue button is disabled while a provider is busy, and
    // the provider buttons while the form is. An answer to the suggested address calls `submit`
    // again, so the user needn't press the button a second time.
    const { form, providers } = this;
    const { navigation } = this.props;
    return (
      <Screen
        header={null}
        action={
          <>
            <Button
              text={translations.continue}
              busy={form.isBusy}
              disabled={providers.busyWith !== null}
              onPress={this.submit}
            />
            <LinkLine
              text={translations.already_have_an_account}
              link={translations.signin}
              onPress={() => this.open({ name: 'LoginScreen', params: { email: form.email } })}
            />
          </>
        }
      >
        <SignUpTitle />
        <FormHint form={form} />
        <CredentialFields
          isNew
          form={form}
          onSubmit={this.submit}
          onLeaveEmail={form.emailDraft.validate}
          onLeavePassword={form.validatePassword}
        >
          <EmailSuggestion email={form.emailDraft} onAnswer={this.submit} />
        </CredentialFields>
        <ProviderProblem signIn={providers} onRetry={this.signInWith} />
        <ProviderButtons signIn={providers} onPress={this.signInWith} disabled={form.isBusy} />
        <Consent open={this.open} />
        {deviceInfo.platform === 'android' && <CommunityLink navigation={navigation} />}
        <NotificationQuestion opener={this.appOpener} />
      </Screen>
    );
  }
}
/**
 * The observer renders the page again when state read in `render` changes, such as `isBusy` or
 * `busyWith`.
 */
export default observer(SignUpScreen);

const titleStyle: ViewStyle = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  columnGap: 12,
};

/** The page's title. It isn't in the header, because its second line is too long for it. */
const SignUpTitle = observer(() => (
  <View style={{ gap: 4 }}>
    <View style={titleStyle}>
      <HeaderText type="screenTitle" aria-level={1}>
        {translations.signup}
      </HeaderText>
      <AppMark />
    </View>
    <AppText type="note">{translations.signup_subtitle}</AppText>
  </View>
));

/** The touch areas of the links are higher than their lines, so the lines need more distance. */
const consentStyles = StyleSheet.create({
  text: { textAlign: 'center', lineHeight: 32, textWrapStyle: 'balance' } as TextStyle,
  link: { paddingVertical: 14 },
});

/**
 * Each name serves both for the check whether the page exists and as the route to open, so it must
 * match the name of the screen.
 */
type LegalPage = 'TermsOfService' | 'PrivacyPolicy';

interface ConsentProps {
  open: (route: Route) => void;
}

/** How long to wait until the first screen has loaded everything it needs, in milliseconds. */
const prefetchDelay = 5_000;

/** Fetches the legal pages ahead of time, so that users can read them without a connection. */
const prefetchLegalPages = () =>
  Promise.all([
    import('@/screens/Legal/TermsOfService'),
    import('@/screens/Legal/PrivacyPolicy'),
    legalTexts.load(),
  ]).catch(() => undefined);

/** The text "By signing up, you agree to …", with links to the legal pages. */
const Consent = observer(({ open }: ConsentProps) => {
  // Runs once per mounting. Whoever leaves within the 5 seconds cancels the prefetch; a failed one
  // stays silent, as it only saves time later.
  useEffect(() => {
    const timer = setTimeout(() => void prefetchLegalPages(), prefetchDelay);
    return () => clearTimeout(timer);
  }, []);
  // Called while rendering, not on a press: it returns the handler, or undefined, which turns the
  // link into plain text.
  const opener = (page: LegalPage) => (hasScreen(page) ? () => open({ name: page }) : undefined);
  return (
    <AppText type="note" style={consentStyles.text}>
      {fillPlaceholders(translations.agree_to_our, {
        terms: <LegalLink text={translations.terms_of_service} onPress={opener('TermsOfService')} />,
        privacy: <LegalLink text={translations.privacy_policy} onPress={opener('PrivacyPolicy')} />,
      })}
    </AppText>
  );
});

/** A link within the consent text. Plain text without `onPress`, if this build doesn't have the page. */
const LegalLink = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <AppText
    type="strongNote"
    {...(onPress && { color: 'link', role: 'link', onPress, style: consentStyles.link })}
  >
    {text}
  </AppText>
);

/** The link "Contact support", which opens the community's page. Nothing if this build has none. */
function CommunityLink({ navigation }: { navigation: Navigation }) {
  const { community } = outsideServices.pages;
  if (!community) return null;
  return (
    <TextButton
      text={translations.contact_support}
      onPress={() => openPage(navigation, translations.contact_support, community)}
    />
  );
}
