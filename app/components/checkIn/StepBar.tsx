import { observer } from 'mobx-react';
import { Button, IconButton } from '../buttons/Button';
import { useTheme } from '../look/theme';
import translations, { fill } from '@/i18n/translations';
import { Flanked } from '../look/Flanked';
import type { StepActions } from './stepNavigation';
import type { TrackerStep } from './TrackerStep';

/**
 * The buttons at the bottom of a step: save, and the previous and next step. The first and last step lead to
 * the check-in.
 */
export const StepBar = observer(function StepBar({
  step,
  actions,
}: {
  step: TrackerStep<any>;
  actions: StepActions;
}) {
  const { space } = useTheme();
  const text = step.checkIn.isEdit ? translations.update_checkin : translations.post_checkin_bnt;
  const post = (
    <Button
      text={text}
      disabled={!step.canPost}
      busy={step.checkIn.isSaving}
      onPress={actions.post}
      // On phones, `flex` would leave a button that stands alone without height.
      style={!step.isStandalone && { flex: 1 }}
    />
  );
  if (step.isStandalone) return post;
  /** Renders an arrow to the neighbouring step, or a list icon to the check-in if there is none. */
  const renderLeaveButton = (direction: 1 | -1) => {
    const neighbour = actions.findNeighbour(direction);
    const name = translations[neighbour?.title ?? 'checkin'];
    return (
      <IconButton
        on="tint"
        icon={!neighbour ? 'list' : direction === 1 ? 'next' : 'back'}
        label={fill(translations.checkin_go_to, { name })}
        onPress={() => actions.goToNeighbour(direction)}
      />
    );
  };
  return (
    <Flanked left={renderLeaveButton(-1)} right={renderLeaveButton(1)} gap={space.m}>
      {post}
    </Flanked>
  );
});
