import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { Pressable } from '#/components/Pressable';
import { showError } from '#/components/toasts/toast-facade';
import { VOLUME } from '#/constants/media';
import type { MediaPlayerHandle, MediaPlayerProps } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';

import { usePaused, usePauseRules } from './pause-rules';
import { PlayDisc } from './PlayDisc';
import { TrackedVideoPlayer } from './tracked-players';

export interface VideoViewHandle extends MediaPlayerHandle {
  handleChangePause: (paused: boolean) => void;
}

type PlayerProps = Omit<MediaPlayerProps, 'ref' | 'paused' | 'volume' | 'repeat' | 'onEnd'>;

interface Props extends PlayerProps {
  ref?: Ref<VideoViewHandle>;
  /** Whether the video plays by itself. Each change of this prop plays or pauses the video. */
  autoPlay?: boolean;
  /** Makes taps do nothing. */
  isDisablePlay?: boolean;
  /** Called before a tap pauses or plays the video. */
  onChangePause?: (paused: boolean) => void;
  onEndCallBack?: () => void;
  /** The frame's style. Overrides `style`, which also applies to the frame. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** The video of a lesson's step. A tap plays it from the beginning, or stops it. */
export function LessonVideoView({
  ref,
  autoPlay = false,
  isDisablePlay = false,
  onChangePause,
  onEndCallBack,
  onReadyForDisplay,
  onError,
  resizeMode = 'cover',
  style,
  containerStyle,
  ...player
}: Props) {
  const video = useRef<MediaPlayerHandle>(null);
  const [paused, setPaused] = usePaused(autoPlay);
  const [isLoading, setLoading] = useState(true);
  /** Whether the learner has started the video by a press. If so, they are told when it fails. */
  const isAskedFor = useRef(false);
  const pause = () => setPaused(true);
  usePauseRules(pause, { stopsUnderWindows: true });

  const seek = (seconds: number) => video.current?.seek(seconds);
  useImperativeHandle(ref, () => ({ handleChangePause: setPaused, seek }));

  return (
    <View style={[styles.frame, style, containerStyle]}>
      <TrackedVideoPlayer
        {...player}
        ref={video}
        style={styles.video}
        resizeMode={resizeMode}
        volume={VOLUME}
        paused={paused}
        onEnd={() => {
          pause();
          onEndCallBack?.();
        }}
        onPlaybackRefused={pause}
        onReadyForDisplay={() => {
          setLoading(false);
          onReadyForDisplay?.();
        }}
        // After an error, the next tap tries again.
        onError={(error) => {
          pause();
          setLoading(false);
          if (isAskedFor.current) showError({});
          isAskedFor.current = false;
          onError?.(error);
        }}
      />
      {isLoading && (
        <View style={styles.loading}>
          <Shimmer style={styles.placeholder} />
        </View>
      )}
      <Pressable
        label={paused ? 'Phát video' : 'Dừng video'}
        activeOpacity={1}
        disabled={isDisablePlay}
        style={styles.overlay}
        onPress={() => {
          onChangePause?.(!paused);
          isAskedFor.current = paused;
          setPaused(!paused);
          seek(0);
        }}
      >
        {paused && <PlayDisc />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: CommonColors.gray2 },
  // White, so that the dark frame isn't visible while the video loads.
  loading: { ...StyleSheet.absoluteFill, backgroundColor: CommonColors.white },
  placeholder: { borderRadius: 0 },
  // Stands out above and below, because the dark frame would show where an edge lies within a pixel.
  video: { ...StyleSheet.absoluteFill, top: -1, bottom: -1 },
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
