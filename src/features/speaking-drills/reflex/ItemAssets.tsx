/*
 * Shows a picture or a video, chosen by the file name in the url, and tells the parent when there
 * is nothing left to wait for. A picture is done when its loading ends, a video when it has played
 * through.
 */
import { StyleSheet } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { VideoLoading } from '#/media/players/VideoLoading';
import { ratioW } from '#/theme/scale';
import { isImage } from '#/utils/file-names';

interface Props {
  url: string;
  /** The picture is there, or the video has ended; or neither will come. */
  onFinish: () => void;
}

/**
 * An error finishes the video too, as a video that can't play never reaches its end.
 */
export const ItemAssets = ({ url, onFinish }: Props) =>
  isImage(url) ? (
    <GlobalImage
      source={{ uri: url }}
      contentFit="contain"
      style={styles.frame}
      onLoadEnd={onFinish}
    />
  ) : (
    <VideoLoading
      source={{ uri: url }}
      resizeMode="contain"
      containerStyle={styles.frame}
      onEnd={onFinish}
      onError={onFinish}
    />
  );

const styles = StyleSheet.create({
  frame: { height: ratioW(100), aspectRatio: 16 / 9, borderRadius: ratioW(12) },
});
