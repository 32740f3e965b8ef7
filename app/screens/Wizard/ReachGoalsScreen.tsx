import { Component } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { Icon } from '@/components/look/Icon';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { WizardPage } from '@/components/pages/WizardPage';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { newPlanRoute } from '@/domain/account/arrival';
import translations, { fill, textsInFamily, type TextKey } from '@/i18n/translations';
import { AnalyticsService } from '@/services/analytics';
import { wizardProgress } from '@/services/wizardProgress';
import GlobalStore from '@/store/GlobalStore';
import { copyReferredPlan, startOfferedPlan } from '@/store/offeredPlans';
import { replaceAllScreens, type StepProps } from './steps';

/** Shows a new user the benefits of the app. */
export default class ReachGoalsScreen extends Component<StepProps<'ReachGoalsScreen'>, { isBusy: boolean }> {
  state = { isBusy: false };

  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_goal_406');
  }

  goOn = async () => {
    if (this.state.isBusy) return;
    this.setState({ isBusy: true });
    const { navigation } = this.props;
    if (await addReferredPlan().finally(() => this.setState({ isBusy: false }))) {
      if (!(await storeOrRestore(wizardProgress.finish('measurement', GlobalStore.user_id)))) return;
      replaceAllScreens(navigation, newPlanRoute);
      return;
    }
    const { plan_id, plan_name } = this.props.route.params ?? {};
    replaceAllScreens(navigation, { name: 'ChronicCondition', params: { isNew: true, plan_id, plan_name } });
  };

  /**
   * Shows a new user the benefits of the app, after their first plan was created. Goes on by itself after 20
   * seconds.
   */
  render() {
    return (
      <WizardPage
        page={5}
        total={8}
        title={getHeading(this.props.route.params?.plan_type)}
        action={{ text: translations.start_my_journey, onPress: this.goOn }}
        onIdle={this.state.isBusy ? undefined : this.goOn}
        idleMs={20_000}
      >
        <Benefits isWithApp title={translations.with_app} texts={textsInFamily('with_app_')} />
        <Benefits title={translations.without_app} texts={textsInFamily('without_app_')} />
      </WizardPage>
    );
  }
}

/**
 * Adds the plan of the referral link that the user came with. Resolves to false if there is no such
 * plan, or if the user declines or it fails.
 */
async function addReferredPlan(): Promise<boolean> {
  const { referral_careplan_id: planId, provider_name: provider } = GlobalStore;
  if (!planId) return false;
  if (!provider) return startOfferedPlan(planId, true);
  const outcome = await copyReferredPlan({ planId, provider, withSpinner: true });
  return ['copied', 'held'].includes(outcome);
}

/** Returns the screen's title for the reason that the user has chosen, with their name if it is known. */
function getHeading(goal: TextKey = 'reason_medication'): string {
  const text = translations[`on_track_${goal}` as TextKey] ?? translations.on_track_reason_medication;
  const name = GlobalStore.social_user_name;
  return name ? fill(translations.on_track_named, { name, text }) : text;
}

/** A card with what is better with the app, or with what is harder without it. */
function Benefits({ isWithApp, title, texts }: { isWithApp?: boolean; title: string; texts: string[] }) {
  const styles = useStyles();
  return (
    <Card padded chosen={isWithApp}>
      <HeaderText color={isWithApp ? 'link' : 'label'}>{title}</HeaderText>
      <View style={styles.list}>
        {texts.map((text) => (
          <View key={text} style={styles.line}>
            <Icon
              name={isWithApp ? 'done' : 'minus'}
              size={20}
              color={isWithApp ? 'doneText' : 'placeholder'}
            />
            <AppText color={isWithApp ? 'text' : 'label'} style={styles.words}>
              {text}
            </AppText>
          </View>
        ))}
      </View>
    </Card>
  );
}

const useStyles = themedStyles(({ space }) => ({
  list: { gap: space.s },
  line: { flexDirection: 'row', gap: space.s },
  words: { flex: 1, minWidth: 0 },
}));
