import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { showError } from '#/components/toasts/toast-facade';
import { LOADING_MODE } from '#/constants/interface';
import { PlayDisc } from '#/media/players/PlayDisc';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';

import type { PieceData } from '../records';
import { contentWidth } from '../sizes';
import { usePlayback, type PlayingProps } from './playback';

/** A video that a tap starts and pauses. */
export function ItemVideo({ video_url, img_url, ...turn }: PieceData<'VIDEO'> & PlayingProps) {
  const { paused, playsAlong, pause, toggle } = usePlayback(turn);
  const [hasBegun, setBegun] = useState(!paused);
  const [hasPicture, setPicture] = useState(false);
  // The player is mounted only when the video starts, so that the news doesn't load videos that nobody
  // watches.
  if (!paused && !hasBegun) setBegun(true);

  function fail() {
    if (!paused) showError({});
    pause();
    // The next press mounts a new player.
    setBegun(false);
    setPicture(false);
  }

  return (
    <View style={styles.box}>
      {hasBegun && !!video_url && (
        <TrackedVideoPlayer
          source={{ uri: video_url }}
          resizeMode="stretch"
          paused={paused}
          playsAlong={playsAlong}
          style={StyleSheet.absoluteFill}
          onReadyForDisplay={() => setPicture(true)}
          onPlaybackRefused={pause}
          onError={fail}
          onEnd={pause}
        />
      )}
      {(paused || !hasPicture) && (
        <Image source={img_url} contentFit="cover" style={StyleSheet.absoluteFill} aria-hidden />
      )}
      {!paused && !hasPicture && (
        <Loading mode={LOADING_MODE.SMALL} color={CommonColors.white} style={styles.middle} />
      )}
      <Pressable
        label={paused ? 'Phát video' : 'Dừng video'}
        activeOpacity={1}
        style={styles.middle}
        onPress={video_url ? toggle : () => showError({})}
      >
        {paused && <PlayDisc />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: contentWidth,
    height: (contentWidth * 9) / 16,
    marginTop: 16,
    overflow: 'hidden',
    backgroundColor: CommonColors.black,
  },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
