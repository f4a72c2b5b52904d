import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconSkip } from '#/components/answers/IconSkip';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { VOLUME } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';
import { formatSecondToMinute } from '#/utils/times';

import { usePauseRules } from '../pause-rules';
import { TrackedAudioPlayer } from '../tracked-players';
import { audioPanel, startPanel, type Panel, type PanelEvent } from './panel';
import { PlayButton } from './PlayButton';
import { RoundSwitch } from './RoundSwitch';
import { SeekLine } from './SeekLine';
import { lineAt, type SubtitleLine } from './subtitles';

interface Props {
  /** Another one starts afresh; what the learner has chosen stays. */
  uri?: string;
  subs?: readonly SubtitleLine[];
  /** Plays by itself once the learner has had this long (ms) to see what there is to do. */
  isAutoPlay?: boolean;
  durationAuto?: number;
  /** Opens and closes the seek line each time it changes. Otherwise the first end opens it. */
  active?: boolean;
  /** Keeps the seek line closed. */
  isTurnOffTouch?: boolean;
  isShowIconSlow?: boolean;
  disabledPlay?: boolean;
  /** Stops the audio when it turns true: something else is heard, or covers the panel. */
  isHeld?: boolean;
  /** At every press of the play button, before it acts. */
  onPressPlay?: () => void;
  /** The learner has tapped the seek line while it was closed. */
  onPressWhenNotActive?: () => void;
  onEnd?: () => void;
  /** The audio can't be heard: it is missing, or broken. The next press tries again. */
  onError?: () => void;
}

const SLOW = 0.8;
const NO_LINES: readonly SubtitleLine[] = [];

/** The audio panel at the foot of a listening exercise. Its sound must be heard before it is skipped in. */
export function GlobalAudioPlayer({
  uri,
  subs = NO_LINES,
  isAutoPlay = true,
  durationAuto = 1500,
  active = false,
  isTurnOffTouch = false,
  isShowIconSlow = true,
  disabledPlay = false,
  isHeld = false,
  onPressPlay,
  onPressWhenNotActive,
  onEnd,
  onError,
}: Props) {
  const player = useRef<MediaPlayerHandle>(null);
  /** The learner has pressed for what plays. */
  const isAskedFor = useRef(false);
  const [isSlow, setSlow] = useState(false);
  const [isSubtitled, setSubtitled] = useState(true);
  const [panel, send] = useReducer(
    (before: Panel, event: PanelEvent) => audioPanel(before, event, isTurnOffTouch),
    { playAfter: isAutoPlay ? durationAuto : undefined, isActive: active },
    startPanel,
  );
  const { isPaused, duration, time } = panel;
  useDueEvent(panel.playDue, send);
  useDueEvent(panel.openDue, send);
  useEffect(() => send({ type: 'open', isActive: active }), [active]);

  const pause = () => send({ type: 'pause' });
  usePauseRules(pause);
  useEffect(() => {
    if (isHeld) send({ type: 'pause' });
  }, [isHeld]);

  const tellMissing = useEffectEvent(() => {
    pause();
    onError?.();
  });
  useEffect(() => {
    if (!uri) tellMissing();
  }, [uri]);

  const moveTo = (position: number) =>
    send({ type: 'move', time: position, line: lineAt(subs, position) });
  const clock = (seconds: number) =>
    duration > 0 ? formatSecondToMinute(Math.min(seconds, duration)) : '--:--';

  const isOpen = panel.isOpen && !isTurnOffTouch;
  const hasSubtitles = subs.length > 0;

  return (
    <View style={[styles.card, hasSubtitles && styles.highCard]}>
      {!!uri && (
        <TrackedAudioPlayer
          keepsPlace
          key={uri}
          ref={player}
          source={{ uri }}
          volume={VOLUME}
          rate={isSlow ? SLOW : 1}
          paused={isPaused}
          onLoad={(event) => send({ type: 'load', duration: event.duration })}
          onProgress={({ currentTime }) => moveTo(currentTime)}
          onPlaybackRefused={pause}
          onError={() => {
            send({ type: 'fail' });
            if (isAskedFor.current) showError({});
            isAskedFor.current = false;
            onError?.();
          }}
          onEnd={() => {
            send({ type: 'end' });
            onEnd?.();
          }}
        />
      )}
      {hasSubtitles && (
        // Its room is kept, so that nothing moves under the finger when it opens.
        <View style={styles.subtitles}>
          {isOpen && (
            <Text size={16} style={[styles.subtitle, !isSubtitled && styles.hidden]}>
              {subs[panel.line]?.script_en}
            </Text>
          )}
        </View>
      )}
      <View>
        <SeekLine
          time={time}
          duration={duration}
          isPlaying={!isPaused}
          isOpen={isOpen}
          onPressWhenNotActive={onPressWhenNotActive}
          onGrab={pause}
          onDrag={moveTo}
          onDrop={(position) => {
            moveTo(position);
            send({ type: 'play' });
            player.current?.seek(position);
          }}
        />
        <View style={styles.times}>
          <Text size={12} style={styles.time}>
            {clock(time)}
          </Text>
          <Text size={12} style={styles.time}>
            {clock(duration)}
          </Text>
        </View>
      </View>
      <View style={styles.buttons}>
        {isShowIconSlow ? (
          <RoundSwitch
            label="Phát chậm"
            isOn={isSlow}
            icon={<IconSkip customFill={isSlow ? CommonColors.blue1 : CommonColors.gray4} />}
            onPress={() => setSlow(!isSlow)}
          />
        ) : (
          <View style={styles.gap} />
        )}
        <PlayButton
          isPaused={isPaused}
          disabled={disabledPlay}
          onPress={() => {
            onPressPlay?.();
            if (!uri) {
              showError({});
              return;
            }
            isAskedFor.current = isPaused;
            send({ type: 'press' });
          }}
        />
        {hasSubtitles && isOpen ? (
          <RoundSwitch
            label="Phụ đề"
            isOn={isSubtitled}
            icon={
              <Icon
                name="captions"
                size={ratioW(24)}
                color={isSubtitled ? CommonColors.peri : CommonColors.gray4}
              />
            }
            onPress={() => setSubtitled(!isSubtitled)}
          />
        ) : (
          <View style={styles.gap} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: CommonSize.srcWidth,
    minHeight: ratioW(165) - CommonSize.heightBottomWithoutIphoneX,
    paddingTop: ratioW(8),
    paddingBottom: ratioW(12) + CommonSize.paddingBottom,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(-4)}px ${ratioW(16)}px ${CommonColors.shadow}`,
  },
  highCard: { minHeight: ratioW(209) - CommonSize.heightBottomWithoutIphoneX },
  subtitles: { minHeight: ratioW(44), width: ratioW(340), justifyContent: 'flex-end' },
  subtitle: { textAlign: 'center', color: CommonColors.gray2 },
  hidden: { opacity: 0 },
  times: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: ratioW(-8),
  },
  time: { color: CommonColors.black },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: ratioW(32) },
  gap: { width: ratioW(48) },
});
