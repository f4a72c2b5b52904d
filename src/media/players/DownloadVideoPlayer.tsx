import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { useBackPress } from '#/hooks/back-press';
import { osName } from '#/platform/device';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { CommonSize } from '#/theme/sizes';

import { DownloadScreen } from './DownloadScreen';
import { fetchVideo } from './fetch-video';
import { usePaused } from './pause-rules';
import { VideoPlayButton } from './VideoButton';

interface Props extends Omit<MediaPlayerProps, 'source' | 'audioOnly'> {
  audioUrl?: string;
  /** A change repeats the download if it has failed. */
  extraData?: unknown;
  /** Whether the Back button leads back. If not, it does nothing. */
  isAvailableBack?: boolean;
  /** Shows a plain spinner instead of the loading screen while the video is downloading. */
  fromOnBoard?: boolean;
  /**
   * Set if the player is only a part of a screen. It then fills its parent, and leaves the Back button
   * alone.
   */
  isEmbedded?: boolean;
}

/** Downloads a video, which is kept for the next time, and plays it as large as the screen. */
export const DownloadVideoPlayer = ({ isAvailableBack = true, ...video }: Props) => (
  <>
    {!video.isEmbedded && <BackButton leadsBack={isAvailableBack} />}
    <DownloadedVideo {...video} />
  </>
);

function BackButton({ leadsBack }: { leadsBack: boolean }) {
  useBackPress(() => {
    if (leadsBack) goBack();
  });
  return null;
}

function DownloadedVideo({
  audioUrl,
  extraData,
  fromOnBoard = false,
  isEmbedded = false,
  paused = false,
  onError,
  onPlaybackRefused,
  style,
  ...player
}: Omit<Props, 'isAvailableBack'>) {
  const [place, setPlace] = useState<string>();
  const [share, setShare] = useState(0);
  // A video that fails, or that the browser refuses to play, is paused, and the learner gets a play button.
  const [isHalted, setHalted] = usePaused(!paused);
  const room = isEmbedded && styles.room;

  useEffect(() => {
    if (!audioUrl) return undefined;
    let isNewest = true;
    const show = (next: number) => isNewest && setShare(next);
    fetchVideo(audioUrl, show).then((next) => isNewest && setPlace(next));
    return () => {
      isNewest = false;
    };
  }, [audioUrl, extraData]);

  if (!place) {
    return fromOnBoard ? (
      <View style={[styles.dimmed, room]}>
        <Loading />
      </View>
    ) : (
      <DownloadScreen share={share} style={room} />
    );
  }
  return (
    <View style={room}>
      <MediaPlayer
        keepsPlace
        repeat={osName === 'ios'}
        resizeMode="cover"
        {...player}
        source={{ uri: place }}
        style={[styles.window, room, style]}
        paused={isHalted}
        onError={(error) => {
          setHalted(true);
          onError?.(error);
        }}
        onPlaybackRefused={() => {
          setHalted(true);
          onPlaybackRefused?.();
        }}
      />
      {isHalted && !paused && (
        <View style={styles.centre}>
          <VideoPlayButton isPaused onPress={() => setHalted(false)} />
        </View>
      )}
    </View>
  );
}

const wholeWindow = { width: CommonSize.srcWidth, height: CommonSize.srcHeight };

const styles = StyleSheet.create({
  window: wholeWindow,
  room: { width: '100%', height: '100%' },
  dimmed: { ...wholeWindow, backgroundColor: CommonColors.shadow },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
