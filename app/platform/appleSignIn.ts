import { requireOptionalNativeModule } from 'expo';

interface AppleAccount {
  user: string;
  email: string | null;
  fullName: { givenName: string | null; familyName: string | null } | null;
  identityToken: string | null;
}

interface AppleModule {
  isAvailableAsync(): Promise<boolean>;
  requestAsync(wish: { requestedScopes: number[]; requestedOperation: number }): Promise<AppleAccount>;
}

const nativeModule = requireOptionalNativeModule<AppleModule>('ExpoAppleAuthentication');
const fullName = 0;
const email = 1;
const signIn = 1;

/** The iPhone's own sign-in with Apple. Nowhere else is it supported. */
export const appleSignIn = {
  isSupported: async (): Promise<boolean> => (await nativeModule?.isAvailableAsync()) ?? false,
  /** Nothing when the person thinks better of it. */
  signIn: async (): Promise<AppleAccount | null> =>
    nativeModule
      ? nativeModule
          .requestAsync({ requestedScopes: [fullName, email], requestedOperation: signIn })
          .catch(() => null)
      : null,
};
