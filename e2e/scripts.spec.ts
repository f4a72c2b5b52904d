import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { button, expect, test } from './test';

const SCRIPTS = '/_expo/static/js/web/';
const folder = join(__dirname, '../dist-production', SCRIPTS);
const read = (name: string) => readFileSync(join(folder, name));

/**
 * The limit for the scripts that load before the first button appears, in bytes. A new screen adds hardly
 * anything to them, because its code loads later.
 */
const MOST_AT_START = 1_700_000;

test('the scripts up to the first button stay below their limit @production', async ({ page }) => {
  // The popups and tabs load 300 ms after the start, or later. On a slow machine that would be before the
  // button appears, and they would count, too. So timers of that length never fire here.
  await page.addInitScript(() => {
    const start = window.setTimeout;
    const hold = (action: () => void, wait = 0) => start(wait < 300 ? action : () => {}, wait);
    window.setTimeout = hold as typeof setTimeout;
  });
  const names = new Set<string>();
  page.on('request', (request) => {
    const [, name] = request.url().split(SCRIPTS);
    if (name) names.add(name);
  });
  await page.goto('/');
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();

  const bytes = [...names].reduce((total, name) => total + read(name).length, 0);
  const kilobytes = (count: number) => Math.round(count / 1000);
  console.log(
    `» Scripts up to the first button: ${kilobytes(bytes)} of ${kilobytes(MOST_AT_START)} kB`,
  );
  expect([...names]).toContainEqual(expect.stringMatching(/^App-/));
  expect(bytes, [...names].join(', ')).toBeLessThanOrEqual(MOST_AT_START);
});

test("no script contains the debug tools or a widget's demo page @production", () => {
  const names = readdirSync(folder).filter((name) => name.endsWith('.js'));
  expect(names.length).toBeGreaterThan(1);
  expect(names.filter((name) => /Debug tools|\.demo\.tsx/.test(read(name).toString()))).toEqual([]);
});

test('a screen whose shared code is missing opens after a retry @production', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  // The screen's own file arrives, but must not run without the shared files.
  await page.route(`**${SCRIPTS}shared-*`, (route) => route.abort());
  await page.getByText('Bắt đầu ngay').click();
  const retry = button(page, 'Thử lại');
  await expect(retry).toBeVisible();

  await page.unrouteAll();
  await retry.click();
  await expect.poll(() => server.received('/learnfeed/branches')).not.toEqual([]);
  await expect(retry).toBeHidden();
});
