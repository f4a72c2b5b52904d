import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { LOADING_MODE } from '#/constants/interface';
import { useTimers } from '#/hooks/timers';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { usePauseRules } from './pause-rules';

/** How long the first picture of a clip may take, in milliseconds. After that, the clip is given up. */
const START_LIMIT = 4000;

interface Props extends Omit<MediaPlayerProps, 'audioOnly' | 'onError' | 'onPlaybackRefused'> {
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Called once if the clip fails, is cut off by another voice, or doesn't appear in time. It then stays
   * paused.
   */
  onError?: () => void;
}

/**
 * A framed clip that plays by itself. It always calls either `onEnd` or `onError`, so that the screen can
 * continue.
 */
export function VideoLoading(props: Props) {
  const { source } = props;
  return <Clip key={typeof source === 'object' ? source.uri : source} {...props} />;
}

function Clip({
  containerStyle,
  style,
  paused,
  onReadyForDisplay,
  onEnd,
  onError,
  ...player
}: Props) {
  const [picture, setPicture] = useState<'loading' | 'shown' | 'broken'>('loading');
  const [isOver, setOver] = useState(false);
  const hasFailed = useRef(false);
  const isHeld = usePauseRules();
  const after = useTimers();
  /**
   * Whether the clip comes from the network. Only such a clip gets a spinner, and a symbol if it fails. A
   * clip that is bundled with the app appears at once, so a spinner would only flash.
   */
  const isFromNet = typeof player.source === 'object';

  function giveUp() {
    if (hasFailed.current) return;
    hasFailed.current = true;
    setOver(true);
    onError?.();
  }

  const onTooLate = useEffectEvent(giveUp);
  useEffect(() => {
    if (picture !== 'loading') return undefined;
    return after(START_LIMIT, () => onTooLate());
  }, [picture, after]);

  return (
    <View style={[styles.frame, containerStyle]}>
      <MediaPlayer
        {...player}
        style={[StyleSheet.absoluteFill, style]}
        paused={paused || isHeld || isOver}
        onReadyForDisplay={() => {
          setPicture('shown');
          onReadyForDisplay?.();
        }}
        onEnd={() => {
          if (!player.repeat) setOver(true);
          onEnd?.();
        }}
        onError={() => {
          setPicture('broken');
          giveUp();
        }}
        // The clip is given up when the browser refuses to play it or another voice cuts it off, because it
        // has no play button to start it again.
        onPlaybackRefused={giveUp}
      />
      {picture === 'loading' && isFromNet && (
        <Loading mode={LOADING_MODE.SMALL} style={StyleSheet.absoluteFill} />
      )}
      {picture === 'broken' && isFromNet && (
        <View style={styles.broken}>
          <Icon name="video" size={ratioW(32)} color={CommonColors.gray11} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  broken: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white1,
  },
});
