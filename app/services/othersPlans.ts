import type { CarePlanInfo, CustomField, Id, UserSymptom } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { askForOthers } from './othersRecords';
import { requestHelpers, type Asked } from './requestHelpers';

/** A plan's page as the service shows it to somebody else: with what the owner's phone has in lists of its own. */
export interface SharedPlanInfo extends CarePlanInfo {
  user_symptoms?: UserSymptom[];
  custom_fields?: CustomField[];
  /** A copy for somebody who takes it already differs from one that begins today. */
  has_days?: boolean;
}

/** The plan of a person who has made one their caregiver. */
export const askForDependentPlan = (dependent: Id | string, planId: Id): Promise<Asked> =>
  askForOthers('careplan_trackers', dependent, { stack_id: planId });

/** The plan of somebody who has made it public, such as the care provider who gives it to the person. */
export const askForPublicPlan = (planId: Id, provider = ''): Promise<Asked> =>
  requestHelpers.look(
    provider ? `${planPageKey(planId)}?provider_name=${encodeURIComponent(provider)}` : planPageKey(planId),
  );
