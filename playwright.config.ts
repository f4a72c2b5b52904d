import { defineConfig } from '@playwright/test';

import { speakingBrowser } from './e2e/voice';

/** The builds of the app that are tested. Each has its own server, which all tests of that build share. */
const builds = [
  { name: 'development', site: 'dist-test', port: Number(process.env.DEVELOPMENT_PORT || 3101) },
  {
    name: 'production',
    site: 'dist-production',
    port: Number(process.env.PRODUCTION_PORT || 3102),
  },
];

/**
 * The settings of the journeys. Run them with `npm test -- journeys [file]`, which also makes the builds and
 * finds the browser.
 */
export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  // One worker for each processor. More would gain nothing, because journeys hardly ever wait: a fast clock
  // shortens the app's own pauses.
  workers: '100%',
  forbidOnly: Boolean(process.env.CI),
  // Journeys depend on timing, so other work on the machine can make one fail. It is then repeated once,
  // alone, after all others. After 20 failures, the tests stop.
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
    // Most journeys behave the same in both builds, so they are only played in the development build.
    ...(name === 'production' ? { grep: /@production/ } : { grepInvert: /@production/ }),
  })),
  webServer: builds.map(({ site, port }) => ({
    command: `tsx server/index.ts --test --site ${site} --port ${port}`,
    port,
    reuseExistingServer: false,
  })),
});
