/** What every new window makes ready, and no journey uses: its address bar's popups, a spare page. */
const UNUSED = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'SpareRendererForSitePerProcess'];

/**
 * Only the last such list counts, so ours repeats from the runner's own what keeps routes, frames and
 * closing windows in order, and the browser off the net.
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
 * Launch options of a browser whose microphone hears a WAV file, over and over. A file of journeys
 * that takes options of its own has the workers start anew for it.
 */
export const browserThatHears = (file: string) => ({
  executablePath: process.env.CHROMIUM,
  args: [
    '--no-sandbox',
    `--disable-features=${[...UNUSED, ...OFF_FOR_THE_RUNNER]}`,
    // Journeys side by side are short of processors, and a page is gone before optimising pays.
    '--js-flags=--no-turbofan --no-maglev --single-threaded-gc',
    '--in-process-gpu',
    '--use-fake-device-for-media-stream',
    // Two pages of one machine hear each other.
    '--allow-loopback-in-peer-connection',
    `--use-file-for-fake-audio-capture=${file}`,
  ],
});
