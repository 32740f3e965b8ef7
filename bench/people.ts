// Creates the accounts for benchmarks in the browser, with logs of a given number of days.
import { TestService } from '../e2e/phone';
import type { Account } from '../service/account';
import { AccountFiles } from '../service/accountFiles';
import { addHistory } from '../service/demo/history';
import { addCaregiver } from '../service/demo/records';
import { JournalService } from '../service/journalService';
import { changeSettings } from '../service/writes/accountWrites';

const existingAccount = { email: 'new@example.com', password: 'new-new-new' };
export const { password } = existingAccount;
/** The demo account is the caregiver of all these people. */
const caregiver = 'demo@example.com';
export const emailOf = (name: string) => `${name.replaceAll(' ', '-')}@example.com`;

/**
 * Starts a service with an account for each name in `daysByPerson`, which has logged for that many days.
 * The accounts share the password of an existing demo account, whose hash is copied.
 */
export async function startServiceFor(
  daysByPerson: Record<string, number>,
  addRecords?: (account: Account, name: string) => void,
): Promise<TestService> {
  const testService = await new TestService().start();
  await testService.stop();
  const files = new AccountFiles(testService.dataFolder);
  const accounts = files.readAll();
  const { passwordHash } = accounts.find(({ person }) => person.email === existingAccount.email)!.person;
  const today = new Date();
  const service = new JournalService({
    now: () => today,
    accounts,
    hashPassword: () => passwordHash!,
    checkPassword: () => false,
    onChange: (data) => files.queueWrite(data),
  });
  for (const [name, days] of Object.entries(daysByPerson)) {
    await service.addAccount({ ...existingAccount, email: emailOf(name), name }, (account) => {
      const plans = addHistory(account, { days, seed: 5, today });
      changeSettings(account, { user_default_plan: plans.digestion });
      addCaregiver(account, { user_id: service.findAccount(caregiver)!.userId });
      addRecords?.(account, name);
    });
  }
  await files.flush();
  return testService.start();
}
