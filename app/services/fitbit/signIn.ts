import { outsideServices } from '@/config/outsideServices';
import { returnAddresses } from '@/config/returnSchemes';
import { signInWindow } from '@/platform/signInWindow';
import { secrets } from '../secrets';
import { answerIn, challengeOf, codeForm, newQuestion, type SignInQuestion } from '../signInQuestion';
import { fitbitLogin, questionSecret, readSecret } from './FitbitLogin';

/** All that is asked for. The person may allow less. */
const scopes = [
  ...['heartrate', 'activity', 'nutrition', 'profile', 'sleep', 'oxygen_saturation', 'respiratory_rate'],
  ...['temperature', 'weight', 'location', 'cardio_fitness'],
];

let answer: { link: string; isTaken: Promise<boolean> } | null = null;

/** Lets the person agree on Fitbit's page. False when they think better of it; raises when it fails. */
export async function askAtFitbit(): Promise<boolean> {
  const { page, address, clientId } = outsideServices.fitbit;
  const question = newQuestion(returnAddresses.fitbit);
  // Android may end the app behind the browser: the answer opens it anew.
  await secrets.set(questionSecret, JSON.stringify(question));
  const fields = new URLSearchParams({
    client_id: clientId,
    response_type: 'code',
    scope: scopes.join(' '),
    redirect_uri: question.returnAddress,
    state: question.state,
    ...(await challengeOf(question)),
  });
  const asked = `${(page || address).replace(/\/+$/, '')}/oauth2/authorize?${fields}`;
  const reached = await signInWindow(asked, question.returnAddress);
  return reached !== null && takeAnswer(reached);
}

/** What Fitbit's page has led back with. The phone may tell of it twice, and the code works once. */
export function takeAnswer(link: string): Promise<boolean> {
  if (answer?.link !== link) answer = { link, isTaken: changeCode(link) };
  return answer.isTaken;
}

async function changeCode(link: string): Promise<boolean> {
  const question = await readSecret<SignInQuestion>(questionSecret);
  // Anybody can make such a link.
  const said = question && answerIn(link, question);
  if (!said) return false;
  await secrets.remove(questionSecret);
  await fitbitLogin.begin(codeForm(question, outsideServices.fitbit.clientId, said.get('code')));
  return true;
}
