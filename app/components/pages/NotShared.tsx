import { observer } from 'mobx-react';
import { dependentName, findDependent } from '@/domain/records/careTeam';
import translations, { fill } from '@/i18n/translations';
import type { RequestResult } from '@/services/requestHelpers';
import GlobalStore from '@/store/GlobalStore';
import { EmptyState } from '../lists/EmptyState';

interface NotSharedProps {
  /** The user id of the person who owns the data. */
  userId: unknown;
  /** The result of the request for the data. */
  outcome: RequestResult['outcome'];
  onRetry: () => void;
}

/** Shown if another person's data can't be displayed. Tells why, and offers to try again. */
export const NotShared = observer(({ userId, outcome, onRetry }: NotSharedProps) => {
  const person = findDependent({ dependents: GlobalStore.dependents }, userId);
  const retry = { btnText: translations.retry, btnPress: onRetry };
  if (outcome === 'refused') {
    if (!person) return <EmptyState icon="lock" title={translations.dependent_gone} {...retry} />;
    const name = dependentName(person);
    return (
      <EmptyState
        icon="lock"
        title={fill(translations.not_shared_with_you, { name })}
        subTitle={fill(translations.not_shared_hint, { name })}
        {...retry}
      />
    );
  }
  const isOffline = outcome === 'offline';
  return (
    <EmptyState
      icon={isOffline ? 'offline' : 'warning'}
      title={isOffline ? translations.no_internet_lable : translations.there_is_something_wrong}
      subTitle={isOffline ? translations.others_need_connection : undefined}
      {...retry}
    />
  );
});
