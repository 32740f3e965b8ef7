import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { CategoryTile } from '@/components/pictures/CategoryPicture';
import { categoryPaths } from '@/components/pictures/categoryPaths';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';

/** All drawings for categories of factors. */
export const CategoryPictureSamples = () => (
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
