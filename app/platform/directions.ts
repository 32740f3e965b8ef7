import { Linking, Platform } from 'react-native';

const maps = Platform.OS === 'ios' ? 'maps://?daddr=' : 'https://maps.google.com/maps?daddr=';

/** Shows the way to a postal address in the phone's maps. False when that can't be. */
export const openDirections = (address: string): Promise<boolean> =>
  Linking.openURL(maps + encodeURIComponent(address)).then(
    () => true,
    () => false,
  );
