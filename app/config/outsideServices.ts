import { buildConstants } from './buildConstants';

const isOnThisMachine = buildConstants.BASE_API_URL.startsWith('http://localhost');
/** In development our own service stands in for those that need a contract. */
const standIn = (path: string): string => (isOnThisMachine ? buildConstants.BASE_API_URL + path : '');

/**
 * Addresses and keys of services outside ours, fixed when the app is built. A service without an address is not
 * asked. What is set here can be read out of the built app: a release reaches a service that needs a secret through
 * an address of its own that adds it.
 */
export const outsideServices = {
  /** Current weather and forecast. */
  weather: {
    address: process.env.EXPO_PUBLIC_WEATHER_ADDRESS ?? standIn(''),
    token: process.env.EXPO_PUBLIC_WEATHER_TOKEN ?? '',
  },
  /** Asked where the first one has no usable answer. */
  fallbackWeather: {
    address: process.env.EXPO_PUBLIC_FALLBACK_WEATHER_ADDRESS ?? standIn('stand-in/weather'),
    key: process.env.EXPO_PUBLIC_FALLBACK_WEATHER_KEY ?? '',
  },
  /** Finds a place by its name. */
  geocoding: {
    address: process.env.EXPO_PUBLIC_GEOCODING_ADDRESS ?? standIn('stand-in/places'),
    key: process.env.EXPO_PUBLIC_GEOCODING_KEY ?? '',
  },
  /** Reads the words on a photo. */
  textDetection: {
    address: process.env.EXPO_PUBLIC_TEXT_DETECTION_ADDRESS ?? standIn('stand-in/texts'),
    key: process.env.EXPO_PUBLIC_TEXT_DETECTION_KEY ?? '',
  },
  /** Where pictures of exercises stand, below "exercises/". */
  exercisePictures: process.env.EXPO_PUBLIC_EXERCISE_PICTURES ?? '',
  /** What a browser reads in place of a phone's health data. Nothing but invented readings: only for development. */
  healthData: { address: standIn('stand-in/health') },
  /** Whether a browser plays a phone with a calendar and contacts. */
  playsPhone: isOnThisMachine,
  /** Keeps the readings of people who wear its bands, and gives them to whoever holds a person's token. */
  fitbit: {
    address: process.env.EXPO_PUBLIC_FITBIT_ADDRESS ?? standIn('stand-in/fitbit'),
    /** Where people agree to that, if not there. */
    page: process.env.EXPO_PUBLIC_FITBIT_PAGE ?? '',
    clientId: process.env.EXPO_PUBLIC_FITBIT_CLIENT_ID ?? (isOnThisMachine ? 'stand-in' : ''),
  },
  /** Gets events, crash lines and timings. */
  monitoring: {
    address: process.env.EXPO_PUBLIC_MONITORING_ADDRESS ?? '',
    clientToken: process.env.EXPO_PUBLIC_MONITORING_TOKEN ?? '',
    applicationId: process.env.EXPO_PUBLIC_MONITORING_APPLICATION_ID ?? '',
    environment: 'Tv-prod',
  },
  /** Where the team reads short reports of what went wrong. */
  debugWebhook: process.env.EXPO_PUBLIC_DEBUG_WEBHOOK ?? '',
  /** Sign-in at providers: one without its id gets no button. The phones' ids for Google are the flavour's. */
  signIn: {
    googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ?? '',
    facebookAppId: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '',
    /** In development a page plays every provider; set to nothing, the real ones are asked there too. */
    standIn: process.env.EXPO_PUBLIC_STAND_IN_PROVIDERS ?? (isOnThisMachine ? 'stand-in' : ''),
  },
  /** Pages for people who need us; a link whose page has no address is not shown. */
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
    /** Where people's public care plans stand, if not at our own service; a plan's own part follows directly. */
    plans: process.env.EXPO_PUBLIC_PLAN_PAGES ?? `${buildConstants.BASE_API_URL}plan/`,
    /** Where people order at a pharmacy. */
    pharmacyOrders: process.env.EXPO_PUBLIC_PHARMACY_ORDERS ?? standIn('pages/pharmacy'),
    /** What a pharmacy reads that somebody has invited, and who else gets the invitation. */
    pharmacyPartners: process.env.EXPO_PUBLIC_PHARMACY_PARTNERS ?? standIn('pages/pharmacy-partners'),
    partnershipMailbox: process.env.EXPO_PUBLIC_PARTNERSHIP_MAILBOX ?? '',
    /** Offers of an online-therapy service, which pays for customers: whole addresses, without a word of the person. */
    therapist: process.env.EXPO_PUBLIC_THERAPIST_PAGE ?? standIn('pages/partner/therapist'),
    counsellor: process.env.EXPO_PUBLIC_COUNSELLOR_PAGE ?? standIn('pages/partner/counsellor'),
    couples: process.env.EXPO_PUBLIC_COUPLES_PAGE ?? standIn('pages/partner/couples'),
    /** Where people follow us. */
    instagram: process.env.EXPO_PUBLIC_INSTAGRAM_PAGE ?? standIn('pages/follow/instagram'),
    youTube: process.env.EXPO_PUBLIC_YOUTUBE_PAGE ?? standIn('pages/follow/youtube'),
    tikTok: process.env.EXPO_PUBLIC_TIKTOK_PAGE ?? standIn('pages/follow/tiktok'),
    x: process.env.EXPO_PUBLIC_X_PAGE ?? standIn('pages/follow/x'),
    facebook: process.env.EXPO_PUBLIC_FACEBOOK_PAGE ?? standIn('pages/follow/facebook'),
    reddit: process.env.EXPO_PUBLIC_REDDIT_PAGE ?? standIn('pages/follow/reddit'),
    discord: process.env.EXPO_PUBLIC_DISCORD_PAGE ?? standIn('pages/follow/discord'),
    forum: process.env.EXPO_PUBLIC_FORUM_PAGE ?? standIn('pages/follow/forum'),
  },
  /** Who answers for the app, and how to reach them: the legal pages say so. */
  publisher: {
    name: process.env.EXPO_PUBLIC_PUBLISHER ?? '',
    contact: process.env.EXPO_PUBLIC_PUBLISHER_CONTACT ?? '',
  },
  /** Tells which version a phone's store offers: `{ version }` for `?platform=…&id=…`. */
  storeVersions: process.env.EXPO_PUBLIC_STORE_VERSIONS ?? '',
  /** The domain of shared links. */
  linkDomain: process.env.EXPO_PUBLIC_LINK_DOMAIN ?? '',
};
