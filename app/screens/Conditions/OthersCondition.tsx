/*
 * Shows one health condition of another person, found by its id among the records that
 * `OthersRecords` holds for the owner. The same records object goes to `SharedPage` and supplies
 * the row, so both work from one source. As this is an observer, the page renders again when
 * observable rows change. A condition that isn't among the rows gives an empty state in place of
 * the cards, and the page then has no subtitle.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { EmptyState } from '@/components/lists/EmptyState';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import { SharedPage } from '@/components/pages/SharedPage';
import { OthersRecords } from '@/components/records/OthersRecords';
import { dayIn } from '@/domain/basics/dates';
import { sameId } from '@/domain/basics/same';
import { displayName } from '@/domain/catalogues/displayName';
import type { Condition } from '@/domain/records/healthRecords/condition';
import type { Id } from '@/domain/records/records';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { ConditionDescription } from './ConditionFields';

interface OthersConditionProps {
  id: Id | string;
  owner: Id | string;
}

/** A condition of somebody whom the user looks after, read-only. */
export const OthersCondition = observer(({ id, owner }: OthersConditionProps) => {
  // The initializer runs on the first render only, so the records object survives later renders. A
  // mounted page therefore keeps its first owner; showing another one takes a new mount.
  const [others] = useState(() => new OthersRecords('condition', owner));
  // Both ids may be of different types, as the prop allows a string, so they are compared with
  // `sameId`.
  const condition = others.rows.find(({ users_med_conditions_id }) => sameId(users_med_conditions_id, id));
  return (
    <SharedPage
      scroll
      of={others}
      userId={owner}
      title={translations.others_conditions}
      subtitle={condition && displayName(condition.name)}
    >
      {condition ? (
        <ConditionCards condition={condition} />
      ) : (
        <EmptyState icon="pulse" title={translations.record_gone} />
      )}
    </SharedPage>
  );
});

/** The day, plan, notes and description of somebody else's condition. */
const ConditionCards = ({ condition }: { condition: Condition }) => {
  const since = dayIn(condition.med_time);
  // Dropping empty parts before joining avoids a stray separator: with a plan but no day, the text
  // is just the plan's name.
  const state = [since && dateText(since), condition.stack_name].filter(Boolean).join(' · ');
  return (
    <>
      <Card>
        <Row emoji="🩺" whole name={displayName(condition.name)} state={state} />
      </Card>
      {condition.info && (
        <>
          <Section title={translations.notes} />
          <Card padded>
            <AppText type="body">{condition.info}</AppText>
          </Card>
        </>
      )}
      <ConditionDescription condition={condition} />
    </>
  );
};
