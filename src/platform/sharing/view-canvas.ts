/**
 * The library stretches every image over its frame, but it does fit backgrounds. So each fitted
 * image shows itself as its own background, until the function that is returned has run.
 */
function showImagesAsBackgrounds() {
  const restores = [...document.images].map((image) => {
    const { objectFit, objectPosition, width } = getComputedStyle(image);
    const { cssText } = image.style;
    if (objectFit === 'contain' || objectFit === 'cover') {
      Object.assign(image.style, {
        backgroundImage: `url(${JSON.stringify(image.currentSrc)})`,
        backgroundSize: objectFit,
        backgroundPosition: objectPosition,
        backgroundRepeat: 'no-repeat',
        // Leaves the image itself no room.
        boxSizing: 'border-box',
        paddingLeft: width,
      });
    }
    return () => (image.style.cssText = cssText);
  });
  return () => restores.forEach((restore) => restore());
}

/** Pixels for each point, as on a good phone: whoever gets the picture may look at it on one. */
export const SHARPNESS = 3;

/** For browsers: a part of the page as a picture, with `scale` pixels for each of its own. */
export async function viewCanvas(view: HTMLElement, scale = window.devicePixelRatio) {
  // The library is large: it comes with the first picture.
  const { default: html2canvas } = await import('html2canvas');
  const restoreImages = showImagesAsBackgrounds();
  const drawing = html2canvas(view, { useCORS: true, scale });
  // The library has copied the page by now, and draws from the copy.
  restoreImages();
  return drawing;
}
