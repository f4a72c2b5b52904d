import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { useTimers } from '#/hooks/timers';
import { VideoLoading } from '#/media/players/VideoLoading';
import { ratioW } from '#/theme/scale';
import { isImage } from '#/utils/file-names';

/** Milliseconds after which the conversation no longer waits for a picture. */
const PATIENCE = 8000;

interface Props {
  url: string;
  /**
   * Called when the picture has loaded or the video has ended, when either has failed, or when the picture
   * takes too long. May be called twice.
   */
  onFinish: () => void;
}

function Picture({ url, onFinish }: Props) {
  const giveUp = useEffectEvent(onFinish);
  const after = useTimers();
  useEffect(() => after(PATIENCE, () => giveUp()), [after]);

  return (
    <GlobalImage
      source={{ uri: url }}
      contentFit="contain"
      style={styles.frame}
      onLoadEnd={onFinish}
    />
  );
}

export const ItemAssets = ({ url, onFinish }: Props) =>
  isImage(url) ? (
    <Picture url={url} onFinish={onFinish} />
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
