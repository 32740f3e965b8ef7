/*
 * Lets the user enter an address after a provider's sign-in came without one, then continues to
 * the gender page. An `EmailDraft` holds the text, its check and the question about a probable
 * typo; the field and the suggestion below it both work on this draft. The button, the keyboard's
 * key and an answer to the suggestion all end in `submit`, which adds the address to the route
 * parameters it received.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import translations from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import { emailInput } from './CredentialFields';
import { EmailDraft } from './EmailDraft';
import { EmailSuggestion } from './EmailSuggestion';

/** Asks for the e-mail address if the provider doesn't share it. */
class SocialEmail extends Component<ScreenProps<'SocialEmail'>> {
  email = new EmailDraft(this.props.route.params.email);

  /** Counts for the analytics that the user sees this page. */
  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_sign_up_email_11');
  }

  submit = () => {
    // While the draft isn't accepted, the user stays here. With a probable typo, the answer to the
    // suggestion calls this method again.
    if (!this.email.checkForSubmit()) return;
    const { params } = this.props.route;
    const email = this.email.text;
    // Without Apple's details this stays undefined. Otherwise a copy gets the address, so the
    // object in this page's own route parameters isn't changed.
    const appleDetails = params.appleDetails && { ...params.appleDetails, email };
    // The order counts: `email` and `appleDetails` come after the spread and replace the received
    // values, while the other parameters pass through unchanged.
    this.props.navigation.navigate('GenderScreen', { ...params, email, appleDetails });
  };

  cancel = () => this.props.navigation.goBack();

  /** Asks for the e-mail address that the provider doesn't share. No account exists yet. */
  render() {
    const { email } = this;
    return (
      <Screen
        title={translations.provider_email_title}
        subtitle={translations.provider_email_message}
        action={
          <>
            <Button text={translations.continue} onPress={this.submit} />
            <TextButton text={translations.cancel} color="label" onPress={this.cancel} />
          </>
        }
      >
        <Card padded>
          <Field
            {...emailInput}
            label={translations.your_email}
            value={email.text}
            onChangeText={email.setText}
            error={email.problem ? translations.provider_email_invalid : undefined}
            autoComplete="email"
            autoFocus
            returnKeyType="next"
            onSubmitEditing={this.submit}
            onBlur={email.validate}
          />
          <EmailSuggestion email={email} onAnswer={this.submit} />
        </Card>
      </Screen>
    );
  }
}
export default observer(SocialEmail);
