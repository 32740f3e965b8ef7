// Anna invites Ben as her caregiver. Both use a phone that is sometimes offline.
import { apiEndpoints } from '@/config/apiEndpoints';
import type { Id } from '@/domain/records/records';
import { careTeamPaths } from '@/domain/writeRules/careTeamWrites';
import { JournalService } from './journalService';
import { Phone } from './testPhone';

async function signInBoth() {
  const service = new JournalService({
    now: () => new Date(),
    hashPassword: (text) => text,
    checkPassword: (text, hash) => text === hash,
  });
  const signIn = async (name: string) => {
    const email = `${name}@example.com`;
    await service.addAccount({ email, password: name, name, isEmailProven: true });
    const phone = await new Phone(service).start();
    await phone.signIn(email, name);
    return phone;
  };
  const [anna, ben] = [await signIn('anna'), await signIn('ben')];
  const invite = { username: 'ben', allow_view: 1, allow_adherence: 1 };
  const { id } = (await anna.client.post(apiEndpoints.CREATE_CAREGIVER_ENDPOINT, invite)).data;
  for (const phone of [anna, ben]) await phone.sync.refresh();
  return { service, anna, ben, id: id as Id };
}

const acceptedStates = (phone: Phone) => {
  const { caregivers, dependents } = phone.journal.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT)!;
  return [caregivers, dependents].map((list) => list.map(({ accepted }) => Number(accepted)));
};

const sendDecision = (phone: Phone, path: string, id: Id) => {
  const data = path === careTeamPaths.remove ? { caregiver_id: id } : { request_id: id };
  return phone.journal.change('local', (tx) => tx.write({ path, data }));
};

const readLogs = (ben: Phone, anna: Id) =>
  ben.client.post('api/caregivers/get_dependent_log_data', { dependent: anna, from_date: '2024-01-01' });

test.each<[string, 'anna' | 'ben', keyof typeof careTeamPaths, number[]]>([
  ['Ben accepts', 'ben', 'accept', [2]],
  ['Ben declines', 'ben', 'decline', [1]],
  ['Ben takes the request off his list', 'ben', 'remove', []],
  ['Anna removes Ben', 'anna', 'remove', []],
])(
  'shows it at once, keeps it over a restart and sends it once, when offline: %s',
  async (_, who, what, expectedStatus) => {
    const { anna, ben, id } = await signInBoth();
    const phone = { anna, ben }[who];
    phone.isConnected = false;
    await sendDecision(phone, careTeamPaths[what], id);
    const side = who === 'anna' ? 0 : 1;
    expect(acceptedStates(phone)[side]).toEqual(expectedStatus);
    await phone.start();
    expect(acceptedStates(phone)[side]).toEqual(expectedStatus);

    phone.isConnected = true;
    phone.networkFaults = ['answer lost'];
    await phone.sync.sendAndRefresh();
    expect(acceptedStates(phone)[side]).toEqual(expectedStatus);
    await phone.sync.sendAndRefresh();
    expect(phone.journal.queue.length).toBe(0);
    for (const phone of [anna, ben]) await phone.sync.refresh();
    expect([acceptedStates(anna), acceptedStates(ben)]).toEqual([
      [expectedStatus, []],
      [[], expectedStatus],
    ]);
  },
);

test('ends access when a caregiver declines, and lets them return only while they are invited', async () => {
  const { service, anna, ben, id } = await signInBoth();
  const { userId } = service.findAccount('anna@example.com')!;
  for (const [path, mayRead] of [
    [careTeamPaths.accept, true],
    [careTeamPaths.decline, false],
    [careTeamPaths.accept, true],
  ] as const) {
    await sendDecision(ben, path, id);
    await ben.sync.sendAndRefresh();
    const read = readLogs(ben, userId).then(
      () => true,
      () => false,
    );
    expect(await read).toBe(mayRead);
  }

  // Ben accepts again while he is offline, but Anna has removed him.
  await sendDecision(ben, careTeamPaths.decline, id);
  await ben.sync.sendAndRefresh();
  await sendDecision(anna, careTeamPaths.remove, id);
  await anna.sync.sendAndRefresh();
  await sendDecision(ben, careTeamPaths.accept, id);
  expect(acceptedStates(ben)).toEqual([[], [2]]);
  await ben.sync.sendAndRefresh();
  expect([acceptedStates(ben), ben.journal.queue.length]).toEqual([[[], []], 0]);
});

test('sends the removal of a caregiver before logs that were made later', async () => {
  const { anna, id } = await signInBoth();
  anna.isConnected = false;
  await anna.writeNote(1000001, '2024-05-20 08:00:00', 'for nobody else');
  await sendDecision(anna, careTeamPaths.remove, id);
  anna.isConnected = true;
  const sent: string[] = [];
  anna.whileWaiting = async (path) => sent.push(path);
  await anna.sync.send();
  expect(sent).toEqual([careTeamPaths.remove, apiEndpoints.CREATE_LOG_ENDPOINT]);
});

test('ends access that was revoked offline before anything else is sent, and changes nothing else', async () => {
  const { service, anna, ben, id } = await signInBoth();
  const { userId } = service.findAccount('anna@example.com')!;
  await sendDecision(ben, careTeamPaths.accept, id);
  await ben.sync.sendAndRefresh();
  await anna.sync.refresh();

  anna.isConnected = false;
  const data = { caregiver_id: id, allow_adherence: 0 };
  await anna.journal.change('local', (tx) => tx.write({ path: careTeamPaths.save, data }));
  await anna.start();
  const switches = { accepted: 2, allow_view: 1, allow_adherence: 0 };
  const known = () => anna.journal.get(apiEndpoints.GET_CAREGIVERS_ENDPOINT)!.caregivers;
  expect(known()).toMatchObject([switches]);
  await expect(readLogs(ben, userId)).resolves.toBeDefined();

  anna.isConnected = true;
  await anna.sync.sendAndRefresh();
  expect(known()).toMatchObject([switches]);
  await expect(readLogs(ben, userId)).rejects.toThrow();
});
