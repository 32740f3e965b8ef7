/*
 * Runs six starts in a row, each with the state that the one before left.
 */
import { ratingStep, type RatingState } from './rating';

test('asks for a rating from the fifth start on, until the question is answered', () => {
  let state: RatingState | undefined;
  const seen = [...Array(6)].map(() => {
    const { next, ...step } = ratingStep(state);
    // A due question returns no `next`, so the count stays at 4 and the sixth start asks again.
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
