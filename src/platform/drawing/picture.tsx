import { Image, type ImageProps } from 'expo-image';
import {
  StyleSheet,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';

/** Browsers take the style as it is, and know none of these. */
type PictureStyle = ImageStyle & {
  [Name in 'marginHorizontal' | 'marginVertical' | 'transform']?: never;
};

export interface PictureProps extends Pick<
  ImageProps,
  'accessibilityLabel' | 'alt' | 'aria-hidden' | 'onError' | 'onLoad' | 'onLoadEnd' | 'onLoadStart'
> {
  /** An address, or a packaged picture. */
  source?: ImageSourcePropType | string | null;
  /** `cover` when absent. */
  contentFit?: 'cover' | 'contain' | 'fill';
  style?: StyleProp<PictureStyle>;
}

/** The library breaks the whole screen where the server has sent something else than a text. */
const hasNoAddress = (source: PictureProps['source']) =>
  !!source &&
  typeof source === 'object' &&
  'uri' in source &&
  !!source.uri &&
  typeof source.uri !== 'string';

/** The picture for rows of lists: in browsers it costs a fraction of the toolkit's own. */
export const Picture = ({ source, style, ...props }: PictureProps) => (
  <Image {...props} source={hasNoAddress(source) ? null : source} style={[filling(style), style]} />
);

/**
 * A picture fills what its style leaves open, as in browsers. The library would give it no height. Between
 * two edges it needs none: phones would leave the padding around it out of the 100%.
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

/** A packaged picture behind what a card shows. */
export const Ground = (props: GroundProps) => <Image {...props} />;

/** Loads a picture that is about to show. */
export const loadPicture = (address: string): Promise<unknown> => Image.prefetch(address);
