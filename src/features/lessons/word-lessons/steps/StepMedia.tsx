import { useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Shimmer } from '#/components/loaders/Shimmer';
import { LessonVideoView, type VideoViewHandle } from '#/media/players/LessonVideoView';
import { ratioW } from '#/theme/scale';

/** The height of a video that is as wide as the screen. Videos have a ratio of 16 to 9. */
export const VIDEO_HEIGHT = ratioW(211);

const LEAST_SHARE = 0.5;

interface Props {
  uri?: string;
  isVideo?: boolean;
  height: number;
  /**
   * On a short screen, the picture shrinks to leave room for the question, but not below this share of
   * `height`.
   */
  leastShare?: number;
  isLoading?: boolean;
  video?: Ref<VideoViewHandle>;
  isDisablePlay?: boolean;
  onError?: () => void;
}

/** The picture or video at the top of a step. If it is missing or broken, its space stays empty. */
export function StepMedia({ height, leastShare = LEAST_SHARE, isLoading, ...media }: Props) {
  return (
    <View style={[styles.room, { minHeight: height * leastShare, maxHeight: height }]}>
      {isLoading ? <Shimmer style={styles.placeholder} /> : <Media key={media.uri} {...media} />}
    </View>
  );
}

function Media({
  uri,
  isVideo,
  video,
  isDisablePlay,
  onError,
}: Omit<Props, 'height' | 'leastShare'>) {
  const [isBroken, setBroken] = useState(false);
  if (!uri || isBroken) return null;

  const shown = {
    source: { uri },
    style: StyleSheet.absoluteFill,
    onError() {
      setBroken(true);
      onError?.();
    },
  };
  return isVideo ? (
    <LessonVideoView {...shown} ref={video} autoPlay isDisablePlay={isDisablePlay} />
  ) : (
    <GlobalImage {...shown} contentFit="contain" accessibilityLabel="Hình minh hoạ" />
  );
}

const styles = StyleSheet.create({
  room: { flexGrow: 1 },
  placeholder: { borderRadius: 0 },
});
