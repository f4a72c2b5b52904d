/*
 * Plays a video and lays the controls, the questions and the time line over it. The player's
 * progress and end, and the learner's answers, go as events to the reducer `watch`, whose state
 * tells which question is due, whether it is being asked and whether the learner may seek and go
 * on. Two things stop the player independently: `isPaused` and an open question. A video that
 * fails overrides both the question and the wait, so the learner is never stuck.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable, TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { LOADING_MODE } from '#/constants/interface';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import type { InteractiveVideo, SoundAnswer } from '#/features/sounds/pronunciation/newer-course';
import { useDueEvent } from '#/hooks/due-event';
import { useTimers } from '#/hooks/timers';
import { BrokenVideo } from '#/media/players/BrokenVideo';
import { TimeSlider } from '#/media/players/GlobalVideoComponent/TimeSlider';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useFinishItem, useSaveItem, type IpaLearnStep } from '../lesson/step';
import { Background } from './Background';
import { QuestionPanel } from './QuestionPanel';
import { questionsOf, startWatching, watch, type Watching, type WatchEvent } from './questions';

/**
 * Starts as `loading`, or as `broken` without an address. The first frame or progress makes it
 * `shown`, an error makes it `broken`, and a retry returns it to `loading`.
 */
type Picture = 'loading' | 'shown' | 'broken';

/**
 * The interval at which the video's position is checked, in milliseconds. It is short, because the video has
 * to stop right at a question: what follows may give the answer away.
 */
const LOOK_EVERY = 100;

/** How long the controls stay visible after a tap, in milliseconds. */
const CONTROLS_STAY = 2000;

/**
 * A step with a video that stops to ask questions. Any answer lets the video continue, and the right one is
 * always shown.
 */
export function LevelOneStepOneScreen(step: IpaLearnStep<InteractiveVideo>) {
  const { content: film, handleBack, handleReport } = step;
  // Only an explicit `true` counts. A film that can be scrubbed asks no questions, so the list
  // below is empty for it.
  const isFree = film.is_enable_video_scrubbing === true;
  const questions = isFree ? [] : questionsOf(film);
  const [watching, send] = useReducer(
    (now: Watching, event: WatchEvent) => watch(now, event, questions),
    questions,
    startWatching,
  );
  useDueEvent(watching.due, send);

  const player = useRef<MediaPlayerHandle>(null);
  // Holds every pause except the one caused by a question, which is added where the player is
  // drawn.
  const [isPaused, setPaused] = useState(false);
  const [picture, setPicture] = useState<Picture>(film.video_url ? 'loading' : 'broken');
  // Counts the retries. Each retry needs a new player, because a player that has failed can't be used again.
  const [tries, setTries] = useState(0);
  // Both in seconds. The duration starts at 1 because the slider divides by it: 30 of 120 seconds
  // gives a share of 0.25, and an unknown length gives 0 instead of a division by zero.
  const [time, setTime] = useState({ position: 0, duration: 1 });
  const [isTouched, setTouched] = useState(false);
  const after = useTimers();
  // Cancels the pending hiding of the controls. It starts as an empty function so that the first
  // tap can call it too.
  const hideLater = useRef(() => {});
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  usePauseRules(() => setPaused(true));
  const save = useSaveItem(step);
  const finish = useFinishItem(step);

  const hasFailed = picture === 'broken';
  // Undefined when the list is empty or the index is past its end, which is why `isAsking` checks
  // it as well.
  const question = questions[watching.index];
  const isAsking = watching.isAsking && !!question && !hasFailed;
  // If the video can't be played, the learner can go on at once.
  const canGoOn = hasFailed || (watching.isOpen && !isAsking);

  function handleShow() {
    // A question pauses the video anyway. `isPaused` stays false then, so that the video continues after the
    // answer.
    if (!isAsking) setPaused(true);
    setTouched(true);
    // Restarts the countdown. If the learner taps again after 1.5 seconds, the controls stay until
    // 3.5 seconds. With the old timer still running, they would lose their `isTouched` state after
    // 2.
    hideLater.current();
    hideLater.current = after(CONTROLS_STAY, () => setTouched(false));
  }

  // Handles the answer to the current question, while `watching` still describes the moment before
  // the choice.
  function pick(answer: SoundAnswer) {
    playSound(answer.is_right_answer ? Sounds.right : Sounds.wrong, { volume: VOLUME_RIGHT_WRONG });
    // Saves at the last answer without waiting for the end of the film. With three questions, that
    // is the one at index 2.
    if (watching.index + 1 === questions.length) save();
    // At the end, the film has been rewound and paused, so lifting the pause there would play it
    // all over again.
    if (!watching.isAtEnd) setPaused(false);
    send({ type: 'pick', answer });
  }

  // A new `tries` changes the player's `key`, which makes React mount a new player. The state of
  // the questions isn't reset.
  function reload() {
    setPicture('loading');
    setTries(tries + 1);
    setPaused(false);
  }

  // Turns a share of the length into seconds: 0.25 of 120 seconds is 30. The grab paused the film,
  // so the drop has to start it again, and does so even if it was paused before.
  function seek(share: number) {
    player.current?.seek(share * time.duration);
    setPaused(false);
  }

  return (
    <View style={styles.step}>
      {useIsFocused() && <StatusBar style="light" />}
      <TapSurface testID="film" style={StyleSheet.absoluteFill} onPress={handleShow}>
        {!!film.video_url && (
          <TrackedVideoPlayer
            key={tries}
            ref={player}
            source={{ uri: film.video_url }}
            resizeMode="cover"
            paused={isPaused || isAsking}
            progressUpdateInterval={LOOK_EVERY}
            style={StyleSheet.absoluteFill}
            onLoad={({ duration }) => setTime({ position: 0, duration: duration || 1 })}
            onReadyForDisplay={() => setPicture('shown')}
            onProgress={({ currentTime }) => {
              // Progress also proves that the film is running, so the loading sign goes even if
              // `onReadyForDisplay` hasn't been called.
              setPicture('shown');
              // Builds on the latest state so that the duration set by `onLoad` is kept.
              setTime((now) => ({ ...now, position: currentTime }));
              // The player reports seconds, but the event carries milliseconds.
              send({ type: 'progress', position: currentTime * 1000 });
            }}
            onPlaybackRefused={() => setPaused(true)}
            onEnd={() => {
              // Leaves the film paused at its start, so the play button shows it again from the
              // beginning. The position is reset by hand, so the time line doesn't depend on a
              // progress event from a paused player.
              setPaused(true);
              player.current?.seek(0);
              setTime((now) => ({ ...now, position: 0 }));
              send({ type: 'end' });
            }}
            onError={() => setPicture('broken')}
          />
        )}
      </TapSurface>
      {picture === 'loading' && !isPaused && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Loading mode={LOADING_MODE.FULL} style={styles.clear} />
        </View>
      )}
      <View pointerEvents="box-none" style={[styles.controls, { paddingTop }]}>
        <View pointerEvents="box-none" style={styles.fill}>
          {(isTouched || hasFailed || (isPaused && !isAsking)) && (
            <Background
              isPaused={isPaused && !isAsking && !hasFailed}
              onPlay={() => setPaused(false)}
              handleClose={handleBack}
              handleReport={handleReport}
            />
          )}
          {hasFailed && <BrokenVideo onReload={film.video_url ? reload : undefined} />}
          {canGoOn && (
            <Pressable style={styles.goOn} onPress={() => finish()}>
              <Text size={14} weight="semibold" style={styles.goOnText}>
                {isFree ? 'Bỏ qua' : 'Tiếp tục'}
              </Text>
              <Icon name="arrow-right" size={ratioW(16)} color={CommonColors.white} />
            </Pressable>
          )}
        </View>
        {isAsking && (
          <QuestionPanel
            key={watching.index}
            question={question}
            chosen={watching.answer}
            onPick={pick}
          />
        )}
        <View style={[styles.strip, { marginBottom: paddingBottom }]}>
          <TimeSlider
            share={Math.min(time.position / time.duration, 1)}
            isOpen={watching.isOpen}
            canSeek={watching.isOpen}
            look={watching.isOpen ? OPEN : CLOSED}
            onGrab={() => setPaused(true)}
            onDrop={seek}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The look of the time line once the learner may seek.
 */
const OPEN = {
  thumb: ratioW(10),
  heldThumb: ratioW(15),
  line: ratioW(4),
  heldLine: ratioW(4),
  thumbColor: CommonColors.white,
  playedColor: CommonColors.theme2,
  restColor: CommonColors.white_02,
};
/**
 * Without a thumb there is nothing to grab, but the line still shows how far the film has got.
 */
const CLOSED = { ...OPEN, thumb: 0, heldThumb: 0 };

/**
 * The button to go on touches the right edge of the screen, so only its left corners are rounded.
 * The strip is as high as the slider's line, and the thumb is larger than both.
 */
const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch', overflow: 'hidden', backgroundColor: CommonColors.black },
  fill: { flex: 1 },
  clear: { backgroundColor: CommonColors.transparent },
  controls: { flex: 1 },
  goOn: {
    position: 'absolute',
    top: ratioW(60),
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    height: ratioW(40),
    paddingLeft: ratioW(20),
    paddingRight: ratioW(12),
    borderTopLeftRadius: ratioW(20),
    borderBottomLeftRadius: ratioW(20),
    backgroundColor: CommonColors.jade_green5,
  },
  goOnText: { color: CommonColors.white },
  strip: { height: ratioW(4) },
});
