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
  birthdayOf,
  birthYears,
  daysInMonth,
  wheelsOf,
  type BirthdayWheels,
} from '@/domain/account/birthday';
import { dayText } from '@/domain/basics/dates';
import { datePartsInOrder, dateText, monthName, shortMonthName } from '@/i18n/dates';
import { pluralForm } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import { OnBack } from '@/screens/Wizard/OnBack';
import { Entrance } from './Entrance';
import { NewAccount } from './NewAccount';
import { NotificationQuestion } from './NotificationQuestion';

const genders = [
  { id: 2, name: 'female', emoji: '👩' },
  { id: 1, name: 'male', emoji: '👨' },
  { id: 3, name: 'gender_other', emoji: '🧑' },
] as const;

interface State {
  isBirthdayKnown: boolean;
  /** The person wants to go on from a birthday that the wheels have shown by themselves. */
  isInDoubt: boolean;
}

/** The last two pages of a sign-up: birthday and gender. They wait for the person, however long that takes. */
class GenderScreen extends Component<ScreenProps<'GenderScreen'>, State> {
  state = { isBirthdayKnown: false, isInDoubt: false };
  account = new NewAccount(this.props.route.params);
  entrance = new Entrance(this.props.navigation);

  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_age_20');
  }

  showGender = () => {
    AnalyticsService.trackSingleEvent('s_gender_30');
    this.setState({ isBirthdayKnown: true });
  };

  goOnFromBirthday = () => {
    if (this.account.isBirthdayTold) this.showGender();
    else this.setState({ isInDoubt: true });
  };

  confirmBirthday = () => {
    this.account.setBirthday(this.account.birthday);
    this.showGender();
  };

  showBirthday = () => this.setState({ isBirthdayKnown: false });

  create = async (gender: number) => {
    if (!(await this.account.create(gender))) return;
    AnalyticsService.trackSingleEvent('a_signup_success');
    await this.entrance.open({ isFromSignUp: true });
  };

  render() {
    const { account } = this;
    const { pageCount, totalPage } = this.props.route.params;
    if (!this.state.isBirthdayKnown) {
      const isInDoubt = this.state.isInDoubt && !account.isBirthdayTold;
      return (
        <WizardPage
          key="birthday"
          back
          page={pageCount}
          total={totalPage}
          title={translations.birthday_title}
          subtitle={translations.birthday_subtitle}
          action={{ text: translations.continue, onPress: this.goOnFromBirthday, disabled: isInDoubt }}
        >
          <Birthday account={account} />
          <View aria-live="polite">
            {isInDoubt && (
              <Hint
                tone="attention"
                text={fill(translations.birthday_untold, { day: dateText(account.birthday) })}
                action={{ text: translations.birthday_right, onPress: this.confirmBirthday }}
              />
            )}
          </View>
        </WizardPage>
      );
    }
    const { navigate } = this.props.navigation;
    const waysOn = {
      here: { text: translations.retry, onPress: () => this.create(account.gender!) },
      firstPage: { text: translations.signup, onPress: () => navigate('SignUpScreen') },
      signIn: { text: translations.signin, onPress: () => navigate('LoginScreen') },
    };
    return (
      <WizardPage
        key="gender"
        back={this.showBirthday}
        page={pageCount + 1}
        total={totalPage}
        title={translations.gender_title}
        subtitle={translations.gender_subtitle}
      >
        <OnBack onBack={this.showBirthday} />
        {account.problem && <Hint tone="attention" text={account.problem} action={waysOn[account.wayOn]} />}
        <Genders account={account} onChoose={this.create} />
        <SpinnerOverlay visible={account.isBusy} />
        <NotificationQuestion entrance={this.entrance} />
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
  const wheels = wheelsOf(account.birthday, today);
  const turn = (turned: Partial<BirthdayWheels>) =>
    account.setBirthday(birthdayOf({ ...wheels, ...turned }, today));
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
        onChange={(day) => turn({ day })}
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
        onChange={(month) => turn({ month })}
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
        onChange={(year) => turn({ year })}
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
      <Wheels>{datePartsInOrder().map((part) => wheelOf[part])}</Wheels>
    </Card>
  );
});

interface GendersProps {
  account: NewAccount;
  onChoose: (gender: number) => void;
}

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
