import { defineConfig } from '@playwright/test';

import { speakingBrowser } from './e2e/voice';

/** Each build of the app has a server of its own, which all tests of that build share. */
const builds = [
  { name: 'development', site: 'dist-test', port: Number(process.env.DEVELOPMENT_PORT || 3101) },
  {
    name: 'production',
    site: 'dist-production',
    port: Number(process.env.PRODUCTION_PORT || 3102),
  },
];

/** Run it through `npm test -- journeys [file]`, which makes the builds and finds the browser. */
export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  // On the fast clock journeys hardly wait: the processors are the limit.
  workers: '100%',
  forbidOnly: Boolean(process.env.CI),
  // Journeys time what they see, and nobody knows what else the machine does meanwhile. So those that
  // failed run once more, alone, and the test command names them. When many fail for good, it stops.
  retries: 1,
  retryStrategy: 'isolated',
  maxFailures: 20,
  expect: { timeout: 10_000 },
  timeout: 60_000,
  globalTimeout: 60 * 60_000,
  reporter: 'list',
  use: {
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    isMobile: true,
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
    screenshot: 'only-on-failure',
    launchOptions: speakingBrowser,
  },
  projects: builds.map(({ name, port }) => ({
    name,
    use: { baseURL: `http://localhost:${port}` },
    // Most journeys are the same in both builds, and are made in one.
    ...(name === 'production' ? { grep: /@production/ } : { grepInvert: /@production/ }),
  })),
  webServer: builds.map(({ site, port }) => ({
    command: `tsx server/index.ts --test --site ${site} --port ${port}`,
    port,
    reuseExistingServer: false,
  })),
});
