const { existsSync, readFileSync } = require('node:fs');
const { parseEnv } = require('node:util');

// Gradle and CocoaPods load this file without the settings in `.env`, so it reads them itself.
const file = `${__dirname}/.env`;
const isWanted = !process.env.EXPO_NO_DOTENV && existsSync(file);
const settings = { ...(isWanted && parseEnv(readFileSync(file, 'utf8'))), ...process.env };

/** Leaves the native code of a library out of the builds. Used for outside services whose key isn't set. */
const absent = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: {
    ...(!settings.KEY_DATA_DOG && { '@datadog/mobile-react-native': absent }),
    ...(!settings.ADJUST_KEY && { 'react-native-adjust': absent }),
  },
};
