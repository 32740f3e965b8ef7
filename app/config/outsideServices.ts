import { buildConstants } from './buildConstants';

const isOnThisMachine = buildConstants.BASE_API_URL.startsWith('http://localhost');
/** In development, our own service simulates services that need a contract. Returns '' in releases. */
const standIn = (path: string): string => (isOnThisMachine ? buildConstants.BASE_API_URL + path : '');

/**
 * Addresses and keys of other companies' services, set when the app is built. Services without an address
 * aren't used. Users can read these values in the built app. If a service needs a secret, the release must
 * use a proxy that adds it.
 */
export const outsideServices = {
  /** The current weather and the forecast. */
  weather: {
    address: process.env.EXPO_PUBLIC_WEATHER_ADDRESS ?? standIn(''),
    token: process.env.EXPO_PUBLIC_WEATHER_TOKEN ?? '',
  },
  /** Used if `weather` has no usable answer. */
  fallbackWeather: {
    address: process.env.EXPO_PUBLIC_FALLBACK_WEATHER_ADDRESS ?? standIn('stand-in/weather'),
    key: process.env.EXPO_PUBLIC_FALLBACK_WEATHER_KEY ?? '',
  },
  /** Finds places by name. */
  geocoding: {
    address: process.env.EXPO_PUBLIC_GEOCODING_ADDRESS ?? standIn('stand-in/places'),
    key: process.env.EXPO_PUBLIC_GEOCODING_KEY ?? '',
  },
  /** Reads the text in a photo. */
  textDetection: {
    address: process.env.EXPO_PUBLIC_TEXT_DETECTION_ADDRESS ?? standIn('stand-in/texts'),
    key: process.env.EXPO_PUBLIC_TEXT_DETECTION_KEY ?? '',
  },
  /** The server with pictures of exercises, in the folder "exercises". */
  exercisePictures: process.env.EXPO_PUBLIC_EXERCISE_PICTURES ?? '',
  /** Sample readings that replace a phone's health data in browsers. Only in development. */
  healthData: { address: standIn('stand-in/health') },
  /** True if the browser simulates a phone's calendar and contacts. */
  simulatesPhone: isOnThisMachine,
  /** The service of a fitness tracker. It returns the readings of users who have allowed it. */
  fitbit: {
    address: process.env.EXPO_PUBLIC_FITBIT_ADDRESS ?? standIn('stand-in/fitbit'),
    /** The page on which users allow it, if it has another address. */
    page: process.env.EXPO_PUBLIC_FITBIT_PAGE ?? '',
    clientId: process.env.EXPO_PUBLIC_FITBIT_CLIENT_ID ?? (isOnThisMachine ? 'stand-in' : ''),
  },
  /** Receives events, crash reports and timings. */
  monitoring: {
    address: process.env.EXPO_PUBLIC_MONITORING_ADDRESS ?? '',
    clientToken: process.env.EXPO_PUBLIC_MONITORING_TOKEN ?? '',
    applicationId: process.env.EXPO_PUBLIC_MONITORING_APPLICATION_ID ?? '',
    environment: 'Tv-prod',
  },
  /** Receives short error reports for the team. */
  debugWebhook: process.env.EXPO_PUBLIC_DEBUG_WEBHOOK ?? '',
  /**
   * Providers for signing in. A provider without an id has no button. The Google ids for phones are in
   * `flavourConstants`.
   */
  signIn: {
    googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '',
    facebookAppId: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '',
    /** In development, a page simulates all providers. Set it to '' to use the real ones. */
    standIn: process.env.EXPO_PUBLIC_STAND_IN_PROVIDERS ?? (isOnThisMachine ? 'stand-in' : ''),
  },
  /** Web pages. Links to pages without an address are hidden. */
  pages: {
    support: process.env.EXPO_PUBLIC_SUPPORT_FORM ?? '',
    resources: process.env.EXPO_PUBLIC_RESOURCE_CENTER ?? '',
    exitSupport: process.env.EXPO_PUBLIC_EXIT_SUPPORT_FORM ?? '',
    community: process.env.EXPO_PUBLIC_COMMUNITY_ADDRESS ?? '',
    website: process.env.EXPO_PUBLIC_WEBSITE ?? '',
    request: process.env.EXPO_PUBLIC_REQUEST_FORM ?? '',
    survey: process.env.EXPO_PUBLIC_SURVEY_FORM ?? '',
    bugs: process.env.EXPO_PUBLIC_BUG_FORM ?? standIn('pages/form/problem'),
    terms: process.env.EXPO_PUBLIC_TERMS_PAGE ?? '',
    /**
     * The address of public care plans, which ends with the plan's own part. The default is our own service.
     */
    plans: process.env.EXPO_PUBLIC_PLAN_PAGES ?? `${buildConstants.BASE_API_URL}plan/`,
    /** The page for ordering from a pharmacy. */
    pharmacyOrders: process.env.EXPO_PUBLIC_PHARMACY_ORDERS ?? standIn('pages/pharmacy'),
    /**
     * The page for pharmacies that a user has invited, and the mailbox that gets a copy of the invitation.
     */
    pharmacyPartners: process.env.EXPO_PUBLIC_PHARMACY_PARTNERS ?? standIn('pages/pharmacy-partners'),
    partnershipMailbox: process.env.EXPO_PUBLIC_PARTNERSHIP_MAILBOX ?? '',
    /**
     * Offers of an online-therapy service, which pays for new customers. The addresses must not contain
     * anything about the user.
     */
    therapist: process.env.EXPO_PUBLIC_THERAPIST_PAGE ?? standIn('pages/partner/therapist'),
    counsellor: process.env.EXPO_PUBLIC_COUNSELLOR_PAGE ?? standIn('pages/partner/counsellor'),
    couples: process.env.EXPO_PUBLIC_COUPLES_PAGE ?? standIn('pages/partner/couples'),
    /** Our pages in social networks. */
    instagram: process.env.EXPO_PUBLIC_INSTAGRAM_PAGE ?? standIn('pages/follow/instagram'),
    youTube: process.env.EXPO_PUBLIC_YOUTUBE_PAGE ?? standIn('pages/follow/youtube'),
    tikTok: process.env.EXPO_PUBLIC_TIKTOK_PAGE ?? standIn('pages/follow/tiktok'),
    x: process.env.EXPO_PUBLIC_X_PAGE ?? standIn('pages/follow/x'),
    facebook: process.env.EXPO_PUBLIC_FACEBOOK_PAGE ?? standIn('pages/follow/facebook'),
    reddit: process.env.EXPO_PUBLIC_REDDIT_PAGE ?? standIn('pages/follow/reddit'),
    discord: process.env.EXPO_PUBLIC_DISCORD_PAGE ?? standIn('pages/follow/discord'),
    forum: process.env.EXPO_PUBLIC_FORUM_PAGE ?? standIn('pages/follow/forum'),
  },
  /** The company that is responsible for the app, and its contact, for the legal pages. */
  publisher: {
    name: process.env.EXPO_PUBLIC_PUBLISHER ?? '',
    contact: process.env.EXPO_PUBLIC_PUBLISHER_CONTACT ?? '',
  },
  /** Returns the latest version in an app store: `{ version }` for `?platform=…&id=…`. */
  storeVersions: process.env.EXPO_PUBLIC_STORE_VERSIONS ?? '',
  /** The domain of shared links. */
  linkDomain: process.env.EXPO_PUBLIC_LINK_DOMAIN ?? '',
};
