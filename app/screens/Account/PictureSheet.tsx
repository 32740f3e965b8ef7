/*
 * Shows the sheet in which the user picks a drawn picture, takes or chooses a photo, or removes
 * the photo. The state and the saving are in `PictureChoice`: a tap on a picture only changes
 * `choice.selected`, and "Done" saves it through `confirm`. The rows for photos call methods that
 * save at once.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Avatar } from '@/components/pictures/Avatar';
import { Button } from '@/components/buttons/Button';
import { Hint } from '@/components/lists/Hint';
import { RoundPictureChoice } from '@/components/pictures/RoundPictureChoice';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { themedStyles } from '@/components/look/theme';
import { isPhoto, selectableImages } from '@/domain/account/avatars';
import translations from '@/i18n/translations';
import { openAppSettings } from '@/platform/openAddress';
import GlobalStore from '@/store/GlobalStore';
import type { PictureChoice } from './PictureChoice';

/** The sheet to choose the profile picture. */
export const PictureSheet = observer(({ choice }: { choice: PictureChoice }) => {
  const styles = useStyles();
  const { userAvatar } = GlobalStore;
  // Goes by the saved picture, not by `choice.selected`. The photo therefore stays in the list
  // while a drawn picture is selected, and the user can go back to it before "Done".
  const hasPhoto = isPhoto(userAvatar);
  const ownPhoto: [number | string, string][] = hasPhoto ? [[userAvatar, translations.own_photo]] : [];
  // The photo comes first, if there is one. Each pair holds the key, which is also the value that
  // `select` receives, and the label.
  const options = [...ownPhoto, ...selectableImages.map(({ path, image }) => [path, image] as const)];
  // The hint gets its button to the phone's settings only if access was denied. After other
  // failures, it shows just the text.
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
              choice.needsPermission
                ? { text: translations.enable, onPress: () => void openAppSettings() }
                : undefined
            }
          />
        </View>
      )}
      <RoundPictureChoice
        label={translations.profile_picture}
        options={options.map(([key, label]) => ({ key, label, picture: <Picture of={key} /> }))}
        chosen={choice.selected}
        onChoose={choice.select}
      />
      <Row name={translations.take_photo} icon="camera" onPress={() => void choice.pickPhoto('camera')} />
      <Row name={translations.choose_photo} icon="image" onPress={() => void choice.pickPhoto('library')} />
      {hasPhoto && (
        <Row name={translations.remove_photo} icon="trash" color="danger" onPress={choice.removePhoto} />
      )}
    </Sheet>
  );
});

/** A picture to choose: a drawn one, by its number, or the user's photo. */
const Picture = ({ of }: { of: number | string }) => (
  <Avatar picture={of} userId={GlobalStore.user_id} userName={GlobalStore.user_name} size={52} />
);

const useStyles = themedStyles(({ space }) => ({
  problem: { paddingHorizontal: space.l, paddingBottom: space.m },
}));
