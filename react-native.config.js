const { existsSync, readFileSync } = require('node:fs');
const { parseEnv } = require('node:util');

// Gradle and CocoaPods ask for this file by themselves, and know nothing of the file with the settings.
const file = `${__dirname}/.env`;
const isWanted = !process.env.EXPO_NO_DOTENV && existsSync(file);
const settings = { ...(isWanted && parseEnv(readFileSync(file, 'utf8'))), ...process.env };

/** The native half of an outside service goes only into builds that have its key. */
const absent = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: {
    ...(!settings.KEY_DATA_DOG && { '@datadog/mobile-react-native': absent }),
    ...(!settings.ADJUST_KEY && { 'react-native-adjust': absent }),
  },
};
