import { Platform } from 'react-native';

/** How long iOS may need to close a picker, in milliseconds. */
const closingTime = 700;

/**
 * Waits for the result of a system picker, and until its window has gone. iOS returns the result while the
 * window is still closing, and meanwhile doesn't show a sheet that the app opens.
 */
export async function afterPicker<Result>(picking: Promise<Result>): Promise<Result> {
  try {
    return await picking;
  } finally {
    if (Platform.OS === 'ios') await new Promise((resolve) => setTimeout(resolve, closingTime));
  }
}
