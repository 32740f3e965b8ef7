import { makeAutoObservable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, TextButton } from '@/components/Button';
import { Card } from '@/components/Card';
import { EmptyState } from '@/components/EmptyState';
import { Field } from '@/components/Field';
import { Screen } from '@/components/Screen';
import { AppText } from '@/components/texts';
import { outsideServices } from '@/config/outsideServices';
import translations from '@/i18n/translations';
import { connectivity } from '@/platform/connectivity';
import { openAddress } from '@/platform/openAddress';
import { readStored } from '@/store/stored';
import { requestNewPassword } from './accountRequests';
import { emailInput } from './CredentialFields';
import type { AccountScreenProps } from './navigation';

class PasswordReset {
  email = '';
  isBusy = false;
  isSent = false;
  problem: string | undefined = undefined;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  async fillIn(): Promise<void> {
    const email = await readStored<string>('email');
    runInAction(() => (this.email ||= email ?? ''));
  }

  setEmail(text: string) {
    this.email = text.trim();
    this.problem = undefined;
  }

  async request(): Promise<void> {
    if (this.isBusy) return;
    this.problem = this.email ? undefined : translations.enter_valid_email;
    if (this.problem) return;
    this.isBusy = true;
    const isSent = (await connectivity.current()) ? await requestNewPassword(this.email) : undefined;
    runInAction(() => {
      this.isBusy = false;
      this.isSent = isSent === true;
      if (isSent === undefined) this.problem = translations.no_internet_connection;
      if (isSent === false) this.problem = translations.unknown_email;
    });
  }
}

class ForgotPasswordScreen extends Component<AccountScreenProps> {
  reset = new PasswordReset();

  componentDidMount() {
    void this.reset.fillIn();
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
        value={reset.email}
        onChangeText={reset.setEmail}
        error={reset.problem}
        autoComplete="email"
        returnKeyType="done"
        onSubmitEditing={reset.request}
      />
    </Card>
    <AppText type="note" style={{ textAlign: 'center' }}>
      {translations.email_notice}
    </AppText>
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
      subTitle={`${translations.please_check_your_email_for_instructions} ${translations.email_notice}`}
    />
  </Screen>
));
