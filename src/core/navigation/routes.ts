/**
 * The name of every screen. The same text is the route's name and the screen name that analytics gets, so the odd
 * spellings stay. Below each table stand the parameters of its routes; a route that isn't listed there takes none.
 */
import type { BranchStock } from '../data/branchStock';
import type { SystemSetupData, TestingOption, ThermostatSettingGroup } from '../data/thermostatSetup';

/**
 * `as const` keeps each value as its own literal type. Without it the values widen to `string`,
 * and both `RouteName` and the computed keys of the parameter types lose their meaning. Go by the
 * constant and not by its text, since the two can differ: `BrandPreferences` is 'Brand Preferences
 * Edit', while 'Brand Preferences' belongs to the onboarding.
 */
export const AccountRoutes = {
  CreateAccount: 'Create Account',
  CreateAccountAndLogin: 'Create Account And Login',
  CreateAccountCompanyInfo: 'Create Account Company Info',
  CreateAccountEmailVerification: 'Email Verification',
  CreateAccountSplash: 'Create An Account Splash',
  SignIn: 'Sign In',
  DeleteAccount: 'Delete Account',
  BrandPreferences: 'Brand Preferences Edit',
  BrandPreferencesOnboarding: 'Brand Preferences',
  FavoriteStoreOnboarding: 'Favorite store',
  Welcome: 'Welcome',
  StoreLocator: 'Store Locator',
  PrivacyPolicy: 'Privacy Policy',
  LicenseAgreement: 'End User License Agreement',
  TermsAndConditions: 'Terms And Conditions',
} as const;

/**
 * The `undefined` in the union lets Sign In be opened by its name alone as well as with flags, so
 * the screen has to cope with missing parameters.
 */
type AccountParams = {
  /** Who opened the screen in the middle of the thermostat set-up, which goes on after the sign-in. */
  [AccountRoutes.SignIn]: { isFromDealerSelection?: boolean; isFromThermostatSummary?: boolean } | undefined;
};

export const BluetoothRoutes = {
  ActivateEquipment: 'Bluetooth Activate Equipment',
  ConnectMenu: 'Bluetooth Connect Menu',
  FaultsScreen: 'Faults Screen',
  Firmware: 'Bluetooth Firmware',
  FirmwareInstall: 'Bluetooth Firmware Install',
  PairToEquipment: 'Bluetooth Pair To Equipment',
  SystemInfo: 'Bluetooth System Info',
  Thermostat: 'Bluetooth Thermostat',
  ThermostatQRScreen: 'Bluetooth Thermostat QR Screen',
  Troubleshoot: 'Bluetooth Troubleshoot',
  /** No screen: over Bluetooth the settings open as `NFCRoutes.InstallerSetup`, too. */
  InstallerSettings: 'Bluetooth InstallerSettings',
} as const;

type UnitParams = { serialNumber: string; modelNumber: string };

type BluetoothParams = {
  /**
   * All three are plain strings, two of them serial numbers, so the compiler can't notice when
   * they are passed in each other's place.
   */
  [BluetoothRoutes.ActivateEquipment]: { oduSerialNumber: string; oduModelNumber: string; btmSerialNumber: string };
  /** `name` is the label of the tab to open. */
  [BluetoothRoutes.FaultsScreen]: UnitParams & { name: string };
  /**
   * The install needs to know the unit, while `Firmware` is opened by name alone.
   */
  [BluetoothRoutes.FirmwareInstall]: UnitParams;
};

export const CatalogRoutes = {
  Product: 'Product',
  ProductCategory: 'Product Category',
  ProductData: 'Product Data',
  ProductModel: 'Product Model',
  ProductModelFamily: 'Product Model Family',
  ProductSubCategory: 'Product SubCategory',
  ProductRegistration: 'Product Registration',
  /** No screen: the search is part of Home. */
  ProductSearch: 'Product Search',
  RelatedProducts: 'Related Products',
  Parts: 'Parts',
  PartsCrossReference: 'Parts Cross Reference',
  PartsAvailability: 'PartsAvailability',
  Warranty: 'Entitlement Overview',
  WarrantyDetails: 'Warranty Details',
  WarrantyServiceContract: 'Service Contract',
  WarrantyServiceHistory: 'Service History',
  Drawing: 'Drawing',
} as const;

/**
 * One shape for the four warranty routes, so a screen can hand its own parameters on to the next
 * unchanged.
 */
type WarrantyParams = { serialNumber: string; modelNumber: string };
/** The catalog's lists count their steps: three with sub-categories, else two. */
type StepParams = { heading: string; stepCount: 2 | 3 };

type CatalogParams = {
  /**
   * Each field is optional but the object is not: `undefined` isn't part of the type, so the route
   * is no `PlainRoute`, and a caller with nothing to tell still passes `{}`.
   */
  [CatalogRoutes.Product]: { serialNumber?: string; modelNumber?: string; barcodeScanner?: boolean };
  /**
   * A model number is enough to open this screen; the other fields may be missing and can't be
   * relied on.
   */
  [CatalogRoutes.ProductData]: { modelNumber: string; productURN?: string; brand?: string; productName?: string };
  /**
   * `subCategory` is a list of entries here, but a single string in the parameters of
   * `ProductModelFamily`. An entry may lack its name, so `urn` is the field to tell entries apart
   * by.
   */
  [CatalogRoutes.ProductSubCategory]: {
    heading: string;
    category: string;
    subCategory: { urn: string; name?: string }[];
  };
  [CatalogRoutes.ProductModelFamily]: StepParams & { subCategory: string };
  [CatalogRoutes.ProductModel]: StepParams & { product: string };
  /**
   * The whole list travels in the parameters. It may be empty as far as the type goes, and an
   * entry may come without a description.
   */
  [CatalogRoutes.RelatedProducts]: { relatedProducts: { salesPackageId: string; description?: string }[] };
  [CatalogRoutes.Parts]: { modelNumber?: string; productName?: string; serialNumber?: string };
  /** `productName` is the part's description here. */
  [CatalogRoutes.PartsAvailability]: {
    productName?: string;
    itemNo?: string;
    /**
     * The one field that a caller has to know. `Supersession` calls its required field
     * `partNumber`, so parameters can't be passed from one route to the other without renaming.
     */
    partNo: string;
    partsList?: BranchStock[];
  };
  /**
   * `Partial` over `Record` makes six optional strings. As with `Product`, the object itself is
   * still required, even when it is empty.
   */
  [CatalogRoutes.Drawing]: Partial<
    Record<'drawURL' | 'productName' | 'itemNumber' | 'modelNumber' | 'serialNumber' | 'partNumber', string>
  >;
  [CatalogRoutes.Warranty]: WarrantyParams;
  [CatalogRoutes.WarrantyDetails]: WarrantyParams;
  [CatalogRoutes.WarrantyServiceContract]: WarrantyParams;
  [CatalogRoutes.WarrantyServiceHistory]: WarrantyParams;
};

export const OrbisRoutes = {
  FaultsCategory: 'FaultsCategory',
  FaultsList: 'FaultsList',
  TestEquipment: 'Test Equipment',
  SystemCondition: 'SystemCondition',
  SystemConditionVelmoraELT: 'SystemConditionVelmoraELT',
  SystemInformation: 'SystemInformation',
  ConfigurationDetails: 'ConfigurationDetails',
  EntryTierConfigurationDetails: 'EntryTierConfigurationDetails',
  ControlDetails: 'ControlDetails',
  HistoricalData: 'HistoricalData',
  RuntimeReportScreen: 'Runtime Report Screen',
  RuntimeReportLanding: 'Runtime Report Landing',
  RuntimeReportSettings: 'Runtime Report Settings',
  EnergyEvents: 'EnergyEvents',
  Notifications: 'Notifications',
  ComfortProfile: 'ComfortProfile',
  ProductStatus: 'ProductStatus',
  CustomerDetails: 'CustomerDetails',
  CustomerSearch: 'CustomerSearch',
} as const;

/** `type` is "Wall Control", "Indoor Unit" or "Outdoor Unit". Whose it is stands in the store. */
type NamedProduct = { type: string; productName: string };
/**
 * Differs from `NamedProduct` only in the name's field. That keeps the two groups of routes apart:
 * a literal with `productName` doesn't compile for `SystemCondition`.
 */
type NamedEquipment = { type: string; equipmentName: string };
type FaultyEquipment = NamedEquipment & { modelNo: string; serialNo: string };

type OrbisParams = {
  [OrbisRoutes.ControlDetails]: { type: string };
  [OrbisRoutes.FaultsCategory]: FaultyEquipment & { activeCount?: number };
  /**
   * The two texts are the only ones allowed, and the field may be left out, so the list has three
   * cases to handle.
   */
  [OrbisRoutes.FaultsList]: FaultyEquipment & { faultsCategory?: 'ACTIVE' | 'HISTORY' };
  [OrbisRoutes.ConfigurationDetails]: NamedProduct;
  [OrbisRoutes.EntryTierConfigurationDetails]: NamedProduct;
  [OrbisRoutes.ProductStatus]: NamedProduct;
  [OrbisRoutes.SystemInformation]: NamedProduct;
  [OrbisRoutes.HistoricalData]: NamedProduct;
  [OrbisRoutes.Notifications]: NamedProduct;
  [OrbisRoutes.ComfortProfile]: NamedProduct;
  [OrbisRoutes.SystemCondition]: NamedEquipment;
  [OrbisRoutes.SystemConditionVelmoraELT]: NamedEquipment;
  [OrbisRoutes.TestEquipment]: { equipmentName: string };
  [OrbisRoutes.RuntimeReportLanding]: { equipmentName: string };
  /**
   * The report type is compared as exact text, so a new kind of report has to be added to this
   * union before a caller can ask for it.
   */
  [OrbisRoutes.RuntimeReportSettings]: { equipmentName: string; reportType: 'Temperature Report' | 'Humidity Report' };
  /** The dates are ISO texts in the phone's zone. */
  [OrbisRoutes.RuntimeReportScreen]: { startDate: string; endDate: string; esn: string } & Record<
    | 'temperatureEnabled'
    | 'humidityEnabled'
    | 'showIndoorTemperature'
    | 'showOutdoorTemperature'
    | 'showHeatSetpoint'
    | 'showCoolSetpoint'
    | 'showIndoorHumidity'
    | 'showOutdoorHumidity',
    boolean
  >;
  /**
   * There are three ways to arrive: without parameters, with a `companyType` of null, or with a
   * text. When an object is passed, the key must be in it, even if its value is null.
   */
  [OrbisRoutes.CustomerSearch]: { companyType: string | null } | undefined;
};

export const LiteratureDocsTipsRoutes = {
  Literature: 'Literature',
  LiteratureLookup: 'Literature Lookup',
  AssetViewerScreen: 'AssetViewerScreen',
  TechTips: 'Tech Tips',
  TechTipVideos: 'Tech Tip Videos',
} as const;

/**
 * Any field name is accepted in a search, so a misspelt one compiles. Values are limited to simple
 * ones, lists of texts or numbers, and `undefined`; a nested object is refused.
 */
type LiteratureDocsTipsParams = {
  /** The fields of a document search. */
  [LiteratureDocsTipsRoutes.Literature]: Record<
    string,
    string | number | boolean | readonly (string | number)[] | undefined
  >;
  /**
   * Only the address is required. A viewer opened without `fileExtension`, `screenTitle` or `type`
   * is valid, so each of them needs a fallback where it is read.
   */
  [LiteratureDocsTipsRoutes.AssetViewerScreen]: {
    assetUrl: string;
    /** A file's ending, or the back-end's name for a kind of document. */
    fileExtension?: string;
    screenTitle?: string;
    type?: 'literature' | 'sigchart';
  };
  [LiteratureDocsTipsRoutes.TechTipVideos]: { url: string; type: string };
};

/**
 * No parameter type goes with this table, so each of its routes opens by name alone. Names are
 * matched letter by letter: 'Connect to Equipment' has a small "to", 'Connect To Equipment Home' a
 * capital one.
 */
export const NFCRoutes = {
  Diagnostics: 'Diagnostics',
  TroubleshootUI: 'Troubleshoot',
  ContinuousFanAirFlowSettings: 'Continuous Fan AirFlow Settings',
  InstallerSetup: 'Installer Settings',
  SummaryOfChanges: 'SummaryOfChanges',
  NfcConnectMenu: 'NFC Connect Menu',
  NfcSuccessScreen: 'NFC Success Screen',
  ConnectToEquipment: 'Connect to Equipment',
  ConnectToEquipmentHome: 'Connect To Equipment Home',
  NFCFaults: 'NFCFaults',
  SelfTest: 'SelfTest',
} as const;

export const StandaloneScreensRoutes = {
  InteractiveTroubleShoot: 'Interactive Troubleshooting',
  VersionDetails: 'Version Details',
  PolicyDocument: 'Policy Document',
  LegalInfo: 'Legal Info',
  Feedback: 'Feedback',
  Home: 'Home',
  WebView: 'Web View',
  MyJobs: 'My jobs',
  Supersession: 'Supersession',
} as const;

type StandaloneScreensParams = {
  [StandaloneScreensRoutes.InteractiveTroubleShoot]: { screenData?: string } | undefined;
  [StandaloneScreensRoutes.PolicyDocument]: { url: string; type: string };
  [StandaloneScreensRoutes.WebView]: { url: string };
  [StandaloneScreensRoutes.Supersession]: {
    partNumber: string;
    partDesc?: string;
    modelNumber?: string;
    productName?: string;
  };
};

export const ShopMarloRoutes = {
  CartDetails: 'CartDetails',
  ShopMarlo: 'ShopMarlo',
  ProductDetails: 'ProductDetails',
  ShopMarloProducts: 'ShopMarloProducts',
  TabNavigator: 'Tab Navigator',
} as const;

/**
 * `TabNavigator` may be opened without parameters, which names no tab. `goHome` therefore passes
 * `{ screen: 'Home' }` when this route is the app's root.
 */
type ShopMarloParams = {
  /** The product's id in the shop. */
  [ShopMarloRoutes.ProductDetails]: { id: string };
  /** The tab to show. */
  [ShopMarloRoutes.TabNavigator]: { screen: string } | undefined;
};

export const ThermostatRoutes = {
  TroubleShootListingPage: 'TroubleShoot Listing',
  TroubleShootThermostat: 'TroubleShoot Thermostat',
  TestingScreen: 'Testing',
  SystemSetup: 'Thermostat System Setup',
  ThermostatSelection: 'Thermostat Selection',
  ThermostatSummary: 'Thermostat Summary',
  ThermostatTestingSetup: 'Thermostat Testing',
  WiringConfiguration: 'WiringConfiguration',
  AdvancedSettings: 'Advanced Settings',
  CustomizeSettings: 'Customize Settings',
  ConnectionInstructions: 'Connection Instructions',
  DeviceConfirmation: 'Device Confirmation',
  DealerSelection: 'Dealer Selection',
  ConnectedAccessories: 'ConnectedAccessories',
} as const;

/** A step of the set-up that is done again on its own leads back to the summary. */
type SetupStep = { isFromThermostatSummary?: boolean };

/**
 * In most set-up steps the flag can be missing in two ways, with no parameters or with an object
 * that lacks it. Both read as `undefined` through `params?.isFromThermostatSummary`, the same as a
 * first pass through the set-up.
 */
type ThermostatParams = {
  /** What the thermostat's QR code holds: twelve hexadecimal digits. */
  [ThermostatRoutes.ConnectionInstructions]: { scannedDevice?: string } | undefined;
  [ThermostatRoutes.SystemSetup]: SetupStep | undefined;
  /**
   * `systemData` has no default, so unlike its neighbours this step can't be opened by name alone.
   */
  [ThermostatRoutes.ConnectedAccessories]: SetupStep & { systemData: SystemSetupData };
  [ThermostatRoutes.WiringConfiguration]: SetupStep | undefined;
  [ThermostatRoutes.CustomizeSettings]: (SetupStep & { settings?: ThermostatSettingGroup[] }) | undefined;
  [ThermostatRoutes.ThermostatTestingSetup]: SetupStep | undefined;
  /**
   * `Required` takes the question mark off the flag: a caller has to say true or false, where the
   * other steps let it be left out.
   */
  [ThermostatRoutes.TestingScreen]: Required<SetupStep> & { initialSelection: number; testingOptions: TestingOption[] };
  [ThermostatRoutes.TroubleShootThermostat]: SetupStep | undefined;
  /**
   * Has a flag of its own and isn't a `SetupStep`, so `isFromThermostatSummary` in a literal is
   * refused here.
   */
  [ThermostatRoutes.TroubleShootListingPage]: { isFromSettings?: boolean } | undefined;
  [ThermostatRoutes.DealerSelection]: SetupStep | undefined;
  /**
   * The flags tell which screen led here. The type doesn't exclude two at once, so the order in
   * which they are checked matters.
   */
  [ThermostatRoutes.ThermostatSummary]:
    | { isFromDeviceConfirmation?: boolean; isFromCustomizeSettings?: boolean; isFromWiringConfig?: boolean }
    | undefined;
};

/**
 * Keys have to be unique across all tables. A later spread replaces an earlier key of the same
 * name, and the lost text would then drop out of `RouteName`. The literal types survive the
 * spread, so `as const` isn't repeated.
 */
export const AllRoutes = {
  ...AccountRoutes,
  ...BluetoothRoutes,
  ...CatalogRoutes,
  ...OrbisRoutes,
  ...LiteratureDocsTipsRoutes,
  ...NFCRoutes,
  ...StandaloneScreensRoutes,
  ...ShopMarloRoutes,
  ...ThermostatRoutes,
};

/**
 * The union of the texts, not of the keys: 'Sign In' is a member, 'SignIn' is not.
 */
export type RouteName = (typeof AllRoutes)[keyof typeof AllRoutes];

/**
 * A new parameter type takes effect only once it is joined here. Until then `RouteParams` gives
 * its routes `undefined`, and `Destination` refuses their parameters. Texts have to be unique too,
 * because the intersection would demand the parameters of both routes that share one.
 */
type Listed = AccountParams &
  BluetoothParams &
  CatalogParams &
  OrbisParams &
  LiteratureDocsTipsParams &
  StandaloneScreensParams &
  ShopMarloParams &
  ThermostatParams;

/**
 * Looks each name up in `Listed` and falls back to `undefined`. 'Web View' gives `{ url: string
 * }`, so it needs parameters; 'Legal Info' isn't listed and gives `undefined`, which makes it a
 * `PlainRoute`. 'Sign In' is one as well, because its union contains `undefined`.
 */
export type RouteParams = { [Name in RouteName]: Name extends keyof Listed ? Listed[Name] : undefined };

/** The routes that can be opened by their name alone. */
export type PlainRoute = { [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never }[RouteName];

/** A route with its parameters, as the arguments of a call: `navigate(...destination)`. */
export type Destination =
  [name: PlainRoute] | { [Name in keyof Listed]: [name: Name, params: Listed[Name]] }[keyof Listed];
