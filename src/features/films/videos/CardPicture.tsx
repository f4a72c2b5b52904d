import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { usePictureWatch } from '#/components/loaders/use-picture-watch';
import type { ImageProps } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { absoluteStyle } from '#/theme/sizes';

interface PictureProps {
  uri: string;
  fit?: 'cover' | 'contain';
  watch?: Pick<ImageProps, 'onLoad' | 'onError'>;
}

interface Props extends Pick<PictureProps, 'fit'> {
  uri?: string;
  /**
   * The name under which monitoring measures how long the picture takes to load. If absent, it isn't
   * measured.
   */
  watchedAs?: string;
  style: StyleProp<ViewStyle>;
  /** Shown on top of the picture. */
  children?: ReactNode;
}

/** The picture of a film or topic. Without a `uri`, a grey area. */
export const CardPicture = ({ uri, fit, watchedAs, style, children }: Props) => (
  <View style={[styles.frame, style]}>
    {!!uri &&
      (watchedAs ? (
        <WatchedPicture uri={uri} fit={fit} name={watchedAs} />
      ) : (
        <Picture uri={uri} fit={fit} />
      ))}
    {children}
  </View>
);

const Picture = ({ uri, fit = 'cover', watch }: PictureProps) => (
  <GlobalImage
    // The server may send something other than a string, which would break the whole screen.
    source={{ uri: String(uri) }}
    alt=""
    contentFit={fit}
    style={styles.picture}
    {...watch}
  />
);

function WatchedPicture({ name, ...picture }: PictureProps & { name: string }) {
  return <Picture {...picture} watch={usePictureWatch(name, picture.uri)} />;
}

const styles = StyleSheet.create({
  frame: { backgroundColor: CommonColors.bg1, overflow: 'hidden' },
  picture: { position: 'absolute', ...absoluteStyle },
});
