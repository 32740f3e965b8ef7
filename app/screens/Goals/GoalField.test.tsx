import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Mistakes, MistakesContext } from '@/components/fields/mistakes';
import { GoalField } from './GoalField';

test('accepts a refused goal after the user has chosen another unit', () => {
  const glucose = { id: 7, name: 'Blood Glucose', icon_unicode: '', value: '' };
  const [onChange, onEdit] = [jest.fn(), jest.fn()];
  const draw = (unit: string) => (
    <GoalField goal={{ ...glucose, unit }} planId={null} onChange={onChange} onEdit={onEdit} />
  );
  const { rerender } = render(draw('mg/dL'));
  fireEvent.change(screen.getByLabelText('Blood Glucose'), { target: { value: '6,2' } });
  expect(onChange).toHaveBeenLastCalledWith('');
  fireEvent.click(screen.getByRole('button', { name: 'Unit: mg/dL' }));
  expect(onEdit).toHaveBeenCalled();
  rerender(draw('mmol/L'));
  expect(onChange).toHaveBeenLastCalledWith('6.2');
});

test('refuses a blood pressure that the check-in would refuse, too', () => {
  const mistakes = new Mistakes();
  function Pressure() {
    const [value, setValue] = useState('120.80');
    const goal = { id: 7, name: 'backend_bp', icon_unicode: '', unit: 'mmhg', value };
    return <GoalField goal={goal} planId={null} onChange={setValue} />;
  }
  render(
    <MistakesContext value={mistakes}>
      <Pressure />
    </MistakesContext>,
  );
  const type = (label: string, value: string) => {
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
    fireEvent.blur(screen.getByLabelText(label));
  };
  const shownError = () => [screen.queryByRole('alert')?.textContent, mistakes.isEmpty];
  type('Upper value (systolic)', '80');
  type('Lower value (diastolic)', '120');
  expect(shownError()).toEqual(['The lower value should be below the upper one.', false]);
  type('Lower value (diastolic)', '');
  expect(shownError()).toEqual([expect.stringMatching(/^Enter both/), false]);
  type('Lower value (diastolic)', '60');
  expect(shownError()).toEqual([undefined, true]);
});
