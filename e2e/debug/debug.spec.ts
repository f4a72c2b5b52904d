/*
 * Opens the same debug address in both kinds of build.
 */
import { expect, test } from '../test';

const widgetPage = '/NETWORK_LOGGER_SCREEN?widget=GlobalButton';

test('a development build shows a widget on a page of its own', async ({ page }) => {
  await page.goto(widgetPage);
  await expect(page.getByText('GlobalButton')).toBeVisible();
});

test('a production build has no debug pages @production', async ({ page }) => {
  await page.goto(widgetPage);
  // A blank page hides the widget too, so the app must have drawn something first.
  await expect(page.locator('#root')).not.toBeEmpty();
  await expect(page.getByText('GlobalButton')).toBeHidden();
});
