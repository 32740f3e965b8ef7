// People for what is measured in the browser: they have kept the journal for so many days.
import { TestService } from '../e2e/phone';
import type { Account } from '../service/account';
import { AccountFiles } from '../service/accountFiles';
import { addHistory } from '../service/demo/history';
import { addCaregiver } from '../service/demo/records';
import { JournalService } from '../service/journalService';
import { changeSettings } from '../service/writes/accountWrites';

const known = { email: 'new@example.com', password: 'new-new-new' };
export const { password } = known;
/** The demo account looks after all of them. */
const caregiver = 'demo@example.com';
export const emailOf = (name: string) => `${name.replace(' ', '-')}@example.com`;

/** A service that knows these people by the password of one that it has from the beginning. */
export async function serviceFor(
  people: Record<string, number>,
  andMore?: (account: Account, name: string) => void,
): Promise<TestService> {
  const running = await new TestService().start();
  await running.stop();
  const files = new AccountFiles(running.dataFolder);
  const accounts = files.readAll();
  const { passwordHash } = accounts.find(({ person }) => person.email === known.email)!.person;
  const today = new Date();
  const service = new JournalService({
    now: () => today,
    accounts,
    hashPassword: () => passwordHash!,
    checkPassword: () => false,
    onChange: (data) => files.queueWrite(data),
  });
  for (const [name, days] of Object.entries(people)) {
    await service.addAccount({ ...known, email: emailOf(name), name }, (account) => {
      const plans = addHistory(account, { days, seed: 5, today });
      changeSettings(account, { user_default_plan: plans.digestion });
      addCaregiver(account, { user_id: service.findAccount(caregiver)!.userId });
      andMore?.(account, name);
    });
  }
  await files.flush();
  return running.start();
}
