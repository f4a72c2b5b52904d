const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const KEEPS_ITS_SHAPE = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/**
 * Shows the app in the shape of a phone on tablets and unfolded phones, because its screens are laid out
 * only for an upright phone. Otherwise these devices would turn and stretch the app, whatever its
 * `orientation` says, and a split screen would cut it off.
 *
 * Apps for Android 17 (API level 37) can't ask for this any more.
 *
 * Also keeps the open screens when the learner changes the system's font size or language, which our texts
 * ignore. Otherwise Android would build the app anew, and it would begin with its first screen.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    activity.$['android:resizeableActivity'] = 'false';
    // The shortest phones have a ratio of 16:9, and the buttons of the system take some of the height. With
    // a higher minimum, such phones would show bars beside the app.
    activity.$['android:minAspectRatio'] = '1.6';
    const changes = activity.$['android:configChanges'].split('|');
    const kept = new Set([...changes, 'fontScale', 'locale', 'layoutDirection']);
    activity.$['android:configChanges'] = [...kept].join('|');
    activity.property = [{ $: { 'android:name': KEEPS_ITS_SHAPE, 'android:value': 'true' } }];
    return mod;
  });
