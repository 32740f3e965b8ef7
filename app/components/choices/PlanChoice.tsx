import { useState } from 'react';
import translations from '@/i18n/translations';
import { Icon } from '../look/Icon';
import { PlanPicker, type PickedPlan } from './PlanPicker';
import { Press } from '../buttons/Press';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

interface PlanChoiceProps<Plan extends PickedPlan> {
  /** The plan's name as the line shows it. */
  name: string;
  /** With a single one the line is a text only. */
  plans: readonly Plan[];
  chosen: PickedPlan;
  onChoose: (plan: Plan) => void;
  /** On the tinted ground of what is somebody else's, it says whose, and the usual grey is too pale. */
  isOthers?: boolean;
}

/** The plan that a screen is about, as a line below its title, which opens the choice among several. */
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
  // One line high to the eye, and as high as a finger needs.
  line: {
    minHeight: size.touch,
    // A child's name may be short.
    minWidth: size.touch,
    marginVertical: (type.note.lineHeight! - size.touch) / 2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    flexShrink: 1,
    alignSelf: 'flex-start',
    // A long name is cut.
    maxWidth: '100%',
  },
  name: { flexShrink: 1 },
}));
