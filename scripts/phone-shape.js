const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const KEEPS_ITS_SHAPE = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

/**
 * Screens are laid out once, for an upright phone. Without this, tablets and unfolded phones would turn and
 * stretch the app, whatever its `orientation` says, and half a screen would cut it off. They show it in the
 * shape of a phone instead. Apps for Android 17 (API level 37) can't ask for that any more.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    activity.$['android:resizeableActivity'] = 'false';
    // The shortest phones have 16:9, less their buttons. More would put bars beside the app there.
    activity.$['android:minAspectRatio'] = '1.6';
    activity.property = [{ $: { 'android:name': KEEPS_ITS_SHAPE, 'android:value': 'true' } }];
    return mod;
  });
