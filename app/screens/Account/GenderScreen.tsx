/*
 * Collects the birthday and the gender on two wizard pages, and creates the account as soon as a
 * gender is pressed. The screen holds one `NewAccount` for both pages, so going back and forth
 * keeps the values, while `isBirthdayKnown` decides which page is rendered. Turning a wheel writes
 * to the account, whose change then moves the wheels and the age. After a successful `create`, the
 * `AppOpener` takes over, and its question is rendered on the gender page. A failed one stays
 * there with a hint and a way to retry.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { fillPlaceholders } from '@/components/look/fillPlaceholders';
import { useIsNarrow } from '@/components/look/Flanked';
import { Hint } from '@/components/lists/Hint';
import type { ScreenProps } from '@/components/pages/navigation';
import { SpinnerOverlay } from '@/components/sheets/overlays';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { Wheel, Wheels } from '@/components/times/Wheel';
import { WizardPage } from '@/components/pages/WizardPage';
import {
  birthdayOfWheels,
  birthYears,
  daysInMonth,
  toWheelIndexes,
  type WheelIndexes,
} from '@/domain/account/birthday';
import { dayText } from '@/domain/basics/dates';
import { dateParts, dateText, monthName, shortMonthName } from '@/i18n/dates';
import { pluralForm } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { screenFocus } from '@/platform/screenFocus';
import { AnalyticsService } from '@/services/analytics';
import { BackHandling } from '@/screens/Wizard/BackHandling';
import { AppOpener } from './AppOpener';
import { NewAccount } from './NewAccount';
import { NotificationQuestion } from './NotificationQuestion';

/**
 * The array order is the order on the screen. The `id` is what goes to `NewAccount.create`, so it
 * must not be renumbered when rows are moved; `name` is a key of the translations.
 */
const genders = [
  { id: 2, name: 'female', emoji: '👩' },
  { id: 1, name: 'male', emoji: '👨' },
  { id: 3, name: 'gender_other', emoji: '🧑' },
] as const;

interface State {
  isBirthdayKnown: boolean;
  /**
   * True if the user pressed "Continue" without setting the birthday. They then have to confirm the default.
   */
  mustConfirm: boolean;
}

/** The last two pages of the sign-up: birthday and gender. */
class GenderScreen extends Component<ScreenProps<'GenderScreen'>, State> {
  /**
   * `mustConfirm` is never set back to false. `render` combines it with `isBirthdaySet` instead.
   */
  state = { isBirthdayKnown: false, mustConfirm: false };
  account = new NewAccount(this.props.route.params);
  opener = new AppOpener(this.props.navigation);

  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_age_20');
  }

  /**
   * Both pages belong to the same screen, so no navigation announces the change. The focus moves
   * to the new heading, but only if the page has changed: setting `mustConfirm` alone leaves it
   * where it is.
   */
  componentDidUpdate(_props: unknown, before: State) {
    const { isBirthdayKnown } = this.state;
    if (isBirthdayKnown !== before.isBirthdayKnown)
      screenFocus.focusHeading(isBirthdayKnown ? translations.gender_title : translations.birthday_title);
  }

  showGender = () => {
    AnalyticsService.trackSingleEvent('s_gender_30');
    this.setState({ isBirthdayKnown: true });
  };

  submitBirthday = () => {
    // A birthday that was set leads straight to the gender. Otherwise the first press only shows
    // the hint, and `confirmBirthday` leads on.
    if (this.account.isBirthdaySet) this.showGender();
    else this.setState({ mustConfirm: true });
  };

  confirmBirthday = () => {
    // Hands the default back as if it had been chosen on the wheels, so that the account gets it
    // by the same way as any other birthday.
    this.account.setBirthday(this.account.birthday);
    this.showGender();
  };

  showBirthday = () => this.setState({ isBirthdayKnown: false });

  create = async (gender: number) => {
    // Without success the user stays on this page, where `account.problem` is shown. Success is
    // tracked before `open`, which may wait for the notification permission.
    if (!(await this.account.create(gender))) return;
    AnalyticsService.trackSingleEvent('a_signup_success');
    await this.opener.open({ isFromSignUp: true });
  };

  /**
   * Shows the page for the birthday, and after that the one for the gender. The latter also creates the
   * account.
   */
  render() {
    const { account } = this;
    const { pageCount, totalPage } = this.props.route.params;
    if (!this.state.isBirthdayKnown) {
      // Hides the hint and enables "Continue" again once the birthday is set, for example by
      // turning a wheel instead of confirming.
      const mustConfirm = this.state.mustConfirm && !account.isBirthdaySet;
      return (
        <WizardPage
          key="birthday"
          back
          page={pageCount}
          total={totalPage}
          title={translations.birthday_title}
          subtitle={translations.birthday_subtitle}
          action={{ text: translations.continue, onPress: this.submitBirthday, disabled: mustConfirm }}
        >
          <Birthday account={account} />
          {mustConfirm && (
            <Hint
              isAlert
              tone="attention"
              text={fill(translations.birthday_untold, { day: dateText(account.birthday) })}
              action={{ text: translations.birthday_right, onPress: this.confirmBirthday }}
            />
          )}
        </WizardPage>
      );
    }
    const { navigate } = this.props.navigation;
    // `account.retryAt` picks one of these, so its values must match the keys. `here` repeats the
    // request with the gender of the failed attempt, which the `!` expects to be stored in the
    // account.
    const retryActions = {
      here: { text: translations.retry, onPress: () => this.create(account.gender!) },
      firstPage: { text: translations.signup, onPress: () => navigate('SignUpScreen') },
      signIn: { text: translations.signin, onPress: () => navigate('LoginScreen') },
    };
    // Both pages count in the wizard: with `pageCount` 2 and `totalPage` 8, the birthday is page 2
    // and the gender page 3. The back button and `BackHandling` share `showBirthday`, so both
    // return to the birthday.
    return (
      <WizardPage
        key="gender"
        back={this.showBirthday}
        page={pageCount + 1}
        total={totalPage}
        title={translations.gender_title}
        subtitle={translations.gender_subtitle}
      >
        <BackHandling onBack={this.showBirthday} />
        {account.problem && (
          <Hint isAlert tone="attention" text={account.problem} action={retryActions[account.retryAt]} />
        )}
        <Genders account={account} onChoose={this.create} />
        <SpinnerOverlay visible={account.isBusy} />
        <NotificationQuestion opener={this.opener} />
      </WizardPage>
    );
  }
}
export default observer(GenderScreen);

const Birthday = observer(({ account }: { account: NewAccount }) => {
  const isNarrow = useIsNarrow();
  const nameOf = isNarrow ? shortMonthName : monthName;
  const today = dayText();
  const years = birthYears(today);
  // The wheels work with row indexes, not dates. They are derived from `account.birthday` at each
  // render, so the account stays the only place that holds the birthday.
  const wheels = toWheelIndexes(account.birthday, today);
  /** Sets the birthday after one of the wheels was turned. */
  const changeWheels = (changed: Partial<WheelIndexes>) =>
    account.setBirthday(birthdayOfWheels({ ...wheels, ...changed }, today));
  // Rows start at 0: day row 0 shows "1", and month row 0 is named by way of '2000-1-1'. The
  // number of days follows the chosen month. The year wheel doesn't loop, since its list has two
  // ends. `dateParts` decides the order in which the three are shown.
  const wheelOf = {
    day: (
      <Wheel
        key="day"
        loops
        flex={3}
        label={translations.birthday_day}
        count={daysInMonth(account.birthday)}
        textOf={(row) => String(row + 1)}
        value={wheels.day}
        onChange={(day) => changeWheels({ day })}
      />
    ),
    month: (
      <Wheel
        key="month"
        loops
        flex={isNarrow ? 5 : 7}
        label={translations.wheel_month}
        count={12}
        textOf={(row) => nameOf(`2000-${row + 1}-1`)}
        value={wheels.month}
        onChange={(month) => changeWheels({ month })}
      />
    ),
    year: (
      <Wheel
        key="year"
        flex={isNarrow ? 5 : 4}
        label={translations.wheel_year}
        count={years.length}
        textOf={(row) => String(years[row])}
        value={wheels.year}
        onChange={(year) => changeWheels({ year })}
      />
    ),
  };
  return (
    <Card padded>
      <AppText type="section" style={{ textAlign: 'center' }}>
        {fillPlaceholders(pluralForm('i_am', account.age), {
          count: (
            <AppText type="section" color="link">
              {account.age}
            </AppText>
          ),
        })}
      </AppText>
      <Wheels>{dateParts().map((part) => wheelOf[part])}</Wheels>
    </Card>
  );
});

interface GendersProps {
  account: NewAccount;
  onChoose: (gender: number) => void;
}

/**
 * A press on a row is already the answer: `onChoose` is the screen's `create`, so there is no
 * "Continue" button on this page.
 */
const Genders = observer(({ account, onChoose }: GendersProps) => (
  <View role="radiogroup" aria-label={translations.gender_title} style={{ gap: 10 }}>
    {genders.map(({ id, name, emoji }) => (
      <Card key={id} chosen={account.gender === id}>
        <Row
          name={translations[name]}
          emoji={emoji}
          choice={account.gender === id}
          onPress={() => onChoose(id)}
        />
      </Card>
    ))}
  </View>
));
