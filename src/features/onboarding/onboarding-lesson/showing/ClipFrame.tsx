import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VideoLoading } from '#/media/players/VideoLoading';
import { ratioH } from '#/theme/scale';
import { getVideoAnimation } from '#/utils/video-animation';

import { Pictures } from './pictures';

interface Props {
  /** Of a clip of the road. */
  name?: string;
  /** Another number plays the clip from its start, also when it is the same one. */
  play: number;
  /** The clip has ended, or can't be played. */
  onOver?: () => void;
}

/** Plays a clip once, at the top of a screen. Its last picture stays until the next clip shows. */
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
            // Browsers let a silent clip play by itself.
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
