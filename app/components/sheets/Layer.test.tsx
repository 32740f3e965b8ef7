import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Layer, LayersWait } from './Layer';

test('keeps open layers and delays new ones while LayersWait is true', () => {
  const layers = (mustWait: boolean, names: string[]) => (
    <LayersWait value={mustWait}>
      {names.map((name) => (
        <Layer key={name}>
          <Text>{name}</Text>
        </Layer>
      ))}
    </LayersWait>
  );
  const { rerender } = render(layers(false, ['sheet']));
  const sheet = screen.getByText('sheet');
  rerender(layers(true, ['sheet', 'question']));
  expect(screen.getByText('sheet')).toBe(sheet);
  expect(screen.queryByText('question')).toBeNull();
  rerender(layers(false, ['sheet', 'question']));
  screen.getByText('question');
});
