/*
 * Renders a heading and, below it, a card with one row per condition that the editor holds for the
 * plan. Adding and opening depend on whether their screens exist, so the section can end up with
 * both, with one of them, or as a plain list.
 */
import { observer } from 'mobx-react';
import { Card } from '@/components/look/Card';
import { hasScreen } from '@/components/pages/hasScreen';
import type { Navigation } from '@/components/pages/navigation';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { displayName } from '@/domain/catalogues/displayName';
import translations from '@/i18n/translations';
import type { PlanEditor } from './PlanEditor';

interface ConditionsSectionProps {
  editor: PlanEditor;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Lists the conditions of a plan. Each opens its own page. */
export const ConditionsSection = observer(({ editor, navigation }: ConditionsSectionProps) => {
  const { planId, conditions } = editor;
  const canAdd = hasScreen('AddConditionSettingsScreen');
  // Without the details screen the conditions are still listed, but their rows get no press
  // handler.
  const canOpen = hasScreen('ConditionDetails');
  // This avoids a heading with nothing below it and no button. If conditions can be added, an
  // empty section still shows its heading, as that carries the button.
  if (conditions.length === 0 && !canAdd) return null;
  const add = () => navigation.navigate('AddConditionSettingsScreen', { plan_id: planId });
  return (
    <>
      <Section
        title={translations.conditions}
        action={
          canAdd ? { text: translations.add, label: translations.add_condition, onPress: add } : undefined
        }
      />
      {conditions.length > 0 && (
        <Card>
          {conditions.map((condition) => (
            <Row
              key={condition.users_med_conditions_id}
              emoji="🩺"
              name={displayName(condition.name)}
              onPress={
                canOpen
                  ? () => navigation.navigate('ConditionDetails', { id: condition.users_med_conditions_id })
                  : undefined
              }
            />
          ))}
        </Card>
      )}
    </>
  );
});
