/**
 * The name of every screen. The same text is the route's name and the screen name that analytics gets, so the odd
 * spellings stay.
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
  InstallerSettings: 'Bluetooth InstallerSettings',
} as const;

export const CatalogRoutes = {
  Product: 'Product',
  ProductCategory: 'Product Category',
  ProductData: 'Product Data',
  ProductModel: 'Product Model',
  ProductModelFamily: 'Product Model Family',
  ProductSubCategory: 'Product SubCategory',
  ProductRegistration: 'Product Registration',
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

export const LiteratureDocsTipsRoutes = {
  Literature: 'Literature',
  LiteratureLookup: 'Literature Lookup',
  AssetViewerScreen: 'AssetViewerScreen',
  TechTips: 'Tech Tips',
  TechTipVideos: 'Tech Tip Videos',
} as const;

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

export const ShopMarloRoutes = {
  CartDetails: 'CartDetails',
  ShopMarlo: 'ShopMarlo',
  ProductDetails: 'ProductDetails',
  ShopMarloProducts: 'ShopMarloProducts',
  TabNavigator: 'Tab Navigator',
} as const;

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

/** The equipment flows look their next screen up in here by a name that they put together. */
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

export type RouteName = (typeof AllRoutes)[keyof typeof AllRoutes];
