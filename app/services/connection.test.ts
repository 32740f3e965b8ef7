import { Connection } from './connection';

/** A phone in a network, and a service that answers or doesn't. */
function phone() {
  const service = { answers: true, asked: 0 };
  const connection = new Connection(async () => {
    service.asked++;
    await null;
    connection.hear(service.answers);
    return service.answers;
  });
  const told: boolean[] = [];
  connection.onChange = (isConnected) => told.push(isConnected);
  connection.follow(true);
  return { connection, service, told };
}

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a Wi-Fi without internet is no connection, until somebody answers', async () => {
  const { connection, service, told } = phone();
  service.answers = false;
  connection.hear(false);
  await pass(0);
  expect(told).toEqual([true, false]);

  await pass(3600);
  expect(service.asked).toBeLessThan(20);
  service.answers = true;
  connection.askAgain();
  await pass(3600);
  expect(told).toEqual([true, false, true]);
  expect(service.asked).toBeLessThan(20);
});

test('one request that fails for a reason of its own says nothing of the connection', async () => {
  const { connection, told } = phone();
  connection.hear(false);
  await pass(60);
  expect(told).toEqual([true]);
});

test('a new network is trusted, and without any nobody is asked', async () => {
  const { connection, service, told } = phone();
  service.answers = false;
  connection.hear(false);
  await pass(0);
  connection.follow(false);
  const { asked } = service;
  await pass(3600);
  expect(service.asked).toBe(asked);
  connection.follow(true);
  expect(told).toEqual([true, false, true]);
});
