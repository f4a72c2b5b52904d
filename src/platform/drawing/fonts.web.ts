import { onReconnected } from '../start-up/reconnected';

const files: Record<string, string> = {
  'BeVietnamPro-Light': require('@expo-google-fonts/be-vietnam-pro/300Light/BeVietnamPro_300Light.ttf'),
  'BeVietnamPro-Regular': require('@expo-google-fonts/be-vietnam-pro/400Regular/BeVietnamPro_400Regular.ttf'),
  'BeVietnamPro-Medium': require('@expo-google-fonts/be-vietnam-pro/500Medium/BeVietnamPro_500Medium.ttf'),
  'BeVietnamPro-SemiBold': require('@expo-google-fonts/be-vietnam-pro/600SemiBold/BeVietnamPro_600SemiBold.ttf'),
  'BeVietnamPro-Bold': require('@expo-google-fonts/be-vietnam-pro/700Bold/BeVietnamPro_700Bold.ttf'),
  'Qwigley-Regular': require('@expo-google-fonts/qwigley/Qwigley_400Regular.ttf'),
};

/**
 * Tells the browser where the fonts are. It loads each one when a text first uses it, and shows that text in
 * a plain font until then. Fonts that have failed to load are loaded again once the browser is back online.
 */
export function declareFonts() {
  const style = document.createElement('style');
  style.textContent = Object.entries(files)
    .map(([name, uri]) => `@font-face{font-family:"${name}";src:url("${uri}");font-display:swap}`)
    .join('');
  document.head.append(style);
  onReconnected(() => {
    renewFailed(style.sheet!);
    loadFonts();
  });
}

/** Declares the fonts that have failed anew. Otherwise the browser would never try to load them again. */
function renewFailed(sheet: CSSStyleSheet) {
  const failed = [...document.fonts].filter(({ status }) => status === 'error');
  // Some browsers return a font's name in quotes.
  const names = failed.map(({ family }) => family.replaceAll('"', ''));
  [...sheet.cssRules].forEach(({ cssText }, place) => {
    if (!names.some((name) => cssText.includes(name))) return;
    sheet.deleteRule(place);
    sheet.insertRule(cssText, place);
  });
}

/** Loads the fonts that no text has used yet, so that the next screens don't show in a plain font first. */
export const loadFonts = () => document.fonts.forEach((font) => void font.load().catch(() => {}));

/** How long `whenFontsSettle` waits for fonts at most, in milliseconds. */
const LONGEST_WAIT = 1500;

/**
 * Calls `run` once the texts have their final font and can be measured, or at once if they already have it.
 */
export function whenFontsSettle(run: () => void) {
  // Reading a size forces a layout, which starts loading any fonts that new texts need.
  void document.body.offsetWidth;
  if (document.fonts.status === 'loaded') return run();
  const tooLong = new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT));
  void Promise.race([document.fonts.ready, tooLong]).then(run);
}
