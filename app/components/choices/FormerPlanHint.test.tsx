/*
 * Checks which former plan the hint offers, and when, by running the real store and journal on
 * three plans. The helpers change whom the plan "Heart" belongs to, and the tests preset the
 * stored former plan.
 */
import { act, render, screen } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { writeStored } from '@/store/stored';
import { FormerPlanHint } from './FormerPlanHint';

const [oldest, back, heart] = [1, 2, 3];
/**
 * Null makes "Heart" the user's own plan, a number makes it that of a dependent. Both responses
 * change in one step, so they agree on the plans.
 */
const heartIsFor = (dependent_id: number | null) =>
  act(() =>
    journal.change('server', (tx) => {
      const fluids = [{ id: 9, type_name: 'Tea' }];
      const plans = [
        { id: heart, name: 'Heart', dependent_id, fluids },
        { id: back, name: 'My back', fluids },
        { id: oldest, name: 'Me' },
      ];
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, plans as never);
      tx.set(apiEndpoints.GET_CREATE_LOG_ENDPOINT, { stacks: plans } as never);
    }),
  );
const giveHeartAway = async () => {
  await GlobalStore.replaceGivenPlan(heart);
  await heartIsFor(7);
  expect(GlobalStore.user_default_plan).toBe(oldest);
  // The asynchronous `act` lets the effect finish reading the stored plan before a test looks at
  // the screen.
  await act(async () => void render(<FormerPlanHint>No way back</FormerPlanHint>));
};

// The plans must be in the journal before one of them becomes the default.
beforeEach(async () => {
  await journal.load();
  await heartIsFor(null);
  await GlobalStore.setDefaultPlan(heart);
});

// The second change isn't followed by another render: the hint has to appear because the component
// observes the store.
test('hides the hint while the former plan belongs to somebody else', async () => {
  await writeStored('formerPlan', null);
  await giveHeartAway();
  screen.getByText('No way back');
  await heartIsFor(null);
  screen.getByRole('button', { name: 'Back to Heart' });
});

test('offers the former plan after creating one for somebody else', async () => {
  await writeStored('formerPlan', { id: back, replacedBy: heart, isOwn: true });
  await giveHeartAway();
  screen.getByRole('button', { name: 'Back to My back' });
});

// Besides "Heart", two plans are left, so the text names none of them, but the button still does.
test('does not say that everything is in the former plan if there are others', async () => {
  await writeStored('formerPlan', { id: back, replacedBy: heart });
  render(<FormerPlanHint />);
  await screen.findByText('Your other plans are still there.');
  screen.getByRole('button', { name: 'Back to My back' });
});
