/*
 * Checks that unsaved input survives the end of the app. Each test edits a draft, lets
 * leaveAndStart send the app to the background and close the window, and builds a new draft from
 * the parameters that come back. Drafts and journal are the real ones; only the navigation is
 * mocked, since no navigator is rendered.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AppState } from 'react-native';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import { NewItems } from '@/components/planItem/NewItems';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { apiEndpoints } from '@/config/apiEndpoints';
import { journal } from '@/services/data';
import { takeUnsavedPage } from '@/services/unsavedPage';
import { AppointmentDraft } from '@/screens/Appointments/AppointmentDraft';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
  usePreventRemove: () => undefined,
}));

/**
 * Leaves the app while this is edited, and closes its window. Returns the parameters with which the page opens again.
 */
async function leaveAndStart<Params extends object>(
  edited: ComponentProps<typeof UnsavedChanges>['of'],
  params: Params,
  name = 'AddSupplement',
) {
  const { unmount } = render(
    <NavigationRouteContext value={{ key: '', name, params }}>
      <UnsavedChanges of={edited} />
    </NavigationRouteContext>,
  );
  // Lets the effects finish, so that the listener for the app's state is registered before it is
  // called below.
  await act(async () => undefined);
  AppState.currentState = 'background';
  // Calls the handler registered last, at index 1 of the call's arguments. This needs
  // UnsavedChanges to be the latest to subscribe.
  jest.mocked(AppState.addEventListener).mock.lastCall![1]('background');
  // Comes after the change to the background, so the input has to survive the closing of the
  // window as well.
  unmount();
  await journal.store({});
  const page = await takeUnsavedPage();
  // Compares only the parameters that the page had before; the returned ones may contain more,
  // such as the unsaved input.
  expect(page).toMatchObject({ route: name, params });
  return page!.params as Params;
}

test('keeps a changed dose and new medications if the phone ends the app or closes its window', async () => {
  await journal.load();
  // The journal holds a dose of 2.5, so a restored 5 can only come from the unsaved change.
  const medication = { id: 5, stack_id: 3, ele_name: 'Bisoprolol', dose_q1: 2.5, dose_u1: 1 };
  const reminders = { supp_reminders: [{ ...medication, tracker_frequency: [] }], plan_reminders: [] };
  await journal.change('server', (tx) => tx.set(apiEndpoints.GET_ALL_REMINDERS_ENDPOINT, reminders as any));
  const params = { plan_id: 3, tracker_id: 5 };
  const draft = new ItemDraft('medication', params);
  draft.change({ dose_q1: 5, dose_u1: 1 });
  const restored = new ItemDraft('medication', await leaveAndStart(draft, params));
  // The restored draft must still count as changed, or the user couldn't save it.
  expect([restored.item.dose_q1, restored.canSave]).toEqual([5, true]);

  const newParams = { plan_id: 3 };
  const items = new NewItems('medication', newParams);
  for (const ele_name of ['Ramipril', 'Zinc']) items.chooseName({ ele_name });
  // The names come back with the newest first: Zinc was chosen after Ramipril.
  expect(new NewItems('medication', await leaveAndStart(items, newParams)).names).toEqual([
    'Zinc',
    'Ramipril',
  ]);
});

test('keeps a new appointment if an iPhone ends the app for access to the calendar', async () => {
  await journal.load();
  const draft = new AppointmentDraft();
  draft.change({ title: 'Dr. Berger' });
  // The page had no parameters of its own, so the title must come from what was kept on leaving.
  const restored = new AppointmentDraft(await leaveAndStart(draft, {}, 'AddAppointment'));
  expect([restored.record.title, restored.canSave]).toEqual(['Dr. Berger', true]);
});
