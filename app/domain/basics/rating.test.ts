import { ratingStep, type RatingState } from './rating';

test('the first starts only count; from the fifth on the question is due until it is answered', () => {
  let state: RatingState | undefined;
  const seen = [...Array(6)].map(() => {
    const { next, ...step } = ratingStep(state);
    state = next ?? state;
    return [step.isQuestionDue, step.isButtonShown];
  });
  expect(seen).toEqual([
    [false, undefined],
    [false, true],
    [false, false],
    [false, true],
    [true, undefined],
    [true, undefined],
  ]);
  expect(ratingStep({ ...state!, shown: 'true' })).toEqual({ isQuestionDue: false });
});
