import { Image as LibraryImage, type ImageProps } from 'expo-image';

export type { ImageProps, ImageSource } from 'expo-image';

/**
 * Shows a picture. Most pictures only adorn, so a screen reader skips those without `alt`. The library's own
 * picture has no name in browsers unless it gets an `accessibilityLabel`, and a screen reader would then say
 * the name of its file.
 */
export const Image = ({ alt = '', accessibilityLabel = alt, ...props }: ImageProps) => (
  <LibraryImage {...props} accessibilityLabel={accessibilityLabel} />
);

/** Loads pictures that will be shown soon. If that fails, they load once they are shown. */
export const prefetchImages = (addresses: string | string[]): Promise<unknown> =>
  LibraryImage.prefetch(addresses).catch(() => {});
