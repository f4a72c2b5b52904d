const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const { ensureToolsAvailable, getMainApplicationOrThrow } = AndroidConfig.Manifest;

const SERVICE = 'com.oney.WebRTCModule.MediaProjectionService';

/**
 * Removes the service with which the library for calls could share the screen, because the app never does
 * that. Google Play may refuse apps that have such a service and also start when the phone boots, as this
 * one does for its notifications.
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
