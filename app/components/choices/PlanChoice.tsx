import { useState } from 'react';
import translations from '@/i18n/translations';
import { Icon } from '../look/Icon';
import { PlanPicker, type PickedPlan } from './PlanPicker';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface PlanChoiceProps<Plan extends PickedPlan> {
  /** The name as it is displayed. */
  name: string;
  /** With a single plan, the line is plain text. */
  plans: readonly Plan[];
  chosen: PickedPlan;
  onChoose: (plan: Plan) => void;
  /** For the tinted header of another person's data: uses a darker text colour. */
  isOthers?: boolean;
}

/** The name of the screen's care plan, below its title. It opens a list if there are several plans. */
export function PlanChoice<Plan extends PickedPlan>({
  name,
  plans,
  chosen,
  onChoose,
  isOthers = false,
}: PlanChoiceProps<Plan>) {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const color = isOthers ? 'text' : 'label';
  const text = (
    <AppText type={isOthers ? 'strongNote' : 'note'} color={color} numberOfLines={1} style={styles.name}>
      {name}
    </AppText>
  );
  if (plans.length < 2) return text;
  return (
    <>
      <Press
        aria-label={`${name}. ${translations.SELECTCAREPLAN}`}
        onPress={() => setOpen(true)}
        style={styles.line}
      >
        {text}
        <Icon name="down" size={14} color={color} />
      </Press>
      <PlanPicker
        visible={isOpen}
        close={() => setOpen(false)}
        data={plans}
        selectedPlan={chosen}
        onValueChange={(plan) => {
          setOpen(false);
          onChoose(plan);
        }}
      />
    </>
  );
}

const useStyles = themedStyles(({ size, type }) => ({
  // Looks like one line of text, but has a full touch target.
  line: {
    minHeight: size.touch,
    // Wide enough for a finger, even with a short name.
    minWidth: size.touch,
    marginVertical: (type.note.lineHeight! - size.touch) / 2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    flexShrink: 1,
    alignSelf: 'flex-start',
    // Long names are cut off.
    maxWidth: '100%',
  },
  name: { flexShrink: 1 },
}));
