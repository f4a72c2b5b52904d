const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

const SERVICE = 'com.oney.WebRTCModule.MediaProjectionService';

/**
 * Takes out the service by which the library of calls would share the screen, which the app never does.
 * Google Play may refuse an app that has it and also wakes up with the phone, as the notifications do.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = getMainApplicationOrThrow(ensureToolsAvailable(mod.modResults));
    application.service = [
      ...(application.service ?? []).filter(({ $ }) => $['android:name'] !== SERVICE),
      { $: { 'android:name': SERVICE, 'tools:node': 'remove' } },
    ];
    return mod;
  });
