/**
 * Runs the provider sign-in against a mocked window, HTTP client and platform. Each test loads a
 * fresh module through `buildFor`, then gives `signInWindow` an implementation that plays the
 * provider: it reads the request's parameters from the page address and builds the redirect that
 * the module parses. Most answers must echo the request's own state, and identity tokens its
 * nonce, so the fakes compute their answers instead of returning fixed ones. The two mocks are
 * shared by all tests, so each test sets the behaviour it relies on.
 */
const signInWindow = jest.fn<Promise<string | null>, [string, string]>();
const thirdPartyClient = { get: jest.fn(), post: jest.fn() };

/** Loads the module with these settings, on this platform. */
function buildFor(platform: string, settings: Record<string, string>) {
  // The module reads the platform and settings into constants while loading, so a cached copy
  // would keep those of the previous test. `doMock` isn't hoisted, so these mocks only apply to
  // the import that follows them.
  jest.resetModules();
  jest.doMock('@/platform/signInWindow', () => ({ signInWindow }));
  jest.doMock('@/platform/deviceInfo', () => ({ deviceInfo: { platform } }));
  jest.doMock('@/platform/appleSignIn', () => ({
    appleSignIn: { isSupported: async () => platform === 'ios' },
  }));
  // A readable digest lets the code exchange test recompute the challenge from the verifier.
  jest.doMock('@/platform/digests', () => ({
    randomHex: () => Math.random().toString(36),
    sha256: async (text: string) => `digest of ${text}`,
  }));
  jest.doMock('./httpClient', () => ({ thirdPartyClient }));
  jest.doMock('@/config/outsideServices', () => ({ outsideServices: { signIn: settings } }));
  jest.doMock('@/config/flavourConstants', () => ({
    flavourConstants: { GOOGLE_IOS_CLIENT_ID: '7.apps.googleusercontent.com', GOOGLE_ANDROID_CLIENT_ID: '' },
  }));
  return import('./signInProviders');
}

const none = { googleWebClientId: '', facebookAppId: '', standIn: '' };
const browser = { googleWebClientId: 'web', facebookAppId: '5', standIn: '' };
/**
 * Only the middle part is decoded, so the other two can be any text. It is base64url, as in a real
 * token, which `claimsOf` has to convert before `atob`.
 */
const tokenOf = (claims: object) => `head.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.sign`;
const asked = (address: string) => Object.fromEntries(new URL(address).searchParams);
/**
 * The "ü" takes two bytes in UTF-8, so the name only survives if the claims are decoded as UTF-8
 * and not byte by byte.
 */
const robin = { sub: '12', email: 'robin@example.com', given_name: 'Jürgen', family_name: 'Day' };

test.each([
  ['web', none, []],
  ['web', browser, ['Google', 'Facebook']],
  ['ios', none, ['Google', 'Apple']],
  ['android', none, []],
  ['web', { ...none, standIn: 'stand-in' }, ['Google', 'Apple', 'Facebook']],
])('offers on %s with %j the providers %j', async (platform, settings, names) => {
  expect(await (await buildFor(platform, settings)).availableProviders()).toEqual(names);
});

test('reads the profile from the identity token in a browser', async () => {
  signInWindow.mockImplementation(async (address, back) => {
    const { state, nonce } = asked(address);
    return `${back}#state=${state}&id_token=${tokenOf({ ...robin, nonce })}`;
  });
  const identity = await (await buildFor('web', browser)).signInAtProvider('Google');
  const name = { name: 'Jürgen Day', first_name: 'Jürgen', last_name: 'Day' };
  expect(identity?.profile).toEqual({ id: '12', email: 'robin@example.com', ...name });
  expect(identity?.token).toMatch(/^head\./);
});

test('exchanges a code for the token with its verifier on a phone', async () => {
  let question: Record<string, string> = {};
  signInWindow.mockImplementation(async (address, back) => {
    question = asked(address);
    return `${back}?state=${question.state}&code=c`;
  });
  thirdPartyClient.post.mockImplementation(async (_, form: string) => {
    const { code, code_verifier } = Object.fromEntries(new URLSearchParams(form));
    const isRight = code === 'c' && question.code_challenge === `digest of ${code_verifier}`;
    // A wrong code or verifier gives an empty token, for which `claimsOf` throws, so the test
    // can't pass without the right exchange.
    return { data: { id_token: isRight ? tokenOf({ ...robin, nonce: question.nonce }) : '' } };
  });
  const identity = await (await buildFor('ios', none)).signInAtProvider('Google');
  expect(identity?.profile.id).toBe('12');
  expect(question.redirect_uri).toBe('com.googleusercontent.apps.7:/signed-in');
  expect(question.prompt).toBe('select_account');
});

test('accepts a Facebook profile without an e-mail address', async () => {
  signInWindow.mockImplementation(
    async (address, back) => `${back}#state=${asked(address).state}&access_token=t`,
  );
  // The id is a number here and has to come out as the text "9".
  thirdPartyClient.get.mockResolvedValue({ data: { id: 9, name: 'Robin Day', first_name: 'Robin' } });
  const identity = await (await buildFor('web', browser)).signInAtProvider('Facebook');
  expect(identity).toMatchObject({ token: 't', profile: { id: '9', email: '', name: 'Robin Day' } });
});

test('uses Facebook’s registered redirect address on a phone', async () => {
  signInWindow.mockImplementation(async (address) => {
    const { redirect_uri, state } = asked(address);
    // Any other redirect address counts as a cancelled sign-in, which leaves `identity` null and
    // fails the test.
    return redirect_uri === 'fb5://authorize' ? `${redirect_uri}/#state=${state}&access_token=t` : null;
  });
  thirdPartyClient.get.mockResolvedValue({ data: { id: 9, name: 'Robin Day' } });
  const identity = await (await buildFor('android', browser)).signInAtProvider('Facebook');
  expect(identity?.token).toBe('t');
});

test.each([
  ['closes the window', async () => null],
  ['says no', async (_: string, back: string) => `${back}?error=access_denied`],
])('returns null when the user %s', async (_, answer) => {
  signInWindow.mockImplementation(answer);
  expect(await (await buildFor('web', browser)).signInAtProvider('Google')).toBeNull();
});

// The first row changes the state and keeps the nonce. The second keeps the state, so the answer
// gets as far as the nonce check.
test.each([
  ['another request', 'other', (nonce: string) => nonce],
  ['another user', undefined, () => 'other'],
])('rejects an answer for %s', async (_, otherState, nonceOf) => {
  signInWindow.mockImplementation(async (address, back) => {
    const { state, nonce } = asked(address);
    return `${back}#state=${otherState ?? state}&id_token=${tokenOf({ ...robin, nonce: nonceOf(nonce) })}`;
  });
  await expect((await buildFor('web', browser)).signInAtProvider('Google')).rejects.toThrow(
    'another question',
  );
});
