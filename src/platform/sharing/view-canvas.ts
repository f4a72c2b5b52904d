import { whenFontsSettle } from '../drawing/fonts';

/** Pixels for each point, as on a good phone: whoever gets the picture may look at it on one. */
export const SHARPNESS = 3;

/** For all images together (ms). The library alone would wait that long for each few of them. */
const LONGEST_WAIT = 3000;

/** Whether the library will get an image. Then the browser has it at hand. */
async function canRead(image: HTMLImageElement, signal: AbortSignal) {
  // What is still on its way isn't on the page either.
  if (!image.complete) return false;
  const read = async (cache?: RequestCache) => {
    const reply = await fetch(image.src, { signal, cache });
    await reply.blob();
    return reply.ok;
  };
  // Some hosts let a page read an image only if it asks for that. What it shows came without.
  return read().catch(() => read('reload').catch(() => false));
}

/** The addresses of the images that can't be had. */
async function findMissing(view: HTMLElement) {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), LONGEST_WAIT);
  const images = [...view.querySelectorAll<HTMLImageElement>('img[src]')];
  const found = await Promise.all(images.map((image) => canRead(image, aborter.signal)));
  clearTimeout(timer);
  return images.filter((_, place) => !found[place]).map((image) => image.getAttribute('src'));
}

/**
 * For browsers: a part of the page as a picture, with `scale` pixels for each of its own. An image that
 * can't be had leaves a gap.
 */
export async function viewCanvas(view: HTMLElement, scale = window.devicePixelRatio) {
  const [{ snapdom }, missing] = await Promise.all([
    // It is large, and comes with the first picture.
    import('@zumer/snapdom'),
    findMissing(view),
    new Promise<void>(whenFontsSettle),
  ]);
  const awaitedFonts = [...document.fonts].filter(({ status }) => status !== 'loaded');
  return snapdom.toCanvas(view, {
    dpr: scale,
    backgroundColor: '#fff',
    placeholders: false,
    // The toolkit shows many an image as the background of another element.
    exclude: (element) =>
      missing.some(
        (address) =>
          element.getAttribute('src') === address ||
          (element as HTMLElement).style.backgroundImage === `url("${address}")`,
      ),
    excludeFonts: { families: awaitedFonts.map(({ family }) => family.replaceAll('"', '')) },
    // What couldn't be had once would else be missing from all later pictures.
    cache: 'disabled',
  });
}
