import { Image, type ImageProps } from 'expo-image';
import {
  StyleSheet,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';

/** An image style that also works for an HTML image, which gets it unchanged in browsers. */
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

/** Whether the server has sent a URL that isn't a string, with which the image library would crash. */
const hasNoAddress = (source: PictureProps['source']) =>
  !!source &&
  typeof source === 'object' &&
  'uri' in source &&
  !!source.uri &&
  typeof source.uri !== 'string';

/** The picture to use in the rows of lists. In browsers, it is far cheaper than React Native's `Image`. */
export const Picture = ({ source, style, ...props }: PictureProps) => (
  <Image {...props} source={hasNoAddress(source) ? null : source} style={[filling(style), style]} />
);

/**
 * Makes a picture fill the dimensions that its style leaves open, as in browsers. Otherwise the library
 * would give it no height. Between two opposite edges it needs no size. A size of 100% would be wrong there,
 * because phones leave out the container's padding.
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

/** Preloads a picture that is about to be shown. */
export const loadPicture = (address: string): Promise<unknown> => Image.prefetch(address);
