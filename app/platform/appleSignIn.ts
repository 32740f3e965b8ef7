/*
 * Wraps the native Apple sign-in so that callers get an account or null and needn't handle a
 * rejected request.
 */
import { requireOptionalNativeModule } from 'expo';

interface AppleAccount {
  user: string;
  email: string | null;
  fullName: { givenName: string | null; familyName: string | null } | null;
  identityToken: string | null;
}

interface AppleModule {
  isAvailableAsync(): Promise<boolean>;
  requestAsync(options: { requestedScopes: number[]; requestedOperation: number }): Promise<AppleAccount>;
}

/**
 * Gives null instead of throwing where the native module is absent, so importing this is possible
 * there too.
 */
const nativeModule = requireOptionalNativeModule<AppleModule>('ExpoAppleAuthentication');
const fullName = 0;
const email = 1;
const signIn = 1;

/** "Sign in with Apple". Only iPhones support it. */
export const appleSignIn = {
  // Without the module, the optional call yields undefined, which becomes false.
  isSupported: async (): Promise<boolean> => (await nativeModule?.isAvailableAsync()) ?? false,
  /** Returns null if the user cancels, or if it fails. */
  signIn: async (): Promise<AppleAccount | null> =>
    nativeModule
      ? nativeModule
          .requestAsync({ requestedScopes: [fullName, email], requestedOperation: signIn })
          .catch(() => null)
      : null,
};
