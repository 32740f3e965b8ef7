import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Avatar } from '@/components/pictures/Avatar';
import { Button } from '@/components/buttons/Button';
import { Hint } from '@/components/lists/Hint';
import { Press } from '@/components/buttons/Press';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { themedStyles } from '@/components/look/theme';
import { isOwnPhoto, offeredImages } from '@/domain/account/avatars';
import translations from '@/i18n/translations';
import { openAppSettings } from '@/platform/openAddress';
import GlobalStore from '@/store/GlobalStore';
import type { PictureChoice } from './PictureChoice';

export const PictureSheet = observer(({ choice }: { choice: PictureChoice }) => {
  const styles = useStyles();
  const { userAvatar } = GlobalStore;
  const hasPhoto = isOwnPhoto(userAvatar);
  return (
    <Sheet
      visible={choice.isOpen}
      onClose={choice.close}
      title={translations.profile_picture}
      flush
      action={<Button text={translations.done} onPress={choice.confirm} />}
    >
      {choice.problem && (
        <View style={styles.problem}>
          <Hint
            tone="attention"
            text={choice.problem}
            action={
              choice.isForbidden
                ? { text: translations.enable, onPress: () => void openAppSettings() }
                : undefined
            }
          />
        </View>
      )}
      <View role="radiogroup" aria-label={translations.profile_picture} style={styles.pictures}>
        {hasPhoto && <Picture choice={choice} picture={userAvatar} label={translations.own_photo} />}
        {offeredImages.map(({ path, image }) => (
          <Picture key={path} choice={choice} picture={path} label={image} />
        ))}
      </View>
      <Row name={translations.take_photo} icon="camera" onPress={() => void choice.pick('camera')} />
      <Row name={translations.choose_photo} icon="image" onPress={() => void choice.pick('library')} />
      {hasPhoto && (
        <Row name={translations.remove_photo} icon="trash" color="danger" onPress={choice.removePhoto} />
      )}
    </Sheet>
  );
});

interface PictureProps {
  choice: PictureChoice;
  picture: number | string;
  label: string;
}

const Picture = observer(({ choice, picture, label }: PictureProps) => {
  const styles = useStyles();
  const isMarked = String(choice.marked) === String(picture);
  return (
    <View style={styles.place}>
      <Press
        role="radio"
        aria-label={label}
        aria-checked={isMarked}
        onPress={() => choice.mark(picture)}
        style={[styles.picture, isMarked && styles.marked]}
      >
        <Avatar picture={picture} userId={GlobalStore.user_id} userName={GlobalStore.user_name} size={52} />
      </Press>
    </View>
  );
});

const useStyles = themedStyles(({ colors, space }) => ({
  problem: { paddingHorizontal: space.l, paddingBottom: space.m },
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: space.s,
    paddingHorizontal: space.m,
    paddingBottom: space.m,
  },
  place: { width: '25%', alignItems: 'center' },
  picture: { padding: 3, borderWidth: 2, borderColor: 'transparent', borderRadius: 31 },
  marked: { borderColor: colors.accent },
}));
