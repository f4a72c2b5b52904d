const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/**
 * Keeps the last word of texts on screen. Since Android 15, the system breaks a line by the drawn edges of its
 * letters, but React Native has measured the text without what stands out, such as the horn of an "ư". A word
 * that just fitted would move to a further line, for which there is no room.
 */
module.exports = (config) =>
  withAndroidStyles(config, (mod) => {
    mod.modResults = AndroidConfig.Styles.assignStylesValue(mod.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return mod;
  });
