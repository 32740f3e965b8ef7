/*
 * Checks what happens to the user's default plan around the sheet: it stays when a plan is started
 * for somebody else, and it comes back when the user returns to the former one. Both tests use the
 * real OfferDetails, journal and GlobalStore, and fill the plan list before turning to a plan.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import { requestHelpers } from '@/services/requestHelpers';
import GlobalStore from '@/store/GlobalStore';
import { writeStored } from '@/store/stored';
import { OfferDetails } from './OfferDetails';
import { OfferSheet } from './OfferSheet';

test('keeps the parent’s default plan when a plan is started for a child', async () => {
  const [own, started] = [1, 1_000_002];
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [{ id: own, name: 'My back' }] as any),
  );
  await GlobalStore.turnToPlan(own);
  jest.spyOn(requestHelpers, 'ask').mockImplementation(async (path) => {
    if (path !== apiEndpoints.PURCHASE_STORE_ITEM) return { outcome: 'answered', data: [] };
    // Adds the copy to the list before the request is answered, so that lookups by its id succeed
    // as soon as start() continues.
    await journal.change('server', (tx) =>
      tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
        { id: own, name: 'My back' },
        { id: started, name: 'Fever', parent_stack_id: 7 },
      ] as any),
    );
    return { outcome: 'answered', data: { id: started } };
  });
  const details = new OfferDetails({ navigation: { navigate: jest.fn() } as any, isStore: false });
  // With a purchase_id of 0, the button starts the plan at once instead of asking about another
  // copy.
  details.show({ id: 3, stack_id: 7, name: 'Fever', purchase_id: 0 } as any);
  render(<OfferSheet details={details} />);
  fireEvent.click(await screen.findByRole('button', { name: /^Who is it for\?/ }));
  fireEvent.click(await screen.findByRole('radio', { name: 'Someone else' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Start this plan' }));
  await screen.findByText(/^You’ll find “Fever” among your care plans/);
  expect([GlobalStore.user_default_plan, GlobalStore.isOwnPlan(started)]).toEqual([own, false]);
  // Clears the timer of five seconds that would otherwise still be pending after the test.
  details.close();
});

test('does not open the new plan after the user has gone back to the former one', async () => {
  const [before, started] = [1, 2];
  await journal.load();
  await journal.change('server', (tx) =>
    tx.set(apiEndpoints.GET_PLAN_LIST_STACK, [
      { id: before, name: 'My back' },
      { id: started, name: 'Lighter days' },
    ] as any),
  );
  await writeStored('formerPlan', { id: before, replacedBy: started });
  await GlobalStore.turnToPlan(started);
  const navigate = jest.fn();
  const details = new OfferDetails({ navigation: { navigate } as any, isStore: true });
  details.show({ id: 3, name: 'Lighter days' } as any);
  // Sets the id by hand, so no request or timer is involved. It must follow show(), which resets
  // the id to null.
  await act(async () => void (details.planId = started));
  render(<OfferSheet details={details} />);

  fireEvent.click(await screen.findByRole('button', { name: 'Back to My back' }));
  await waitFor(() => expect(GlobalStore.user_default_plan).toBe(before));
  expect(details.isOpen).toBe(false);
  // Does what the timer would do. The id is still set, so only the closed sheet keeps it from
  // navigating.
  details.openStartedPlan();
  expect(navigate).not.toHaveBeenCalled();
});
