import { whenFontsSettle } from '../drawing/fonts';

/** Pixels per point of a picture that is shared or saved, as on the screens of good phones. */
export const SHARPNESS = 3;

/**
 * How long to wait for all images in a view, in milliseconds. Those that haven't loaded by then are left
 * out. Otherwise the library that draws the view would load them a few at a time, and wait up to three
 * seconds for each group.
 */
const LONGEST_WAIT = 3000;

/**
 * Whether the library that draws the view can load an image. If it can, the browser has now cached the
 * image.
 */
async function canRead(image: HTMLImageElement, signal: AbortSignal) {
  // An image that is still loading isn't visible on the page either, so it is left out.
  if (!image.complete) return false;
  const read = async (cache?: RequestCache) => {
    const reply = await fetch(image.src, { signal, cache });
    await reply.blob();
    return reply.ok;
  };
  // Some servers let a page read an image only if the page has asked for that (CORS). The cached image was
  // loaded without asking, so it may have to be loaded again.
  return read().catch(() => read('reload').catch(() => false));
}

/** Returns the URLs of the images that can't be read. */
async function findMissing(view: HTMLElement) {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), LONGEST_WAIT);
  const images = [...view.querySelectorAll<HTMLImageElement>('img[src]')];
  const found = await Promise.all(images.map((image) => canRead(image, aborter.signal)));
  clearTimeout(timer);
  return images.filter((_, place) => !found[place]).map((image) => image.getAttribute('src'));
}

/**
 * Draws a part of the page onto a canvas, with `scale` pixels for each pixel of the page. Only for browsers.
 * An image that can't be read leaves a gap.
 */
export async function viewCanvas(view: HTMLElement, scale = window.devicePixelRatio) {
  const [{ snapdom }, missing] = await Promise.all([
    // The library is large, so it only loads with the first picture.
    import('@zumer/snapdom'),
    findMissing(view),
    new Promise<void>(whenFontsSettle),
  ]);
  const awaitedFonts = [...document.fonts].filter(({ status }) => status !== 'loaded');
  return snapdom.toCanvas(view, {
    dpr: scale,
    backgroundColor: '#fff',
    placeholders: false,
    // React Native Web shows many images as the background of another element.
    exclude: (element) =>
      missing.some(
        (address) =>
          element.getAttribute('src') === address ||
          (element as HTMLElement).style.backgroundImage === `url("${address}")`,
      ),
    excludeFonts: { families: awaitedFonts.map(({ family }) => family.replaceAll('"', '')) },
    // Otherwise an image that failed to load once would be missing from all later pictures.
    cache: 'disabled',
  });
}
