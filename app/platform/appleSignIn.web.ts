/** "Sign in with Apple". Only iPhones support it. */
export const appleSignIn = {
  isSupported: async (): Promise<boolean> => false,
  signIn: async (): Promise<null> => null,
};
