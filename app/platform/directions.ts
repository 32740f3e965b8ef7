import { Linking, Platform } from 'react-native';

const maps = Platform.OS === 'ios' ? 'maps://?daddr=' : 'https://maps.google.com/maps?daddr=';

/** Opens the phone's maps app with directions to a postal address. False if that fails. */
export const openDirections = (address: string): Promise<boolean> =>
  Linking.openURL(maps + encodeURIComponent(address)).then(
    () => true,
    () => false,
  );
