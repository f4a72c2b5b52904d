import {
  StyleSheet,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';

import { Image, prefetchImages, type ImageProps } from './image';

/**
 * An image style. In browsers, an HTML image gets it unchanged, and wouldn't understand the properties that
 * are excluded here.
 */
type PictureStyle = ImageStyle & {
  [Name in 'marginHorizontal' | 'marginVertical' | 'transform']?: never;
};

export interface PictureProps extends Pick<
  ImageProps,
  'accessibilityLabel' | 'alt' | 'aria-hidden' | 'onError' | 'onLoad' | 'onLoadEnd' | 'onLoadStart'
> {
  /** A URL or a bundled picture. */
  source?: ImageSourcePropType | string | null;
  /** Defaults to `cover`. */
  contentFit?: 'cover' | 'contain' | 'fill';
  style?: StyleProp<PictureStyle>;
}

/**
 * Whether the source's URL isn't a string. The server may send such a URL, and the image library would
 * crash.
 */
const hasNoAddress = (source: PictureProps['source']) =>
  !!source &&
  typeof source === 'object' &&
  'uri' in source &&
  !!source.uri &&
  typeof source.uri !== 'string';

/**
 * Shows a picture. In browsers, it is far cheaper than React Native's `Image`, which matters in the rows of
 * lists.
 */
export const Picture = ({ source, style, ...props }: PictureProps) => (
  <Image {...props} source={hasNoAddress(source) ? null : source} style={[filling(style), style]} />
);

/**
 * Returns a size of 100% for each dimension that a picture's style leaves open. Otherwise the picture would
 * have no height. If the style sets two opposite edges, they already determine the size. 100% would then be
 * wrong, because phones calculate it without the container's padding.
 */
function filling(style: PictureProps['style']): ImageStyle {
  const { top, right, bottom, left } = StyleSheet.flatten(style) ?? {};
  return {
    width: left === undefined || right === undefined ? '100%' : undefined,
    height: top === undefined || bottom === undefined ? '100%' : undefined,
  };
}

export type GroundProps = Pick<PictureProps, 'contentFit' | 'style'> & {
  source: ImageSourcePropType;
};

/** A bundled picture as a background, for example of a card. */
export const Ground = (props: GroundProps) => <Image {...props} />;

/** Preloads a picture. Those that are bundled with the app are on the phone already. */
export const loadPicture = async (source: ImageSourcePropType | string): Promise<unknown> =>
  typeof source === 'string' ? prefetchImages(source) : undefined;
