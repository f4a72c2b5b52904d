/*
 * Plays the film above its subtitle cards, and covers the cards with a question and later with the
 * result. The `comprehension` reducer holds the stage of the lesson: the player, the question and
 * the result send it events, and its state decides which panel is open, whether the answers are
 * shown and which subtitle modes are offered. The subtitle mode and the pause are kept beside it.
 * The player is controlled through a ref, which the cards share so that they can pause the film
 * during a lookup.
 */
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Text } from '#/components/Text';
import { SPEED, SUBS } from '#/constants/media';
import type { RerezOzaDetail } from '#/features/films/videos/records';
import { doubtFile } from '#/features/films/videos/video-cache';
import { useDueEvent } from '#/hooks/due-event';
import { useIsInFront } from '#/hooks/in-front';
import { useScreenAudio } from '#/media/global-audio';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import type { GlobalVideoHandle } from '#/media/players/GlobalVideoComponent/video-props';
import { inOrder } from '#/media/subtitle-cards/follow';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { BodyWindow } from './BodyWindow';
import { comprehension, startComprehension } from './comprehension';
import { Exactly } from './Exactly';
import { SubtitleCards } from './SubtitleCards';
import { VideoQuestionCard } from './VideoQuestionCard';

interface Props {
  videoData: RerezOzaDetail;
  /** The location of the film on this device. */
  uri: string;
  onDub: () => void;
}

const SPEEDS = [SPEED.speed75, SPEED.speed100];
/**
 * The modes offered until the subtitles are unlocked. Neither contains Vietnamese, which would
 * give the meaning away.
 */
const FIRST_MODES = [SUBS.OFF, SUBS.ENG];

/**
 * The listening tab. The learner watches a film without Vietnamese subtitles, and answers a question about
 * it.
 */
export function VideoUnderstandScreen({ videoData: { video }, uri, onDub }: Props) {
  const { scripts, qa } = video;
  const isInFront = useIsInFront();
  const player = useRef<GlobalVideoHandle>(null);
  // A ref, because the position changes all the time during playback and must not render the
  // screen each time. The cards read it from there.
  const timeNow = useRef(0);
  const [duration, setDuration] = useState(0);
  // Follows what the player reports, and starts as true because the film doesn't play at first.
  const [isPaused, setPaused] = useState(true);
  // Changed by the player's subtitle menu and by the result panel.
  const [mode, setMode] = useState<string>(SUBS.OFF);
  const [state, send] = useReducer(comprehension, undefined, startComprehension);
  // `window` holds one value, so the question and the result are never open together.
  const { window, countdown, canAnswer, isRight, isUnlocked, isOver } = state;
  useDueEvent(state.due, send);
  const play = useScreenAudio();

  // An effect event reads the current `isInFront` without making it a dependency. The film starts
  // only if this tab is in front when the countdown ends, and a later change of tab doesn't run
  // the effect again.
  const beginFilm = useEffectEvent(() => {
    if (isInFront) player.current?.changePause(false);
  });
  useEffect(() => {
    // Compares with 0 exactly, so that a countdown that is absent or still running starts nothing.
    if (countdown === 0) beginFilm();
  }, [countdown]);

  // Both panels come after the cards and the note, so an open panel lies over them. They stay
  // mounted while hidden, which keeps the given answer.
  return (
    <View style={styles.fill}>
      <GlobalVideoComponent
        ref={player}
        uri={uri}
        startAfter={Infinity}
        speeds={SPEEDS}
        CC={isUnlocked ? undefined : FIRST_MODES}
        changeSubTitle={setMode}
        showSliderTimer
        disableSliderTimer={false}
        onChangeDuration={setDuration}
        getTimeNow={(seconds) => {
          timeNow.current = seconds;
        }}
        getPauseState={(isPausedNow) => {
          // The cards need both changes, but the reducer is told only when the film plays, whether
          // the learner or the code started it.
          setPaused(isPausedNow);
          if (!isPausedNow) send({ type: 'play' });
        }}
        onEnded={() => send({ type: 'end' })}
        onError={() => {
          doubtFile(uri);
          // A film that can't be played never ends, so the learner can answer the question right away.
          send({ type: 'end' });
        }}
      />
      <View style={styles.fill}>
        <View style={styles.subtitles}>
          <SubtitleCards
            subs={inOrder(scripts)}
            videoRef={player}
            timeNow={timeNow}
            durationVideo={duration}
            typeSub={mode}
            isPaused={isPaused}
          />
        </View>
        {mode === SUBS.OFF && window !== 'question' && (
          <Text size={16} style={styles.note}>
            Phụ đề đang được ẩn. Bạn hãy xem và đoán nghĩa nhé!
          </Text>
        )}
        <BodyWindow isVisible={window === 'question'}>
          <VideoQuestionCard
            qa={qa}
            isShowAnswer={canAnswer}
            onAnswer={(isAnswer) => {
              // The sound is played from the press itself, not from an effect on the state, so it
              // is heard once for each answer.
              play(isAnswer ? Sounds.right : Sounds.wrong);
              send({ type: 'answer', isRight: isAnswer });
            }}
          />
        </BodyWindow>
        <BodyWindow isVisible={window === 'result'}>
          <Exactly
            isRight={!!isRight}
            isEndSub={isOver}
            onShowSub={() => {
              // `SUBS.ALL` isn't among `FIRST_MODES`, so the unlocking has to go with the change
              // of mode. React renders both together, so the player doesn't get the new mode with
              // the old limits. Then the film is resumed through its ref.
              send({ type: 'unlock' });
              setMode(SUBS.ALL);
              player.current?.changePause(false);
            }}
            onDub={onDub}
          />
        </BodyWindow>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  subtitles: { paddingTop: ratioH(32) },
  note: {
    position: 'absolute',
    top: ratioH(32),
    left: ratioW(24),
    right: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text2,
  },
});
