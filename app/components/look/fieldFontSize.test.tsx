/*
 * Mocks `matchMedia` so that a touch screen is reported, then checks the computed styles: a size
 * of 13 is raised to 16, while 17 stays as it is.
 */
import { render, screen } from '@testing-library/react';
import { AppTextInput } from './texts';

test('text fields on touch screens have at least 16 pixels, or Safari zooms into them', () => {
  jest.spyOn(window, 'matchMedia').mockReturnValue({ matches: true } as MediaQueryList);
  render(<AppTextInput aria-label="Caption" style={{ fontSize: 13 }} />);
  render(<AppTextInput aria-label="Title" style={{ fontSize: 17 }} />);
  const fontSizeOf = (label: string) => getComputedStyle(screen.getByLabelText(label)).fontSize;
  expect(['Caption', 'Title'].map(fontSizeOf)).toEqual(['16px', '17px']);
});
