/**
 * Browser features that every new browser window prepares, though no journey uses them: the popups of the
 * address bar and a spare page.
 */
const UNUSED = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'SpareRendererForSitePerProcess'];

/**
 * Browser features that would interfere with intercepted requests, with frames or with closing a window, or
 * would use the network. The test runner turns them off itself, but Chromium only obeys the last
 * `--disable-features` that it gets. That is ours, so it must contain them, too.
 */
const OFF_FOR_THE_RUNNER = [
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsFirstBalancedModeAutoEnable',
  'HttpsUpgrades',
  'LensOverlay',
  'MediaRouter',
  'NetworkTimeServiceQuerying',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'SuppressFullscreenFromUnfocusedView',
  'TcpPortRandomizationWin',
  'ThirdPartyStoragePartitioning',
];

/**
 * Returns the launch options of a browser whose microphone plays a WAV file in a loop. Most test files
 * should use the same options, because the test runner restarts its workers when the options change.
 */
export const browserThatHears = (file: string) => ({
  executablePath: process.env.CHROMIUM,
  args: [
    '--no-sandbox',
    `--disable-features=${[...UNUSED, ...OFF_FOR_THE_RUNNER]}`,
    // Saves processor time, which is scarce while journeys run side by side. Pages close too soon for
    // optimised scripts to pay off.
    '--js-flags=--no-turbofan --no-maglev --single-threaded-gc',
    '--in-process-gpu',
    '--use-fake-device-for-media-stream',
    // Lets calls connect two pages on the same machine.
    '--allow-loopback-in-peer-connection',
    `--use-file-for-fake-audio-capture=${file}`,
  ],
});
