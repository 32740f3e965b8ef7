import { useEffect, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import translations from '@/i18n/translations';
import { Button } from '../buttons/Button';
import { EmptyState } from '../lists/EmptyState';
import { Sheet } from './Sheet';
import { AppText } from '../look/texts';

interface MessageCardProps {
  title: string;
  btnText?: string;
  firstListener?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A message in the middle of an empty screen, with one button. */
export const MessageCard = ({ title, btnText, firstListener, containerStyle }: MessageCardProps) => (
  <View style={[{ flexGrow: 1 }, containerStyle]}>
    <EmptyState title={title} btnText={btnText} btnPress={firstListener} />
  </View>
);

interface UpdateModalProps {
  visible: boolean;
  onSuccess: () => void;
  onCancel: () => void;
}

/** Tells the user that the app was updated. A tap on the backdrop doesn't close it. */
export function UpdateModal({ visible, onSuccess, onCancel }: UpdateModalProps) {
  return (
    <Sheet
      visible={visible}
      onClose={onCancel}
      closesBy="button"
      title={translations.update_modal_header}
      action={<Button text={translations.update_modal_btn} onPress={onSuccess} />}
    >
      <AppText type="body">{translations.update_modal_message}</AppText>
    </Sheet>
  );
}

interface AppUpdateModalProps {
  visible: boolean;
  /** The version in the app store. */
  appVersion: string;
  /** Keeps the notice open for half a minute, for updates that the app depends on. */
  forcedUpgrade: boolean;
  onUpgrade: () => void;
  /** Shows the release notes. */
  onSuccess: () => void;
  onCancel: () => void;
}

/** Tells the user that the app store has a newer version. */
export function AppUpdateModal(props: AppUpdateModalProps) {
  const { visible, appVersion, forcedUpgrade, onUpgrade, onSuccess, onCancel } = props;
  const closable = useClosable(visible, forcedUpgrade);
  return (
    <Sheet
      visible={visible}
      onClose={onCancel}
      closesBy={closable ? 'anything' : 'nothing'}
      hasClose={closable}
      title={`${translations.update_app_modal_header} (${appVersion})`}
      action={
        <>
          <Button text={translations.upgradenow} onPress={onUpgrade} />
          <Button kind="quiet" text={translations.whats_new} onPress={onSuccess} />
        </>
      }
    >
      <AppText type="body">{translations.update_app_modal_message}</AppText>
    </Sheet>
  );
}

/** True once the user may close the notice. It then stays true, also when the notice is shown again. */
function useClosable(visible: boolean, forced: boolean) {
  const [waited, setWaited] = useState(false);
  useEffect(() => {
    if (!visible || waited) return;
    const timer = setTimeout(() => setWaited(true), forced ? 30_000 : 0);
    return () => clearTimeout(timer);
  }, [visible, forced, waited]);
  return waited;
}
