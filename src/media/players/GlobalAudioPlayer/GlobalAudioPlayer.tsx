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
  /**
   * The audio's address. When it changes, the speed and the subtitles stay as the learner has chosen them.
   */
  uri?: string;
  subs?: readonly SubtitleLine[];
  /**
   * Whether the audio plays by itself. It does so after `durationAuto` milliseconds, so that the learner can
   * look at the exercise first.
   */
  isAutoPlay?: boolean;
  durationAuto?: number;
  /** Each change of this prop opens or closes the seek line. The end of the audio opens it, too. */
  active?: boolean;
  /** Keeps the seek line closed. */
  isTurnOffTouch?: boolean;
  isShowIconSlow?: boolean;
  disabledPlay?: boolean;
  /** Pauses the audio when it turns true. */
  isHeld?: boolean;
  /** Called at every press of the play button, before the press takes effect. */
  onPressPlay?: () => void;
  /** Called when the learner taps the seek line while it is closed. */
  onPressWhenNotActive?: () => void;
  onEnd?: () => void;
  /** Called when the audio is missing or broken. If it is broken, the next press tries again. */
  onError?: () => void;
}

const SLOW = 0.8;
const NO_LINES: readonly SubtitleLine[] = [];

/**
 * The audio panel at the bottom of a listening exercise. Unless `active` is set, the learner can seek only
 * after hearing the audio to its end.
 */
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
  /** Whether the learner has started the audio by a press. If so, they are told when it fails. */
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
        // Always takes up its space, so that nothing moves under the finger when the subtitles appear.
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
