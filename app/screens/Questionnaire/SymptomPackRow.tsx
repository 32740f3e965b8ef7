/*
 * Offers a row that opens a sheet, in which the user picks a plan and adds the symptom pack to it.
 * The plan is worked out anew at each render from the user's choice, the default plan and the list
 * of plans. Adding creates items just for what is missing and reports the outcome in a toast.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { showToast } from '@/components/sheets/Toast';
import { AppText } from '@/components/look/texts';
import { useTheme } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import { createPackItems, packSymptomNames } from '@/domain/plans/symptomPack';
import { dayText } from '@/domain/basics/dates';
import { planName, findPlanOrFirst } from '@/domain/plans/planList';
import { findPlanPurpose } from '@/domain/plans/planPurposes';
import { sameId } from '@/domain/basics/same';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { planItems } from '@/services/planItems';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';

/** Adds a set of symptoms to a plan. It stands in the list of questionnaires, but isn't one. */
export const SymptomPackRow = observer(({ isInitiallyOpen }: { isInitiallyOpen: boolean }) => {
  const { space } = useTheme();
  // The prop counts only for the first render. Later changes to it neither open nor close the
  // sheet.
  const [isOpen, setOpen] = useState(isInitiallyOpen);
  // Stays undefined until the user taps a plan, so a change of the default plan still shows up
  // here until then.
  const [chosen, setChosen] = useState<number>();
  const plans = GlobalStore.responses.planlist;
  // Undefined if there are no plans, which disables both the row and the add button. That is why
  // addPack() can rely on a plan.
  const plan = findPlanOrFirst(plans, chosen ?? GlobalStore.user_default_plan);
  /** Adds those symptoms of the set that the plan doesn't have yet, and closes the sheet. */
  const addPack = async () => {
    setOpen(false);
    const items = createPackItems(records, plan!.key, dayText());
    // With nothing to add, the user gets a notice instead, and the plan isn't touched.
    if (items.length === 0) return showToast(translations.assessment_pack_known, { kind: 'info' });
    // The toast waits for this, so it doesn't report success if adding fails.
    await planItems.add('symptom', items);
    showToast(translations.assessment_pack_added);
  };
  // Tapping a plan only stores its key. The marked row and the target of addPack() both come from
  // the same plan found above, so they can't differ.
  return (
    <>
      <Row
        whole
        emoji="😖"
        tracker="symptoms"
        name={translations.assessment_pack}
        state={translations.assessment_pack_about}
        disabled={!plan}
        onPress={() => setOpen(true)}
      />
      <Sheet
        flush
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={translations.assessment_pack}
        action={<Button text={translations.add} disabled={!plan} onPress={addPack} />}
      >
        <AppText type="body" style={{ paddingHorizontal: space.l, paddingBottom: space.m }}>
          {`${translations.assessment_pack_text} ${joinWithCommas(packSymptomNames.map(displayName))}`}
        </AppText>
        <View role="radiogroup" aria-label={translations.SELECTCAREPLAN}>
          {plans.map((listedPlan) => (
            <Row
              key={listedPlan.key}
              name={planName(listedPlan)}
              emoji={findPlanPurpose(listedPlan.purpose_id)?.emoji}
              icon="plan"
              choice={sameId(listedPlan.key, plan?.key)}
              onPress={() => setChosen(Number(listedPlan.key))}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
});
