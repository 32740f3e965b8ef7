/*
 * Renders every screen in turn and collects the names of those that show the "screen failed" text.
 * The setup creates a journal service with demo accounts and puts a test phone's methods into the
 * shared HTTP client, before the store starts, so that later requests go to that service. Rows for
 * signed-out users are rendered before the sign-in, all others and the tabs after it, because both
 * groups share one global store.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { ThemeProvider } from '@/components/look/theme';
import { tabsRoute, type Route, type TabName } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import { Navigator } from '@/navigation/Navigator';
import { routes, tabs, type RouteRow } from '@/navigation/routes';
import { fetchScreens } from '@/navigation/screens';
import { startStore } from '@/navigation/startApp';
import { httpClient } from '@/services/httpClient';
import GlobalStore from '@/store/GlobalStore';
import { addDemoAccounts } from './demo';
import { JournalService } from './journalService';
import { Phone } from './testPhone';

jest.mock('@/platform/connectivity', () => ({ connectivity: { current: async () => true } }));
jest.mock('@/platform/secureStorage', () => ({
  secureStorage: { get: async () => null, set: async () => undefined, remove: async () => undefined },
}));

beforeAll(async () => {
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
  });
  await addDemoAccounts(service, new Date());
  // Changes the existing client object instead of replacing it, so modules that have already
  // imported it use the phone's methods too.
  Object.assign(httpClient, new Phone(service).client);
  await startStore();
  await fetchScreens();
});

/** Params of the screens that need some, or show more with them. */
const paramsOf: Record<string, object> = {
  ManageReminder: { isMore: true },
  TrackersReminder: { plan_id: '1000001', type: '12' },
  SubExercises: { group: 'Legs' },
  ExerciseDetails: { id: 502 },
  EditCategory: { category_id: '1' },
  AddEditFactors: { category_id: '100' },
  EditFactor: { category_id: '1', factor_id: '600' },
  FullChart: { chart: 4, from: '2024-05-01', to: '2024-05-07' },
  ComparisonScreen: { chart: 4, second: 24, from: '2024-05-01', to: '2024-05-07' },
  WebWrapper: { link: 'http://localhost/', title: 'A page' },
  LoadData: { isFromSignUp: false },
  SocialEmail: { provider_name: 'Apple', email: '' },
  DrugSupplementsDetails: { kind: 'drug', id: 10_000_001 },
  PharmacyDetail: { id: 1 },
  GenderScreen: { provider_name: 'Signup', email: 'anna@example.com', pageCount: 2, totalPage: 8 },
};

async function hasFailed(name: string): Promise<boolean> {
  window.history.replaceState(null, '', '/');
  // A screen's own params come last and win: TrackersReminder gets plan_id as the text '1000001',
  // not as the number.
  const params = { plan_id: 1000001, plan_name: 'Digestion', ...paramsOf[name] };
  const launch = tabs.some((tab) => tab.name === name)
    ? tabsRoute(name as TabName)
    : ({ name, params } as Route);
  render(
    <ThemeProvider dark={false}>
      <Navigator launch={launch} />
    </ThemeProvider>,
  );
  // Lets effects and promises that are already due finish, so that a failure shortly after the
  // first render is found too.
  await act(async () => undefined);
  const failure = screen.queryByText(translations.screen_failed);
  // Unmounts the screen before the next one is rendered, or its failure text would count against
  // that one as well.
  cleanup();
  return failure !== null;
}

async function failing(rows: RouteRow[]): Promise<string[]> {
  const names: string[] = [];
  // One screen at a time, as all of them share the document and the window's history.
  for (const { name } of rows) if (await hasFailed(name)) names.push(name);
  return names;
}

// Unlike the built app, a development build fails if a component reads its screen's properties while it
// renders.
test('renders every screen in a development build', async () => {
  const isWayIn = ({ shownTo }: RouteRow) => shownTo === 'signedOut';
  expect(await failing(routes.filter(isWayIn))).toEqual([]);
  await GlobalStore.signIn({ email: 'demo@example.com', password: 'demo-demo' });
  await GlobalStore.fetchRecords();
  expect(await failing([...tabs, ...routes.filter((row) => !isWayIn(row))])).toEqual([]);
}, 180_000);
