import type { CarePlanInfo, CustomField, Id, UserSymptom } from '@/domain/records/records';
import { planPageKey } from '@/domain/records/storedRecords';
import { fetchSharedData } from './othersRecords';
import { requestHelpers, type RequestResult } from './requestHelpers';

/**
 * A plan's page for another user. It includes symptoms and measurements, which the owner's phone has in
 * separate records.
 */
export interface SharedPlanInfo extends CarePlanInfo {
  user_symptoms?: UserSymptom[];
  custom_fields?: CustomField[];
  /**
   * True if the plan has fixed days, so that the user has to choose whether a copy keeps them or begins
   * today.
   */
  has_days?: boolean;
}

/** Fetches a plan of somebody whose caregiver the user is. */
export const fetchDependentPlan = (ownerId: Id | string, planId: Id): Promise<RequestResult> =>
  fetchSharedData('careplan_trackers', ownerId, { stack_id: planId });

/** Fetches a public plan, such as one that a care provider offers. */
export const fetchPublicPlan = (planId: Id, provider = ''): Promise<RequestResult> =>
  requestHelpers.look(
    provider ? `${planPageKey(planId)}?provider_name=${encodeURIComponent(provider)}` : planPageKey(planId),
  );
