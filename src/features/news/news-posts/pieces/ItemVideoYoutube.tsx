import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { showError } from '#/components/toasts/toast-facade';
import { PlayDisc } from '#/media/players/PlayDisc';
import { Image } from '#/platform/drawing/image';
import { EmbeddedVideo } from '#/platform/playback/embedded-video';
import { CommonColors } from '#/theme/colors';
import { youTubeIdFromLink } from '#/utils/links';

import { contentWidth } from '../sizes';
import type { PlayingProps } from './playback';

interface Props extends PlayingProps {
  url?: string;
  thumbnailUrl?: string;
}

/**
 * An embedded video. When it starts, the other posts stop. Unlike `ItemVideo`, it never starts along with
 * another piece of its post, only when it is pressed.
 */
export function ItemVideoYoutube({ url, thumbnailUrl, index, setCurrentPlayingIndex }: Props) {
  const [isPlaying, setPlaying] = useState(false);
  const [hasBegun, setBegun] = useState(false);
  const pause = () => setPlaying(false);

  function fail() {
    if (isPlaying) showError({});
    pause();
    setBegun(false);
  }

  return (
    <View style={styles.box}>
      {hasBegun ? (
        <EmbeddedVideo
          videoId={youTubeIdFromLink(url) ?? ''}
          title="Video"
          paused={!isPlaying}
          style={styles.player}
          onState={(state) => {
            if (state === 'playing') setCurrentPlayingIndex(index);
          }}
          onPlaybackRefused={pause}
          onError={fail}
        />
      ) : (
        <Image
          source={thumbnailUrl}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          aria-hidden
        />
      )}
      {/* Handles taps on the video, because the embedded player ignores them. */}
      <Pressable
        label={isPlaying ? 'Dừng video' : 'Phát video'}
        activeOpacity={1}
        style={styles.middle}
        onPress={() => {
          setPlaying(!isPlaying);
          setBegun(true);
        }}
      >
        {!isPlaying && <PlayDisc />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  // An iframe doesn't stretch, so it needs a size.
  player: { width: '100%', height: '100%' },
  box: {
    width: contentWidth,
    height: contentWidth * 0.5625,
    marginTop: 10,
    overflow: 'hidden',
    backgroundColor: CommonColors.black,
  },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
