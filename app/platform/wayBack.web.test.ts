import { wayBack } from './wayBack.web';

const { history } = window;
const pages: string[] = [];

/** What the navigation does: it hears where the browser is, and goes through the history itself. */
const hear = ({ state }: PopStateEvent) => pages.push(state?.id);
/** The history moves in turns of its own. Counted, not timed: a busy machine has late ones. */
const settle = async () => {
  for (let turn = 0; turn < 30; turn++) await new Promise((resolve) => setTimeout(resolve));
};
const goBack = async (step: () => void = () => window.history.back()) => {
  step();
  await settle();
  return [history.state.id, ...pages.splice(0)];
};

test('the way back goes to what lies above the page, the topmost first, and then to the pages', async () => {
  wayBack.start();
  window.addEventListener('popstate', hear);
  history.replaceState({ id: 'first' }, '');

  const closed: string[] = [];
  const takeBackFor = (name: string) => {
    const stop = wayBack.take(() => {
      closed.push(name);
      stop();
    });
  };
  history.pushState({ id: 'second' }, '');
  takeBackFor('sheet');
  takeBackFor('question');
  expect([await goBack(), closed.splice(0)]).toEqual([['second'], ['question']]);
  // A page that the app leaves by itself is left below an open sheet, too, however busy the browser is.
  const stepLate = () => {
    history.go(-1);
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5_000);
  };
  expect([await goBack(stepLate), closed.splice(0)]).toEqual([['first', 'first'], []]);
  jest.restoreAllMocks();
  history.pushState({ id: 'second' }, '');
  expect([await goBack(), closed.splice(0)]).toEqual([['second'], ['sheet']]);
  expect(await goBack()).toEqual(['first', 'first']);
});
