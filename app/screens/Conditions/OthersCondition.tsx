import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { EmptyState } from '@/components/lists/EmptyState';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { SkeletonRows } from '@/components/look/Skeleton';
import { AppText } from '@/components/look/texts';
import { NotShared } from '@/components/pages/NotShared';
import { PersonHeader } from '@/components/pages/PersonHeader';
import { Screen } from '@/components/pages/Screen';
import { OthersRecords } from '@/components/records/OthersRecords';
import { dayIn } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { displayName } from '@/domain/catalogues/displayName';
import type { Id } from '@/domain/records/records';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { AboutCondition } from './ConditionFields';

interface OthersConditionProps {
  id: Id | string;
  owner: Id | string;
}

/** A condition of somebody whom the person looks after, to read. */
export const OthersCondition = observer(({ id, owner }: OthersConditionProps) => {
  const [others] = useState(() => new OthersRecords('condition', owner));
  const { isConnected } = GlobalStore;
  useEffect(() => void others.load(), [others, isConnected]);
  const condition = others.rows.find(({ users_med_conditions_id }) => sameId(users_med_conditions_id, id));
  const since = dayIn(condition?.med_time);
  const header = (
    <PersonHeader
      userId={owner}
      title={translations.others_conditions}
      subtitle={condition && displayName(condition.name)}
    />
  );
  if (!condition) {
    return (
      <Screen header={header}>
        {others.outcome === null && <SkeletonRows count={1} />}
        {others.outcome === 'answered' && <EmptyState icon="pulse" title={translations.record_gone} />}
        {others.outcome && others.outcome !== 'answered' && (
          <NotShared userId={owner} outcome={others.outcome} onRetry={() => void others.load()} />
        )}
      </Screen>
    );
  }
  return (
    <Screen header={header}>
      <Card>
        <Row emoji="🩺" whole name={displayName(condition.name)} state={since && dateText(since)} />
      </Card>
      {condition.info && (
        <>
          <Section title={translations.notes} />
          <Card padded>
            <AppText type="body">{condition.info}</AppText>
          </Card>
        </>
      )}
      <AboutCondition condition={condition} />
    </Screen>
  );
});
