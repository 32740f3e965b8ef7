// All colours of the app. The store's `APP_COLORS` is one of the two palettes. The theme assigns the colours
// to their uses.

export const palettes = {
  light: {
    APP_COLOR: '#3B81D3',
    BACKGROUND_COLOR: '#f7f9fc',
    BLACK_WHITE: '#000000',
    BORDER_COLOR: '#c3c3c3',
    CALENDAR_TEXT_COLOR: '#000000',
    CARD_COLOR: '#FFFFFF',
    CARD_INNER_COLOR: '#EEEEEE',
    DRUG_INFO_WARNING_TEXT: '#7f92ac',
    HEADER_BACKGROUND_COLOR: '#EFF4FA',
    HEADER_COLOR: '#3B81D3',
    HEADER_FONT_COLOR: '#FFFFFF',
    CARD_HEADER_TEXT: '#6F7477',
    HEADER_VIEW_COLOR: '#EEEEEE',
    ICON_COLOR: '#b2bec3',
    ICON_COLOR_DARK: '#46556b',
    LABEL_COLOR: '#808080',
    PLACE_HOLDER_COLOR: '#C7C7CD',
    ROW_BG_COLOR: '#ffffff',
    SLIDER_BACKGROUND_COLOR: '#F7F9FC',
    TEXT_COLOR: '#46556b',
    TOGGLE_ON_COLOR: '#6bd55c',
    VALUE_COLOR: '#000000',
  },
  dark: {
    APP_COLOR: '#3172F5',
    BACKGROUND_COLOR: '#0c1326',
    BLACK_WHITE: '#FFFFFF',
    BORDER_COLOR: '#0c1326',
    CALENDAR_TEXT_COLOR: '#FFFFFF',
    CARD_COLOR: '#1A223A',
    CARD_INNER_COLOR: '#153565',
    DRUG_INFO_WARNING_TEXT: '#7f92ac',
    HEADER_BACKGROUND_COLOR: '#1C3059',
    HEADER_COLOR: '#0c1326',
    HEADER_FONT_COLOR: '#FFFFFF',
    CARD_HEADER_TEXT: '#FFFFFF',
    HEADER_VIEW_COLOR: '#1C3059',
    ICON_COLOR: '#4d413c',
    ICON_COLOR_DARK: '#3172F5',
    LABEL_COLOR: '#7f7f7f',
    PLACE_HOLDER_COLOR: '#747887',
    ROW_BG_COLOR: '#000000',
    SLIDER_BACKGROUND_COLOR: '#5064B7',
    TEXT_COLOR: '#FFFFFF',
    TOGGLE_ON_COLOR: '#6bd55c',
    VALUE_COLOR: '#ffffff',
  },
};
export type Palette = typeof palettes.light;

/** The phases of the menstrual cycle, and the numbers of days on them. They are the same in both modes. */
export const phaseColors = {
  period: '#D67A7A',
  follicular: '#C09BC7',
  fertile: '#A8C4A2',
  ovulation: '#6B9362',
  luteal: '#DE9945',
  onPhase: '#0c1326',
};

/** Colours that the palette lacks. Small text has enough contrast with them, on cards and on tints. */
export const shades = {
  light: {
    /** APP_COLOR, but dark enough for white text. */
    accent: '#3677c3',
    surround: '#e9eef5',
    thumb: '#ffffff',
    strong: '#1c2636',
    text: '#46556b',
    label: '#647084',
    placeholder: '#8491a3',
    line: '#e6ebf2',
    done: '#36A420',
    doneText: '#277817',
    doneTint: 'rgba(54, 164, 32, 0.14)',
    attention: '#a05909',
    attentionTint: 'rgba(248, 167, 66, 0.18)',
    danger: '#bc3427',
    dangerTint: 'rgba(249, 81, 69, 0.12)',
    link: '#2c6bb7',
    toast: '#1c2636',
    backdrop: 'rgba(12, 19, 38, 0.45)',
    shadow: '0px 1px 2px rgba(28, 48, 89, 0.05), 0px 4px 14px rgba(28, 48, 89, 0.06)',
    ...phaseColors,
    periodExpected: '#EEC7C7',
    fertileExpected: '#E2EBE0',
    ovulationExpected: '#A3BD9D',
    onExpected: '#0c1326',
  },
  dark: {
    accent: '#306fef',
    surround: '#060a15',
    thumb: '#3a5795',
    strong: '#ffffff',
    text: '#dfe6f5',
    label: '#9aa5bd',
    placeholder: '#858b9e',
    line: '#2f3b5c',
    done: '#6bd55c',
    doneText: '#6bd55c',
    doneTint: 'rgba(107, 213, 92, 0.18)',
    attention: '#f8a742',
    attentionTint: 'rgba(248, 167, 66, 0.18)',
    danger: '#ff7e6f',
    dangerTint: 'rgba(249, 81, 69, 0.16)',
    link: '#6f9dff',
    toast: '#34426a',
    backdrop: 'rgba(3, 6, 14, 0.6)',
    shadow: '0px 0px 0px rgba(0, 0, 0, 0)',
    ...phaseColors,
    periodExpected: '#633f48',
    fertileExpected: '#34493f',
    ovulationExpected: '#4b6a4b',
    onExpected: '#ffffff',
  },
};

/** Colours that are the same in both modes. */
export const fixedColors = {
  white: '#ffffff',
  glass: '#ffffff26',
  errorToast: '#c9372a',
  toastMark: '#6bd55c',
};

export const slate = '#46556b';

/** The colours of trackers, for their tiles and charts only. */
export const trackerColors = {
  diary: '#e873ee',
  adherence: '#8d88ff',
  symptoms: '#f8a742',
  measurement: '#f95177',
  energy: '#e5de21',
  focus: '#59db9d',
  memory: '#7addeb',
  mood: '#f27cca',
  pain: '#f2cd4b',
  weight: '#88a5ef',
  sleep: '#919ac8',
  bp: '#e18b8b',
  calories: '#ee9d63',
  nutrition: '#60ca5e',
  activity: '#2faef6',
  therapy: '#64dfcb',
  fluids: '#1499ff',
  stool: '#EBB334',
  weather: '#7EAA49',
  factors: '#eae125',
  appointments: slate,
  immunizations: slate,
  labs: slate,
  cycle: '#E9AEBE',
};
export type TrackerColor = keyof typeof trackerColors;

/** The colours of the mood faces, from the lowest mood to the best. */
export const faceColors = ['#FC5A4A', '#FE9A27', '#FFD65B', '#6BCF95', '#53BE6F'] as const;

/**
 * Colours for the lines of a chart: the first name gets the first colour. They stand out from the cards of
 * both modes and differ from each other, the first six also for colour-blind users.
 */
// prettier-ignore
export const chartColors = [
  '#e47600', '#1c69e3', '#2da773', '#d02e1e', '#9983f5', '#c13b9f', '#007e46', '#e262cb', '#6c9e26',
  '#5978fd', '#dc3864', '#2892bc', '#894ed6', '#f7646b', '#0095fe', '#009828', '#cc8400', '#00769d',
  '#f05290', '#009185', '#b161e5', '#e14e00', '#ac5700', '#217ac9', '#a540bb', '#c92970', '#00a3aa',
  '#6590f5', '#ed4a49', '#37a711', '#8968f4', '#be7023', '#259057', '#555de3', '#f66429', '#548100',
] as const;
export type ChartColor = (typeof chartColors)[number];
