import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { ExercisePicture, ExerciseTile } from '@/components/pictures/ExercisePicture';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { exerciseRows } from '@/domain/catalogues/exercises/catalogue';

/** All drawings of the exercise library. */
export function ExercisePictureSamples() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Section title="Exercises" />
      <Card padded>
        {exerciseRows.slice(0, isOpen ? undefined : 2).map(({ id, name, poses, tool }) => (
          <View key={id}>
            <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
              <ExerciseTile of={poses} tool={tool} />
              <AppText>{name}</AppText>
            </View>
            <ExercisePicture of={poses} tool={tool} width={150} />
          </View>
        ))}
        <Button kind="quiet" text={isOpen ? 'Fewer' : 'All of them'} onPress={() => setOpen(!isOpen)} />
      </Card>
    </>
  );
}
