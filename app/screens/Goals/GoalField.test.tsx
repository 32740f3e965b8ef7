import { fireEvent, render, screen } from '@testing-library/react';
import { GoalField } from './GoalField';

test('a goal that is refused beside one unit leads to the other, and is taken there', () => {
  const glucose = { id: 7, name: 'Blood Glucose', icon_unicode: '', value: '' };
  const [onChange, onEdit] = [jest.fn(), jest.fn()];
  const draw = (unit: string) => (
    <GoalField goal={{ ...glucose, unit }} onChange={onChange} onEdit={onEdit} />
  );
  const { rerender } = render(draw('mg/dL'));
  fireEvent.change(screen.getByLabelText('Blood Glucose'), { target: { value: '6,2' } });
  expect(onChange).toHaveBeenLastCalledWith('');
  fireEvent.click(screen.getByRole('button', { name: 'Unit: mg/dL' }));
  expect(onEdit).toHaveBeenCalled();
  rerender(draw('mmol/L'));
  expect(onChange).toHaveBeenLastCalledWith('6.2');
});
