import type { ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { usePictureWatch } from '#/components/loaders/use-picture-watch';
import { CommonColors } from '#/theme/colors';
import { absoluteStyle } from '#/theme/sizes';

interface PictureProps {
  uri: string;
  fit?: 'cover' | 'contain';
  watch?: Pick<ImageProps, 'onLoad' | 'onError'>;
}

interface Props extends Pick<PictureProps, 'fit'> {
  uri?: string;
  /** Under this name, monitoring hears how long the learner waits for the picture. */
  watchedAs?: string;
  style: StyleProp<ViewStyle>;
  /** What lies on the picture. */
  children?: ReactNode;
}

/** The picture of a film or topic; a grey field where there is none. */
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
    // An address that is no text would break the whole screen.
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
