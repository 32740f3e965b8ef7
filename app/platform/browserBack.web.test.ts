import { browserBack } from './browserBack.web';

const { history } = window;
const pages: string[] = [];

/** Stands for the navigation, which also listens to the history. */
const hear = ({ state }: PopStateEvent) => pages.push(state?.id);
/** Waits for the history by counting turns, as timeouts are unreliable on a busy machine. */
const settle = async () => {
  for (let turn = 0; turn < 30; turn++) await new Promise((resolve) => setTimeout(resolve));
};
const goBack = async (step: () => void = () => window.history.back()) => {
  step();
  await settle();
  return [history.state.id, ...pages.splice(0)];
};

test('passes back to the topmost sheet first and then to the pages', async () => {
  browserBack.start();
  window.addEventListener('popstate', hear);
  history.replaceState({ id: 'first' }, '');

  const closed: string[] = [];
  const takeBackFor = (name: string) => {
    const stop = browserBack.handle(() => {
      closed.push(name);
      stop();
    });
  };
  history.pushState({ id: 'second' }, '');
  takeBackFor('sheet');
  takeBackFor('question');
  expect([await goBack(), closed.splice(0)]).toEqual([['second'], ['question']]);
  // If the app itself leaves the page, the open sheet stays, even if the browser is slow.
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
