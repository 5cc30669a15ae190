/*
 * Builds one colour set for each of four brands and finds a set by its key. `brandColors` lays the
 * brand's own values over the shared colours and adds the report icons as getters. The sets are
 * built once, when the module loads, but the icon functions run only when an icon is read.
 */
import type { RGB } from '@cantoo/pdf-lib';
import { type ReportIcons, reportIcons } from './reportIcons';
import { sharedColors } from './sharedColors';

type BrandValues = {
  primary: string;
  primaryDark: string;
  primaryExtraDark: string;
  primaryExtraLight: string;
  /**
   * The higher the number, the lighter the shade. In all four sets 500 and 600 are the same.
   */
  primaryLight: Record<100 | 200 | 300 | 400 | 500 | 600, string>;
  secondaryLight: string;
  secondaryDark: string;
  tertiaryDark: string;
  accent: string;
  /** Marks a setting that was changed. Never a red, which means out of range. */
  changed: string;
  /**
   * Written as `rgb(...)` in the sets below, unlike the hex strings around it, so code that takes
   * colours apart has to handle both forms.
   */
  configLightGray: string;
  osNotificationColor: string;
  /** These two go to the PDF library as they are. */
  shareConfigHeaderBg: RGB;
  shareConfigSubHeaderColor: RGB;
};

/**
 * `Readonly` guards the top level at compile time only; the shades inside `primaryLight` stay
 * writable for the type checker.
 */
export type BrandColors = Readonly<typeof sharedColors & BrandValues & ReportIcons>;

/** As the PDF library takes it, without loading the library. */
export const pdfColor = (red: number, green: number, blue: number) => ({ type: 'RGB', red, green, blue }) as RGB;

/**
 * The order matters: a brand value replaces a shared colour of the same name. `icons` is passed as
 * a function and called anew on each read of an icon. Copying a finished set with a spread reads
 * the getters too, and so calls it.
 */
function brandColors(values: BrandValues, icons: () => ReportIcons): BrandColors {
  return {
    ...sharedColors,
    ...values,
    get EXPORT_INFO_ICON() {
      return icons().EXPORT_INFO_ICON;
    },
    get PRODUCT_INFO_ICON() {
      return icons().PRODUCT_INFO_ICON;
    },
    get DEVICE_SETTINGS_ICON() {
      return icons().DEVICE_SETTINGS_ICON;
    },
    get UNIT_HISTORY_ICON() {
      return icons().UNIT_HISTORY_ICON;
    },
    get RECENT_SYSTEM_FAULTS_ICON() {
      return icons().RECENT_SYSTEM_FAULTS_ICON;
    },
  };
}

export const velmora = brandColors(
  {
    primary: '#2A61D2',
    primaryDark: '#1837A3',
    primaryExtraDark: '#192664',
    primaryExtraLight: '#539AF8',
    primaryLight: { 100: '#3D83ED', 200: '#A3CBF7', 300: '#CFE4FB', 400: '#E2EFFD', 500: '#F1F8FE', 600: '#F1F8FE' },
    secondaryLight: '#B3B8C8',
    secondaryDark: '#596473',
    tertiaryDark: '#596473',
    accent: '#CAE7A0',
    changed: '#2A61D2',
    configLightGray: 'rgb(233,233,233)',
    osNotificationColor: '#3BA5FF',
    shareConfigHeaderBg: pdfColor(0.023, 0.152, 0.247),
    shareConfigSubHeaderColor: pdfColor(0.239, 0.654, 1),
  },
  reportIcons.velmora,
);

/**
 * The primary colour is a red here, so `changed` takes the shared blue, where the other three sets
 * repeat their primary colour.
 */
export const ostrel = brandColors(
  {
    primary: '#C32D1F',
    primaryDark: '#851E1D',
    primaryExtraDark: '#691813',
    primaryExtraLight: '#EA736B',
    primaryLight: { 100: '#E74E41', 200: '#F1AFAB', 300: '#F7D6D4', 400: '#FAE6E5', 500: '#FDF3F3', 600: '#FDF3F3' },
    secondaryLight: '#C5B3B4',
    secondaryDark: '#705859',
    tertiaryDark: '#705859',
    accent: '#E0FE99',
    changed: sharedColors.blue,
    configLightGray: 'rgb(233,233,233)',
    osNotificationColor: '#EA736B',
    shareConfigHeaderBg: pdfColor(0.403, 0.035, 0.066),
    shareConfigSubHeaderColor: pdfColor(0.901, 0.298, 0),
  },
  reportIcons.ostrel,
);

/**
 * Also serves as the set for missing and unknown keys, so a change here shows there as well.
 */
export const zul = brandColors(
  {
    primary: '#2F6B9F',
    primaryDark: '#1D4371',
    primaryExtraDark: '#132C58',
    primaryExtraLight: '#49A898',
    primaryLight: { 100: '#3E8F97', 200: '#9DD0D4', 300: '#CCE6EA', 400: '#E1F1F2', 500: '#F0F8F9', 600: '#F0F8F9' },
    secondaryLight: '#B3B8C8',
    secondaryDark: '#596473',
    tertiaryDark: '#596473',
    accent: '#E0FE99',
    changed: '#2F6B9F',
    configLightGray: 'rgb(233,233,233)',
    osNotificationColor: '#3E8F97',
    shareConfigHeaderBg: pdfColor(0.023, 0.152, 0.247),
    shareConfigSubHeaderColor: pdfColor(0, 0.709, 0.635),
  },
  reportIcons.zul,
);

export const daxo = brandColors(
  {
    primary: '#2F2F2F',
    primaryDark: '#171717',
    primaryExtraDark: '#000000',
    primaryExtraLight: '#818181',
    primaryLight: { 100: '#595959', 200: '#BDBDBD', 300: '#DEDEDE', 400: '#EBEBEB', 500: '#F5F5F5', 600: '#F5F5F5' },
    secondaryLight: '#999999',
    secondaryDark: '#5B5B5B',
    tertiaryDark: '#596473',
    accent: '#BADC68',
    changed: '#2F2F2F',
    configLightGray: 'rgb(233,233,233)',
    osNotificationColor: '#818181',
    shareConfigHeaderBg: pdfColor(0.023, 0.152, 0.247),
    shareConfigSubHeaderColor: pdfColor(0, 0.709, 0.635),
  },
  reportIcons.daxo,
);

/**
 * A Map finds nothing but its own four keys, whereas a plain object would also answer to inherited
 * names such as "constructor". Keys are case-sensitive: "Ostrel" is unknown and gives the colours
 * of zul.
 */
const brands = new Map<string | undefined, BrandColors>(Object.entries({ velmora, ostrel, zul, daxo }));

/** The colour set of a brand; that of zul for any key that isn't one of the four. */
export const getColors = (brandKey?: string) => brands.get(brandKey) ?? zul;
