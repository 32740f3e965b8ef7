/*
 * Holds the fixed table of factor categories from which the catalogue is filled as long as no
 * saved record says otherwise. The table has no logic: the code that reads it turns the text keys
 * into the user's language and lays the saved records over the entries by id. The order carries
 * meaning too, because the index of a category, and of a factor within its category, serves as its
 * position until a record gives another one. Titles and names are typed as text keys, so a key
 * without a text fails to compile. Nothing here changes at run time; the user's changes exist only
 * as records.
 */
import type { TextKey } from '@/i18n/translations';

/** A built-in category of factors. */
export interface BuiltInCategory {
  /**
   * Identifies the category in saved records and is separate from its place in the table. The two
   * run side by side at first, as id 13 stands at index 12 and is saved with position 12, but they
   * part after id 25: 102 to 106 come next, then 99, 100 and 101. A category inserted in the
   * middle therefore shifts the default position of those behind it, while their ids stay as they
   * are. The id 25 also has a second role: its record switches the groups 100 and 101 on or off
   * together.
   */
  id: number;
  /**
   * A key and not a text, so that the title follows the language of the user. Records hold the
   * English title even if another language is set: category 13 is saved as "Weather" and read back
   * as "Wetter" in German. A saved title that equals the built-in English one counts as unchanged
   * and is translated, whereas one such as "Germs" for category 3 is shown as the user typed it.
   * Titles need not be unique, since 100 and 101 share one key; tell categories apart by their id.
   */
  title: TextKey;
  /** The key of the picture. */
  icon: string;
  /**
   * The state for a user who has no record of the category; a record's own flag replaces it, so
   * category 15, off here, becomes enabled by a record with enable 1. Without records the
   * catalogue offers 1, 2, 3, 4 and 13. The groups 100 and 101 are on as well, but they are not
   * part of that list and are fetched one by one. Category 99 is an exception: it is off here, yet
   * it is enabled when it is fetched as a single group without a record.
   */
  isOn: boolean;
  /**
   * Read by place, so the order of the three values must stay. An id must be unique across all
   * categories, not just within its own, while names and emojis may repeat: "factor_headache" is
   * both 666 in category 4 and 762 in category 9, so a name alone does not identify a factor. The
   * index is the default position, as for 603, which stands fourth and gets position 3. Add a
   * factor at the end of its list if the default positions of the others should stay. The weather
   * code refers to ids such as 111 and 513 directly, so these must remain in category 13.
   */
  factors: readonly [id: number, emoji: string, name: TextKey][];
}

/**
 * Logs and reminders store the ids of factors: never change or reuse them. The last two categories belong to
 * the mood tracker, one for a good and one for a low mood.
 */
// prettier-ignore
export const builtInCategories: readonly BuiltInCategory[] = [
  {
    id: 1, title: 'factor_general', icon: 'g_1', isOn: true,
    factors: [
      [600, '😰', 'factor_stress'], [601, '🍃', 'factor_quiet'], [602, '📅', 'factor_busy'],
      [603, '🧘', 'factor_general_meditation'], [604, '🏃', 'factor_exercise'], [605, '🌳', 'factor_outdoors'],
      [606, '☕', 'factor_coffee'], [607, '🍷', 'factor_alcohol'], [608, '🚬', 'factor_smoking'],
      [609, '🌙', 'factor_late_meal'], [610, '📱', 'factor_screen'], [611, '🧳', 'factor_travel'],
    ],
  },
  {
    id: 2, title: 'factor_social', icon: 's_1', isOn: true,
    factors: [
      [620, '👯', 'factor_friends'], [621, '👪', 'factor_family'], [622, '💞', 'factor_partner'],
      [623, '🌹', 'factor_date'], [624, '🏠', 'factor_visitors'], [625, '🤝', 'factor_new_people'],
      [626, '🎉', 'factor_celebration'], [627, '💢', 'factor_argument'], [628, '🛋️', 'factor_alone'],
      [629, '🥀', 'factor_lonely'],
    ],
  },
  {
    id: 3, title: 'factor_virus', icon: 'v_1', isOn: true,
    factors: [
      [640, '👥', 'factor_crowd'], [641, '🚌', 'factor_transport'], [642, '✈️', 'factor_flight'],
      [643, '🎭', 'factor_indoors'], [644, '🍽️', 'factor_ate_out'], [645, '🏋️', 'factor_gym'],
      [646, '🏥', 'factor_practice'], [647, '🤧', 'factor_ill_contact'], [648, '😷', 'factor_mask'],
      [649, '🧪', 'factor_test'], [650, '💉', 'factor_vaccinated'],
    ],
  },
  {
    id: 4, title: 'factor_period', icon: 'p_1', isOn: true,
    factors: [
      [660, '💧', 'factor_flow_light'], [661, '🩸', 'factor_flow_medium'], [662, '🌊', 'factor_flow_heavy'],
      [663, '🔴', 'factor_spotting'], [664, '⚡️', 'factor_cramps'], [665, '🍈', 'factor_breasts'],
      [666, '🤕', 'factor_headache'], [667, '🎢', 'factor_mood_swings'], [668, '🎈', 'factor_bloated'],
    ],
  },
  {
    id: 5, title: 'factor_skin', icon: 'sk_1', isOn: false,
    factors: [
      [680, '✨', 'factor_clear_skin'], [681, '🏜️', 'factor_dry_skin'], [682, '💦', 'factor_oily_skin'],
      [683, '🔴', 'factor_pimples'], [684, '🪶', 'factor_itchy'], [685, '🌶️', 'factor_rash'],
      [686, '🩹', 'factor_eczema'], [687, '🌞', 'factor_sunburn'], [688, '🧴', 'factor_skin_product'],
    ],
  },
  {
    id: 6, title: 'factor_craving', icon: 'c_1', isOn: false,
    factors: [
      [700, '🍬', 'factor_sweets'], [701, '🍫', 'factor_chocolate'], [702, '🥨', 'factor_salty'],
      [703, '🍟', 'factor_fatty'], [704, '🍞', 'factor_bread'], [705, '🍓', 'factor_fruit'],
      [706, '🍽️', 'factor_always_hungry'], [707, '🥄', 'factor_no_appetite'],
    ],
  },
  {
    id: 7, title: 'factor_digestion', icon: 'd_1', isOn: false,
    factors: [
      [720, '😌', 'factor_calm_belly'], [721, '🎈', 'factor_bloated'], [722, '💨', 'factor_gas'],
      [723, '🔥', 'factor_heartburn'], [724, '🤢', 'factor_nausea'], [725, '⚡️', 'factor_cramps'],
      [726, '🧱', 'factor_constipation'], [727, '🚽', 'factor_diarrhea'], [728, '🪨', 'factor_heavy_stomach'],
    ],
  },
  {
    id: 8, title: 'factor_sex', icon: 'se_1', isOn: false,
    factors: [
      [740, '❤️', 'factor_had_sex'], [741, '🛡️', 'factor_protected'], [742, '⚠️', 'factor_unprotected'],
      [743, '💗', 'factor_self_love'], [744, '🔥', 'factor_high_desire'], [745, '❄️', 'factor_low_desire'],
      [746, '⚡️', 'factor_painful_sex'],
    ],
  },
  {
    id: 9, title: 'factor_ailment', icon: 'a_1', isOn: false,
    factors: [
      [760, '🤧', 'factor_cold'], [761, '🌡️', 'factor_fever'], [762, '🤕', 'factor_headache'],
      [763, '🌩️', 'factor_migraine'], [764, '🧣', 'factor_sore_throat'], [765, '😮‍💨', 'factor_cough'],
      [766, '🌼', 'factor_allergy'], [767, '🦴', 'factor_back_pain'], [768, '🩹', 'factor_injury'],
      [769, '🦠', 'factor_infection'],
    ],
  },
  {
    id: 10, title: 'factor_party', icon: 'pa_1', isOn: false,
    factors: [
      [780, '🍻', 'factor_drinks'], [781, '🥴', 'factor_hangover'], [782, '🌃', 'factor_late_night'],
      [783, '💃', 'factor_dancing'], [784, '🚬', 'factor_cigarettes'], [785, '🍄', 'factor_drugs'],
      [786, '🍕', 'factor_midnight_snack'],
    ],
  },
  {
    id: 11, title: 'factor_motivation', icon: 'm_1', isOn: false,
    factors: [
      [800, '🚀', 'factor_full_of_drive'], [801, '🎯', 'factor_focused'], [802, '✅', 'factor_productive'],
      [803, '🏅', 'factor_proud'], [804, '⏳', 'factor_put_off'], [805, '🥱', 'factor_listless'],
      [806, '🌊', 'factor_overwhelmed'],
    ],
  },
  {
    id: 12, title: 'factor_hair', icon: 'h_1', isOn: false,
    factors: [
      [820, '💁', 'factor_good_hair'], [821, '🏜️', 'factor_dry_skin'], [822, '💦', 'factor_oily_skin'],
      [823, '🌪️', 'factor_frizzy'], [824, '🍂', 'factor_hair_loss'], [825, '❄️', 'factor_dandruff'],
      [826, '🚿', 'factor_hair_washed'], [827, '✂️', 'factor_hair_cut'], [828, '🎨', 'factor_hair_colored'],
    ],
  },
  {
    id: 13, title: 'factor_weather', icon: 'w_1', isOn: true,
    factors: [
      [109, '☀️', 'factor_weather_sunny'], [110, '🌧️', 'factor_weather_rain'],
      [111, '☁️', 'factor_weather_cloudy'], [112, '🥵', 'factor_weather_hot'], [113, '🥶', 'factor_weather_cold'],
      [114, '🌬️', 'factor_weather_wid'], [115, '🌨️', 'factor_weather_snowing'],
      [116, '⏫', 'factor_weather_high_pressure'], [117, '📉', 'factor_weather_drop_pressure'],
      [118, '📈', 'factor_weather_increase_pressure'], [119, '💦', 'factor_weather_humid'],
      [120, '⛈️', 'factor_weather_thuderstorm'], [121, '🔥', 'factor_weather_very_hot'],
      [122, '🧊', 'factor_weather_very_cold'], [513, '🌪️', 'factor_stormy'], [514, '🌌', 'factor_clear_sky'],
      [515, '🌫️', 'factor_fog'], [516, '🌁', 'factor_haze'], [517, '💨', 'factor_smoky'],
      [518, '🌦️', 'factor_drizzle'], [519, '☔️', 'factor_showers'], [520, '🌨️', 'factor_flurries'],
      [521, '🧊', 'factor_sleet'], [522, '❄️', 'factor_heavy_snow'], [523, '⚪️', 'factor_hail'],
      [524, '🪟', 'factor_frost'], [525, '⛸️', 'factor_black_ice'], [526, '🏜️', 'factor_dry_air'],
      [527, '🌴', 'factor_muggy'], [528, '🌼', 'factor_much_pollen'], [529, '⏬', 'factor_low_pressure'],
      [530, '🌀', 'factor_hurricane'],
    ],
  },
  {
    id: 14, title: 'factor_lunar', icon: 'w_2', isOn: false,
    factors: [
      [123, '🌑', 'factor_new_moon'], [124, '🌘', 'factor_lunar_eclipse'], [125, '🌓', 'factor_first_quarter'],
      [126, '🌝', 'factor_supermoon'], [127, '🌕', 'factor_full_moon'], [128, '🌗', 'factor_third_quarter'],
      [129, '🌖', 'factor_waning_gibbous'], [130, '🌔', 'factor_waxing_gibbous'],
      [131, '🌒', 'factor_waxing_crescent'], [132, '🌘', 'factor_waning_crescent'],
    ],
  },
  {
    id: 15, title: 'factor_birth', icon: 'ch_1', isOn: false,
    factors: [
      [840, '⏱️', 'factor_contractions'], [841, '💧', 'factor_waters_broke'], [842, '👶', 'factor_baby_born'],
      [843, '🩸', 'factor_after_bleeding'], [844, '⚡️', 'factor_after_pains'],
      [845, '🤱', 'factor_breastfeeding'], [846, '🍼', 'factor_milk_came_in'], [847, '🔥', 'factor_sore_nipples'],
      [848, '🌧️', 'factor_baby_blues'],
    ],
  },
  {
    id: 16, title: 'factor_sleep', icon: 'sl_1', isOn: false,
    factors: [
      [150, '🌆', 'factor_early_time'], [151, '🌃', 'factor_late_time'], [152, '👻', 'factor_nightmare'],
      [153, '🐑', 'factor_trouble_asleep_falling'], [154, '👀', 'factor_trouble_asleep_staying'],
      [155, '🐓', 'factor_woke_early'], [156, '⏰', 'factor_overslept'], [157, '🌅', 'factor_woke_refreshed'],
      [158, '🥱', 'factor_woke_tired'], [159, '😴', 'factor_sleep_nap'], [160, '🌙', 'factor_complete_sleep'],
      [161, '🦉', 'factor_skipped_sleep'], [162, '🌬️', 'factor_sleep_fan'], [163, '💧', 'factor_sleep_humid'],
      [164, '🫁', 'factor_sleep_cpap'], [165, '👃', 'factor_sleep_dilator'], [166, '🩹', 'factor_sleep_strips'],
      [167, '🌑', 'factor_sleep_curtain'], [168, '🤧', 'factor_sleep_nose'], [169, '💡', 'factor_sleep_light'],
      [170, '💦', 'factor_sleep_woke_humid'], [171, '🌡️', 'factor_sleep_temperature'],
      [172, '⚫️', 'factor_sleep_black_noise'], [173, '🟤', 'factor_sleep_brown_noise'],
      [174, '🌸', 'factor_sleep_pink_noise'], [175, '⚪️', 'factor_sleep_white_noise'],
    ],
  },
  {
    id: 17, title: 'factor_financial', icon: 'e_3', isOn: false,
    factors: [
      [860, '💶', 'factor_payday'], [861, '🧾', 'factor_big_bill'], [862, '😟', 'factor_money_worries'],
      [863, '🐖', 'factor_saved_money'], [864, '🛍️', 'factor_treat'], [865, '💸', 'factor_impulse_purchase'],
    ],
  },
  {
    id: 18, title: 'factor_occupation', icon: 'g_2', isOn: false,
    factors: [
      [880, '🕗', 'factor_long_work_day'], [881, '⏳', 'factor_deadline'], [882, '🌃', 'factor_night_shift'],
      [883, '🏡', 'factor_home_office'], [884, '🚄', 'factor_business_trip'], [885, '👏', 'factor_praise'],
      [886, '💢', 'factor_work_trouble'], [887, '🔎', 'factor_job_hunting'], [888, '🏖️', 'factor_day_off'],
      [889, '🤒', 'factor_sick_leave'],
    ],
  },
  {
    id: 19, title: 'factor_intellectual', icon: 'br_1', isOn: false,
    factors: [
      [900, '📖', 'factor_reading'], [901, '🎓', 'factor_learning'], [902, '🧩', 'factor_puzzle'],
      [903, '✍️', 'factor_writing'], [904, '🎸', 'factor_music'], [905, '🎨', 'factor_crafts'],
    ],
  },
  {
    id: 20, title: 'factor_location', icon: 'e_4', isOn: false,
    factors: [
      [920, '🏠', 'factor_at_home'], [921, '🏢', 'factor_office'], [922, '🏙️', 'factor_city'],
      [923, '🌾', 'factor_countryside'], [924, '🌲', 'factor_forest'], [925, '🌊', 'factor_sea'],
      [926, '⛰️', 'factor_mountains'], [927, '🚗', 'factor_on_the_road'],
    ],
  },
  {
    id: 21, title: 'factor_air_pollution', icon: 'e_1', isOn: false,
    factors: [
      [940, '🌫️', 'factor_smog'], [941, '🚗', 'factor_traffic_fumes'], [942, '🔥', 'factor_wood_smoke'],
      [943, '🚬', 'factor_cigarette_smoke'], [944, '🏗️', 'factor_dust'], [945, '🎨', 'factor_solvents'],
    ],
  },
  {
    id: 22, title: 'factor_environmental', icon: 'e_2', isOn: false,
    factors: [
      [960, '📢', 'factor_noise'], [961, '💡', 'factor_bright_light'], [962, '🍄', 'factor_mold'],
      [963, '🐈', 'factor_pets'], [964, '🧹', 'factor_house_dust'], [965, '🏜️', 'factor_dry_air'],
      [966, '🥵', 'factor_warm_rooms'], [967, '🥶', 'factor_cold_rooms'], [968, '🧽', 'factor_cleaning_agents'],
    ],
  },
  {
    id: 23, title: 'factor_spiritual', icon: 'y_1', isOn: false,
    factors: [
      [980, '🙏', 'factor_prayer'], [981, '🕯️', 'factor_worship'], [982, '🌻', 'factor_gratitude'],
      [983, '🧘', 'factor_yoga'], [984, '🤫', 'factor_silence'], [985, '🌿', 'factor_in_nature'],
    ],
  },
  {
    id: 24, title: 'factor_stool', icon: 'st_1', isOn: false,
    factors: [
      [1000, '💨', 'factor_gas'], [1001, '🩸', 'factor_blood'], [1002, '😣', 'factor_straining'],
      [1003, '⚡️', 'factor_urgency'], [1004, '🫧', 'factor_mucus'], [1005, '✅', 'factor_complete'],
      [1006, '🌗', 'factor_incomplete'], [1007, '😖', 'factor_pain'], [1008, '🌽', 'factor_undigested'],
      [1009, '🌙', 'factor_woke_me'], [1010, '🩲', 'factor_accident'], [1011, '💊', 'factor_laxative'],
    ],
  },
  {
    id: 25, title: 'factor_mood', icon: 'mo_1', isOn: false,
    factors: [
      [1020, '😌', 'factor_calm'], [1021, '😊', 'factor_happy'], [1022, '🤩', 'factor_excited'],
      [1023, '😢', 'factor_sad'], [1024, '😟', 'factor_anxious'], [1025, '😤', 'factor_irritable'],
      [1026, '😠', 'factor_angry'], [1027, '🌀', 'factor_restless'],
    ],
  },
  {
    id: 102, title: 'factor_Nutrition', icon: 'nut_1', isOn: false,
    factors: [
      [1040, '🍳', 'factor_cooked'], [1041, '🍽️', 'factor_ate_out'], [1042, '🕳️', 'factor_skipped_meal'],
      [1043, '🌙', 'factor_late_meal'], [1044, '🍝', 'factor_large_meal'], [1045, '💨', 'factor_ate_fast'],
      [1046, '🌶️', 'factor_spicy'], [1047, '🍟', 'factor_fatty'], [1048, '🍬', 'factor_sugar'],
      [1049, '🥛', 'factor_dairy'], [1050, '🌾', 'factor_gluten'], [1051, '⏱️', 'factor_fasting'],
    ],
  },
  {
    id: 103, title: 'factor_pregnancy', icon: 'pre_1', isOn: false,
    factors: [
      [1060, '👣', 'factor_baby_moves'], [1061, '🤢', 'factor_nausea'], [1062, '🚽', 'factor_vomiting'],
      [1063, '🔥', 'factor_heartburn'], [1064, '🦴', 'factor_back_pain'], [1065, '🦶', 'factor_swollen_feet'],
      [1066, '🎈', 'factor_practice_contractions'], [1067, '🥱', 'factor_tired'], [1068, '🩺', 'factor_checkup'],
      [1069, '💊', 'factor_folic_acid'],
    ],
  },
  {
    id: 104, title: 'factor_urine', icon: 'ur_1', isOn: false,
    factors: [
      [1080, '🔥', 'factor_burning'], [1081, '⚡️', 'factor_urgency'], [1082, '🔁', 'factor_often'],
      [1083, '🌙', 'factor_at_night'], [1084, '💧', 'factor_few_drops'], [1085, '💦', 'factor_leak'],
      [1086, '🩸', 'factor_blood'], [1087, '🟤', 'factor_dark'], [1088, '🌫️', 'factor_cloudy_urine'],
      [1089, '🫧', 'factor_foamy'], [1090, '👃', 'factor_smell'],
    ],
  },
  {
    id: 105, title: 'factor_birth_control', icon: 'bc_1', isOn: false,
    factors: [
      [1100, '💊', 'factor_pill_taken'], [1101, '⏰', 'factor_pill_missed'], [1102, '🛡️', 'factor_condom'],
      [1103, '💍', 'factor_ring'], [1104, '🩹', 'factor_patch'], [1105, '💉', 'factor_injection'],
      [1106, '🌅', 'factor_morning_after'],
    ],
  },
  {
    id: 106, title: 'factor_baby', icon: 'ba_1', isOn: false,
    factors: [
      [1120, '🤱', 'factor_breastfed'], [1121, '🍼', 'factor_bottle'], [1122, '🥣', 'factor_solid_food'],
      [1123, '🧷', 'factor_diaper'], [1124, '😴', 'factor_baby_nap'], [1125, '🌙', 'factor_bad_night'],
      [1126, '😭', 'factor_crying'], [1127, '🦷', 'factor_teething'], [1128, '🌡️', 'factor_fever'],
    ],
  },
  {
    id: 99, title: 'factor_diary', icon: 'di_1', isOn: false,
    factors: [
      [1180, '📌', 'factor_to_remember'], [1181, '🙏', 'factor_gratitude'], [1182, '👪', 'factor_family'],
      [1183, '👯', 'factor_friends'], [1184, '💼', 'factor_occupation'], [1185, '🩺', 'factor_health'],
      [1186, '💡', 'factor_idea'], [1187, '💭', 'factor_dream'], [1188, '⛅️', 'factor_worry'],
      [1189, '🏁', 'factor_milestone'],
    ],
  },
  {
    id: 100, title: 'feeling', icon: 'mo_1', isOn: true,
    factors: [
      [1140, '😊', 'factor_happy'], [1141, '😌', 'factor_calm'], [1142, '🙏', 'factor_grateful'],
      [1143, '🙂', 'factor_content'], [1144, '⚡️', 'factor_energetic'], [1145, '🥰', 'factor_loved'],
      [1146, '🌈', 'factor_hopeful'], [1147, '🏅', 'factor_proud'], [1148, '💪', 'factor_confident'],
      [1149, '🤩', 'factor_excited'], [1150, '🛀', 'factor_relaxed'], [1151, '💡', 'factor_inspired'],
    ],
  },
  {
    id: 101, title: 'feeling', icon: 'mo_1', isOn: true,
    factors: [
      [1160, '😢', 'factor_sad'], [1161, '😟', 'factor_anxious'], [1162, '😰', 'factor_stressed'],
      [1163, '🥱', 'factor_tired'], [1164, '😤', 'factor_irritable'], [1165, '😠', 'factor_angry'],
      [1166, '🥀', 'factor_lonely'], [1167, '🌊', 'factor_overwhelmed'], [1168, '🌀', 'factor_restless'],
      [1169, '😑', 'factor_bored'], [1170, '😔', 'factor_guilty'], [1171, '🌧️', 'factor_hopeless'],
    ],
  },
];
