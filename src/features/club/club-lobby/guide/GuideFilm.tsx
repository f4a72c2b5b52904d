import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { usePauseRules } from '#/media/players/pause-rules';
import { PlayDisc } from '#/media/players/PlayDisc';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

/** How long the film may be stuck before it counts as broken, in milliseconds. */
const PATIENCE = 10_000;

interface Props {
  uri: string;
  onBroken: () => void;
  onFinish: () => void;
}

/** Plays the film once in full screen, then offers to play it again. */
export function GuideFilm({ uri, onBroken, onFinish }: Props) {
  const [isWaiting, setWaiting] = useState(true);
  /** Why the film isn't playing: it is over, or the browser wants a press before it plays any sound. */
  const [stop, setStop] = useState<'ended' | 'refused'>();
  const isHeld = usePauseRules();
  const isPaused = !!stop || isHeld;
  const isStuck = isWaiting && !isPaused;

  const giveUp = useEffectEvent(onBroken);
  useEffect(() => {
    if (!isStuck) return undefined;
    const timer = setTimeout(() => giveUp(), PATIENCE);
    return () => clearTimeout(timer);
  }, [isStuck]);

  const play = () => setStop(undefined);

  return (
    <View style={styles.film}>
      <TrackedVideoPlayer
        source={{ uri }}
        style={StyleSheet.absoluteFill}
        resizeMode="contain"
        paused={isPaused}
        onReadyForDisplay={() => setWaiting(false)}
        onProgress={() => setWaiting(false)}
        onBuffer={({ isBuffering }) => setWaiting(isBuffering)}
        onEnd={() => setStop('ended')}
        onPlaybackRefused={() => setStop('refused')}
        onError={onBroken}
      />
      {isStuck && <Loading style={styles.clear} />}
      {stop === 'refused' && (
        <Pressable label="Phát video" style={styles.over} onPress={play}>
          <PlayDisc />
        </Pressable>
      )}
      {stop === 'ended' && <Ended onReplay={play} onFinish={onFinish} />}
    </View>
  );
}

function Ended({ onReplay, onFinish }: { onReplay: () => void; onFinish: () => void }) {
  const { paddingBottom } = useSafeAreaPadding();
  return (
    <View style={[styles.over, styles.dark]}>
      <Pressable label="Xem lại" style={styles.replay} onPress={onReplay}>
        <Icon name="restart" size={ratioW(24)} color={CommonColors.white} />
      </Pressable>
      <GlobalButton
        isLinear
        text="Hoàn thành"
        containerStyle={[styles.finish, { bottom: paddingBottom + ratioW(32) }]}
        textStyle={styles.label}
        onPress={onFinish}
      />
    </View>
  );
}

const REPLAY = ratioW(48);

const styles = StyleSheet.create({
  film: { flex: 1, backgroundColor: CommonColors.black },
  clear: { backgroundColor: CommonColors.transparent },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  replay: {
    width: REPLAY,
    height: REPLAY,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: REPLAY / 2,
    backgroundColor: CommonColors.white_02,
  },
  finish: { position: 'absolute' },
  label: { fontSize: ratioW(20) },
});
