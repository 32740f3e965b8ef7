import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { PromptPicture, promptDrawings } from '@/components/pictures/PromptPicture';
import { Section } from '@/components/lists/Section';
import type { PromptName } from '@/domain/catalogues/prompts';

/** All drawings of the writing prompts. */
export const PromptPictureSamples = () => (
  <>
    <Section title="Writing prompts" />
    <Card padded>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12 }}>
        {(Object.keys(promptDrawings) as PromptName[]).map((name) => (
          <PromptPicture key={name} name={name} size={72} />
        ))}
      </View>
    </Card>
  </>
);
