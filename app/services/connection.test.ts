import { Connection } from './connection';

/** Returns a connection with a mock service that can be switched off. */
function phone() {
  const service = { answers: true, asked: 0 };
  const connection = new Connection(async () => {
    service.asked++;
    await null;
    connection.reportResult(service.answers);
    return service.answers;
  });
  const told: boolean[] = [];
  connection.onChange = (isConnected) => told.push(isConnected);
  connection.setNetworkState(true);
  return { connection, service, told };
}

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('counts a Wi-Fi without internet as offline until a request succeeds', async () => {
  const { connection, service, told } = phone();
  service.answers = false;
  connection.reportResult(false);
  await pass(0);
  expect(told).toEqual([true, false]);

  await pass(3600);
  expect(service.asked).toBeLessThan(20);
  service.answers = true;
  connection.checkNow();
  await pass(3600);
  expect(told).toEqual([true, false, true]);
  expect(service.asked).toBeLessThan(20);
});

test('stays online when a single request fails but the service can be reached', async () => {
  const { connection, told } = phone();
  connection.reportResult(false);
  await pass(60);
  expect(told).toEqual([true]);
});

test('counts a new network as online, and sends no checks without a network', async () => {
  const { connection, service, told } = phone();
  service.answers = false;
  connection.reportResult(false);
  await pass(0);
  connection.setNetworkState(false);
  const { asked } = service;
  await pass(3600);
  expect(service.asked).toBe(asked);
  connection.setNetworkState(true);
  expect(told).toEqual([true, false, true]);
});
