/**
 * Features that every new browser window prepares, and no journey uses: the popups of the address bar and a
 * spare page.
 */
const UNUSED = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'SpareRendererForSitePerProcess'];

/**
 * Features that have to stay off, taken from the test runner's own list. They would disturb routes, frames
 * and closing windows, or use the network. Chromium only obeys the last such list, which is ours.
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
 * Returns the launch options of a browser whose microphone plays a WAV file in a loop. A test file that sets
 * launch options of its own restarts the workers.
 */
export const browserThatHears = (file: string) => ({
  executablePath: process.env.CHROMIUM,
  args: [
    '--no-sandbox',
    `--disable-features=${[...UNUSED, ...OFF_FOR_THE_RUNNER]}`,
    // Journeys run side by side and are short of processors. Pages live too briefly for optimised scripts to
    // pay off.
    '--js-flags=--no-turbofan --no-maglev --single-threaded-gc',
    '--in-process-gpu',
    '--use-fake-device-for-media-stream',
    // Lets calls connect two pages on the same machine.
    '--allow-loopback-in-peer-connection',
    `--use-file-for-fake-audio-capture=${file}`,
  ],
});
