import { makeAutoObservable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import { Field } from '@/components/fields/Field';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { AppText } from '@/components/look/texts';
import { outsideServices } from '@/config/outsideServices';
import { joinSentences } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { openAddress } from '@/platform/openAddress';
import { checkAccount, requestNewPassword } from './accountRequests';
import { emailInput } from './CredentialFields';
import { EmailDraft } from './EmailDraft';

class PasswordReset {
  isBusy = false;
  isSent = false;

  constructor(readonly email: EmailDraft) {
    makeAutoObservable(this, { email: false }, { autoBind: true });
  }

  /**
   * Asks for the e-mail by which the user chooses a new password. Then sets `isSent`, or shows the problem at
   * the field.
   */
  async request(): Promise<void> {
    if (this.isBusy) return;
    if (!this.email.text) return this.email.setProblem(translations.enter_valid_email);
    this.isBusy = true;
    const problem = await this.requestEmail(this.email.text);
    runInAction(() => {
      this.isBusy = false;
      this.isSent = !problem;
      if (problem) this.email.setProblem(problem);
    });
  }

  /** Asks the service for the e-mail. Returns the error message, or null if it was sent. */
  private async requestEmail(email: string): Promise<string | null> {
    const isSent = (await connectivity.current()) ? await requestNewPassword(email) : undefined;
    if (isSent) return null;
    if (isSent === undefined) return translations.no_internet_connection;
    // Users who signed up with a provider have no password.
    const account = await checkAccount({ email });
    return account === 'known' ? translations.reset_password_email_only : translations.unknown_email;
  }
}

/** Sends an e-mail to choose a new password. `params.email` is the address that was typed in the login. */
class ForgotPasswordScreen extends Component<ScreenProps<'ForgotPasswordScreen'>> {
  reset = new PasswordReset(new EmailDraft(this.props.route.params?.email));

  componentDidMount() {
    void this.reset.email.prefill('email');
  }

  goBack = () => this.props.navigation.goBack();

  render() {
    return this.reset.isSent ? <EmailSent onDone={this.goBack} /> : <ResetForm reset={this.reset} />;
  }
}
export default observer(ForgotPasswordScreen);

const ResetForm = observer(({ reset }: { reset: PasswordReset }) => (
  <Screen
    back
    title={translations.forgot_password}
    action={<Button text={translations.reset_password} busy={reset.isBusy} onPress={reset.request} />}
  >
    <Card padded>
      <Field
        {...emailInput}
        label={translations.your_email}
        value={reset.email.text}
        onChangeText={reset.email.setText}
        error={reset.email.problem ?? undefined}
        autoComplete="email"
        returnKeyType="done"
        onSubmitEditing={reset.request}
      />
    </Card>
    <CommunityNote />
  </Screen>
));

/** A link for users who have no access to their address. */
const CommunityNote = observer(() => {
  const { community } = outsideServices.pages;
  return community ? (
    <TextButton text={translations.reset_password_note} onPress={() => void openAddress(community)} />
  ) : (
    <AppText type="note" style={{ textAlign: 'center' }}>
      {translations.reset_password_email_only}
    </AppText>
  );
});

const EmailSent = observer(({ onDone }: { onDone: () => void }) => (
  <Screen
    back={onDone}
    title={translations.forgot_password}
    action={<Button text={translations.ok} onPress={onDone} />}
  >
    <EmptyState
      emoji="📬"
      title={translations.success}
      subTitle={joinSentences(
        translations.please_check_your_email_for_instructions,
        translations.email_notice,
      )}
    />
  </Screen>
));
