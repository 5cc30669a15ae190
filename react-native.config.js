/**
 * A build links a service's native half only when it has the service. Without its files or settings, the phone's own
 * build tools would stop there. They read this file, so they need the same environment as `expo prebuild`.
 */
const { GOOGLE_SERVICES, GOOGLE_SERVICES_IOS, EXPO_PUBLIC_FEATURES = '' } = process.env;

const only = (android, ios) => ({ platforms: { ...(!android && { android: null }), ...(!ios && { ios: null }) } });
const analytics = only(GOOGLE_SERVICES, GOOGLE_SERVICES_IOS);
const records = EXPO_PUBLIC_FEATURES.split(/\s*,\s*/).includes('logRocket');

module.exports = {
  dependencies: {
    '@react-native-firebase/app': analytics,
    '@react-native-firebase/analytics': analytics,
    '@logrocket/react-native': only(records, records),
  },
};
