import { View } from 'react-native';
import { Card } from '@/components/Card';
import { CategoryTile } from '@/components/CategoryPicture';
import { categoryPaths } from '@/components/categoryPaths';
import { Section } from '@/components/Section';
import { AppText } from '@/components/texts';

/** Every drawing for a category of factors. */
export const CategoryPictures = () => (
  <>
    <Section title="Pictures of factor categories" />
    <Card padded>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {Object.keys(categoryPaths).map((icon) => (
          <View key={icon} style={{ width: '16.6%', alignItems: 'center', gap: 4, paddingVertical: 6 }}>
            <CategoryTile icon={icon} />
            <AppText type="caption">{icon}</AppText>
          </View>
        ))}
      </View>
    </Card>
  </>
);
