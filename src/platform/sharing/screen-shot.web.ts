import type { View } from 'react-native';

import type { ScreenShot } from './screen-shot';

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

/** The library that draws the page into a picture is large: it comes with the first report. */
export async function screenShot(view?: View | null): Promise<ScreenShot> {
  try {
    const { captureRef, captureScreen } = await import('react-native-view-shot');
    const picture = { format: 'jpg', result: 'data-uri' } as const;
    const restoreImages = showImagesAsBackgrounds();
    const taking = view
      ? captureRef(view, { ...picture, quality: 1 })
      : captureScreen({ ...picture, quality: 0.8 });
    // The library has copied the page by now, and draws from the copy.
    restoreImages();
    return { uri: await taking };
  } catch (error) {
    return { error };
  }
}
