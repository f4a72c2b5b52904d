/** The native half of an outside service goes only into builds that have its key. */
const absent = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: {
    ...(!process.env.KEY_DATA_DOG && { '@datadog/mobile-react-native': absent }),
    ...(!process.env.ADJUST_KEY && { 'react-native-adjust': absent }),
  },
};
