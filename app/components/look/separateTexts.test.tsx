/*
 * Renders texts, swaps their text nodes for elements as a page translation would, then rerenders
 * and compares the visible words. A text node that React still held directly would be detached by
 * then, and its update would not show.
 */
import { render } from '@testing-library/react';
import { fillPlaceholders } from './fillPlaceholders';
import { AppText } from './texts';

/** Replaces the text nodes, as browsers do when they translate a page. */
function translate(node: ChildNode) {
  // Each node is swapped one for one, so the live `childNodes` list keeps its length during the
  // loop.
  if (node.nodeType !== Node.TEXT_NODE) return node.childNodes.forEach(translate);
  const translated = document.createElement('font');
  translated.textContent = node.textContent;
  node.replaceWith(translated);
}

function Dose({ name, amount, isLast }: { name: string; amount?: string; isLast?: boolean }) {
  return (
    <AppText>
      {name}
      {amount && <AppText>{amount}</AppText>}
      {isLast && ', the last one'}
    </AppText>
  );
}

test('shows changed texts in a translated page', () => {
  const { container, rerender } = render(<Dose name="Ibuprofen" />);
  const changeTo = (dose: React.ReactNode) => {
    translate(container);
    rerender(dose);
    return container.textContent;
  };
  expect(changeTo(<Dose name="Aspirin" />)).toBe('Aspirin');
  // The plain string gives way to three elements: a span, the nested `AppText` and a span for the
  // ending.
  expect(changeTo(<Dose name="Codeine" amount=" (30)" isLast />)).toBe('Codeine (30), the last one');
  expect(changeTo(<Dose name="Insulin" amount=" (12)" />)).toBe('Insulin (12)');
});

test('shows a filled text in another language after a translation', () => {
  const age = (text: string) => <AppText>{fillPlaceholders(text, { count: <AppText>37</AppText> })}</AppText>;
  const { container, rerender } = render(age('{count}歳です'));
  translate(container);
  rerender(age('I am {count}'));
  expect(container.textContent).toBe('I am 37');
});
