import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VideoLoading } from '#/media/players/VideoLoading';
import { Image } from '#/platform/drawing/image';
import { ratioH } from '#/theme/scale';
import { getVideoAnimation } from '#/utils/video-animation';

import { Pictures } from './pictures';

interface Props {
  /** The name of a packaged clip: a key of `Videos` in `#/assets/videos`. */
  name?: string;
  /** A new number plays the clip from the start, even if `name` is still the same. */
  play: number;
  /** Called when the clip has ended or can't be played. */
  onOver?: () => void;
}

/** Plays a clip once, at the top of a screen. Its last frame stays until the next clip is ready. */
export function ClipFrame({ name, play, onOver }: Props) {
  const [shown, setShown] = useState({ name, play });
  const clips = shown.play === play ? [shown] : [shown, { name, play }];

  return (
    <View style={styles.frame}>
      <StatusBar style="light" />
      <Image source={Pictures.img_bg_splash} style={styles.background} />
      {clips.map((clip) => {
        const isCurrent = clip.play === play;
        const tellOver = isCurrent ? onOver : undefined;
        return (
          <VideoLoading
            key={clip.play}
            // Browsers autoplay only muted videos.
            muted
            source={getVideoAnimation(clip.name)}
            resizeMode="stretch"
            paused={!isCurrent}
            containerStyle={styles.clip}
            onReadyForDisplay={() => isCurrent && setShown(clip)}
            onEnd={tellOver}
            onError={tellOver}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', height: ratioH(517), overflow: 'hidden' },
  background: { position: 'absolute', bottom: 0, width: '100%', aspectRatio: 375 / 812 },
  clip: { position: 'absolute', bottom: 0, width: '100%', aspectRatio: 1080 / 1490 },
});
