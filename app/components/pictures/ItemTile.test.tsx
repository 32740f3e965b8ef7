/*
 * Checks which emoji a food without a photo gets.
 */
import { render } from '@testing-library/react';
import { ItemTile } from './ItemTile';

// The first food also has a meal weight, so its own icon must win.
test.each([
  ['its own', { icon_unicode: '1F34C', nutri_info: { weight: 1 } }, '🍌'],
  ['that of its meal in the plan', { nutri_info: { weight: 1 } }, '🥞'],
  ['that of its meal in a log', { weight: '4' }, '🍎'],
])('shows a picture for a food: %s', (_, food, sign) => {
  expect(render(<ItemTile kind="nutrition" item={food as object} />).container.textContent).toContain(sign);
});
