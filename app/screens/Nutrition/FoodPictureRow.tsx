import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { FoodPicture } from '@/components/pictures/FoodPicture';
import type { ItemDraft } from '@/components/planItem/ItemDraft';
import { Press } from '@/components/buttons/Press';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';
import { foodCatalogue } from './foodCatalogue';

/** Returns all pictures of the catalogue, each with the name of the first food that has it. */
function listPictures(): [picture: string, name: string][] {
  const found = new Map<string, string>();
  for (const { nutrition_pic, name } of foodCatalogue())
    if (nutrition_pic && !found.has(nutrition_pic)) found.set(nutrition_pic, name);
  return [...found];
}

/** Lets the user choose a picture for the food, instead of an emoji. */
export const FoodPictureRow = observer(({ draft }: { draft: ItemDraft }) => {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const allPictures = listPictures();
  if (allPictures.length === 0) return null;
  const { icon_name, icon_unicode } = draft.item;
  const choose = (picture: string) => {
    setOpen(false);
    draft.change({ icon_name: picture, icon_unicode: '', icon_type: 2 });
  };
  return (
    <>
      <Row icon="image" name={translations.food_picture} onPress={() => setOpen(true)} />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={translations.food_picture}>
        <View role="radiogroup" aria-label={translations.food_picture} style={styles.grid}>
          {allPictures.map(([picture, name]) => {
            const isChosen = !icon_unicode && icon_name === picture;
            return (
              <Press
                key={picture}
                role="radio"
                aria-label={name}
                aria-checked={isChosen}
                onPress={() => choose(picture)}
                style={[styles.choice, isChosen && styles.chosen]}
              >
                <FoodPicture picture={picture} size={56} />
              </Press>
            );
          })}
        </View>
      </Sheet>
    </>
  );
});

const useStyles = themedStyles(({ colors, radius, space }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, paddingBottom: space.l },
  choice: { padding: 4, borderWidth: 2, borderColor: 'transparent', borderRadius: radius.card },
  chosen: { borderColor: colors.accent },
}));
