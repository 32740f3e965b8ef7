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
import { twoSentences } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { openAddress } from '@/platform/openAddress';
import { checkAccount, requestNewPassword } from './accountRequests';
import { emailInput } from './CredentialFields';
import { EmailEntry } from './EmailEntry';

class PasswordReset {
  isBusy = false;
  isSent = false;

  constructor(readonly email: EmailEntry) {
    makeAutoObservable(this, { email: false }, { autoBind: true });
  }

  async request(): Promise<void> {
    if (this.isBusy) return;
    if (!this.email.text) return this.email.refuse(translations.enter_valid_email);
    this.isBusy = true;
    const problem = await this.ask(this.email.text);
    runInAction(() => {
      this.isBusy = false;
      this.isSent = !problem;
      if (problem) this.email.refuse(problem);
    });
  }

  private async ask(email: string): Promise<string | null> {
    const isSent = (await connectivity.current()) ? await requestNewPassword(email) : undefined;
    if (isSent) return null;
    if (isSent === undefined) return translations.no_internet_connection;
    // Who came through a provider has an account, and no password.
    const account = await checkAccount({ email });
    return account === 'known' ? translations.reset_password_email_only : translations.unknown_email;
  }
}

/** `email`: what was typed at the sign-in. */
class ForgotPasswordScreen extends Component<ScreenProps<'ForgotPasswordScreen'>> {
  reset = new PasswordReset(new EmailEntry(this.props.route.params?.email));

  componentDidMount() {
    void this.reset.email.fillIn('email');
  }

  goBack = () => this.props.navigation.goBack();

  render() {
    return this.reset.isSent ? <Sent onDone={this.goBack} /> : <Question reset={this.reset} />;
  }
}
export default observer(ForgotPasswordScreen);

const Question = observer(({ reset }: { reset: PasswordReset }) => (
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

const Sent = observer(({ onDone }: { onDone: () => void }) => (
  <Screen
    back={onDone}
    title={translations.forgot_password}
    action={<Button text={translations.ok} onPress={onDone} />}
  >
    <EmptyState
      emoji="📬"
      title={translations.success}
      subTitle={twoSentences(
        translations.please_check_your_email_for_instructions,
        translations.email_notice,
      )}
    />
  </Screen>
));
