/**
 * What one build of the app differs in from another: texts that the build environment gives, each as a variable named
 * `EXPO_PUBLIC_` and the key. A key that a build doesn't define is undefined; `app.config.ts` says which it must define.
 *
 * Whatever stands here can be read out of the finished app.
 */
export type BuildConfiguration = Readonly<Record<BuildKey, string | undefined>>;

export type BuildKey =
  // The build
  /** Brand key: velmora, ostrel, zul or daxo. Its variable alone has another name: `EXPO_PUBLIC_BRAND`. */
  | 'APP_NAME'
  /** Names of the features built in, joined by commas. */
  | 'FEATURES'
  /** Name of the environment, such as "dev" or "staging". */
  | 'ENV'
  /** "true" turns the beta switch on at the first start. */
  | 'BETA'
  /** What a tester types to turn the beta switch on or off. */
  | 'BETA_ACCESS_CODE'
  /** Short id of the revision: nine hexadecimal characters. */
  | 'GIT_COMMIT_SHA'
  /** The app in the Android store. */
  | 'APP_ID_ANDROID'
  /** The app in the iOS store. */
  | 'APP_ID_IOS'
  // Support and legal documents
  /** The support's number as it is shown: "1-800-555-0100". */
  | 'SUPPORT_PHONE'
  /** The same number as a word, where it has one. */
  | 'SUPPORT_PHONE_IN_LETTERS'
  | 'SUPPORT_EMAIL'
  /** The two PDF documents that users agree to at the first start. */
  | 'PRIVACY_POLICY_URL'
  | 'LICENSE_AGREEMENT_URL'
  /** The page that they agree to when they make an account. */
  | 'TERMS_OF_USE_URL'
  // The maker's back-end
  /** Address without a slash at its end. */
  | 'API_HOST'
  /** Basic authorization of the app-token grant. */
  | 'BASIC_AUTH_TOKEN'
  /** User of that grant. */
  | 'AUTH_USER'
  /** Its password. */
  | 'AUTH_PASSWORD'
  /** "appid" header of requests with the app token. */
  | 'API_APPID'
  /** "appid" header of requests with the user's token. */
  | 'PRIVATE_APPID'
  /** Last part of several paths, such as "-stage". */
  | 'ACCOUNT_CREATE_API_ENV'
  /** Site that the warranty service's XML namespace begins with. */
  | 'WARRANTY_SERVICE_URL'
  /** Who gets requests to delete an account. */
  | 'DELETE_ACCOUNT_EMAIL'
  /** Form on which a dealer enrols a new business. */
  | 'SURVEY_MONKEY_LINK'
  /** Parts cross-reference page. */
  | 'XREF_PARTS_URL'
  // Sign-in
  /** Address of the identity provider. */
  | 'OKTA_DOMAIN'
  | 'OKTA_CLIENT_ID'
  /** Scheme of the redirects back into the app. */
  | 'OKTA_URI_SCHEME'
  // Connected systems
  /** Address of the GraphQL API. */
  | 'ORBIS'
  | 'X_API_KEY'
  | 'AUDIENCE'
  /** Address of the remote edit-configuration document. */
  | 'ORBIS_EDIT_CONFIG'
  /** Host of the realtime socket. */
  | 'WS_HOST'
  /** Its address. */
  | 'WS_URL'
  | 'WS_API_KEY'
  // Equipment
  /** Hexadecimal text mixed into the tag password. */
  | 'SALT'
  /** Serial number of a factory-fresh outdoor control; it counts as none. */
  | 'FACTORY_DEFAULT_PCM_SERIAL'
  /** Read as text during the thermostat's Wi-Fi set-up. */
  | 'SERIAL_NUMBER_CHARACTERISTIC_UUID'
  /** Read as hexadecimal during the same set-up. */
  | 'ACCOUNT_BINDING_TOKEN_CHARACTERISTIC_UUID'
  /** Credential service of the equipment Bluetooth modules. */
  | 'VANTREL_AUTH_KEY_API_URL'
  /** Its environment. */
  | 'BLUETOOTH_AUTH_API_ENV'
  /** The three firmware manifests. */
  | 'VFD_MANIFEST_FILE_URL'
  | 'BTM_MANIFEST_FILE_URL'
  | 'DELUXE_BTM_MANIFEST_FILE_URL'
  /** "true" tolerates a wall control whose version can't be read. */
  | 'BYPASS_MISSING_WALL_CONTROL'
  /** Lowest outdoor-control version whose faults are read. */
  | 'MINIMUM_PCM_VERSION_FOR_FAULTS'
  // Outside services
  /** Address of the decision trees. */
  | 'TROUBLESHOOTING_URL'
  /** Session recording. */
  | 'LOG_ROCKET_APP_ID'
  /** Another address of the geocoding service than its usual one. */
  | 'GOOGLE_MAPS_URL'
  | 'GOOGLE_MAPS_API_KEY'
  /** Another address of the video service and of its player than their usual ones. */
  | 'YOUTUBE_URL'
  /** Playlist of the tech tips. */
  | 'TECH_TIP_PLAYLIST_ID'
  | 'TECH_TIP_KEY'
  /** The same service's key for what is known about single videos. */
  | 'TECH_TIP_VIDEOS_KEY'
  /** The brand's site for dealers, which has a page of help with NFC. */
  | 'DEALER_SITE_URL'
  /** Where products are registered. */
  | 'PRODUCT_REGISTRATION_URL'
  // Parts shop
  | 'SHOP_MARLO_ADMIN_ENDPOINT'
  | 'SHOP_MARLO_ADMIN_ACCESS_TOKEN'
  /** Issues the token that signs a user in to the shop. */
  | 'SHOP_MARLO_ADMIN_MULTIPASS_ENDPOINT'
  | 'SHOP_MARLO_STOREFRONT_ENDPOINT'
  | 'SHOP_MARLO_STOREFRONT_ACCESS_TOKEN';
