/*
 * Plays a sentence and lets the learner choose among written answers until one is right. `choose`
 * locks the answers and shows a verdict on the pressed row, and a timer then opens the explanation
 * sheet. The sheet's button leads to `tryAgain`, which unlocks the answers for another round, or
 * to `goOn`, which ends the step. `isAnswered` controls the rows, `isExplained` the sheet, and
 * both use `chosen`.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { AnswerRow } from '#/components/answers/AnswerRow';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { TapShield } from '#/components/TapShield';
import { Text } from '#/components/Text';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { useTimers } from '#/hooks/timers';
import { playAudio } from '#/media/global-audio';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { playAgain } from '../../chat/play-again';
import type { WarmUpAnswer, WarmUpData } from '../../content';
import { useTrackedStep } from '../../use-tracked-step';
import { FooterStatus } from './FooterStatus';

/** How long the verdict on an answer is shown before the explanation, in milliseconds. */
const EXPLAIN_AFTER = 1000;

type Props = Pick<StudyStepProps<WarmUpData>, 'data' | 'onNext'>;

/** A question about a spoken sentence. The learner tries until the answer is right. */
export function WarmUpComponent({ data: { data }, onNext }: Props) {
  const track = useTrackedStep('warm_up_question');

  const { audio, answer: answers = [] } = data;
  const player = useRef<WatchdogAudioPlayerHandle>(null);
  // Plays the sentence by itself at the start, and again if its address changes. Effects run after
  // the refs are set, so the player is there, except when no answer is right: then it isn't
  // rendered and the optional call does nothing.
  useEffect(() => {
    if (audio) player.current?.handlePlay(audio);
  }, [audio]);

  // Keeps its value after `tryAgain`, because the sheet still shows the explanation while it
  // closes. The row loses its verdict all the same, since that also needs `isAnswered`.
  const [chosen, setChosen] = useState<WarmUpAnswer>();
  const [isAnswered, setAnswered] = useState(false);
  const [isExplained, setExplained] = useState(false);
  const question = useOutOfSight(isExplained);
  // A ref changes at once, while state waits for the next render. Two quick presses would both
  // find `isAnswered` false, but the second one finds this set and is ignored.
  const isClosed = useRef(false);
  const after = useTimers();

  function choose(answer: WarmUpAnswer) {
    if (isClosed.current) return;
    isClosed.current = true;
    // Stops the sentence, so that it doesn't play over the sound of the verdict.
    player.current?.handlePause();
    track('choice');
    playAudio(answer.is_checked ? Sounds.correct_answer : Sounds.xylophone_fail);
    setChosen(answer);
    setAnswered(true);
    // The answers stay locked during this second and while the sheet is open, because only
    // `tryAgain` opens them again.
    after(EXPLAIN_AFTER, () => setExplained(true));
  }

  function tryAgain() {
    isClosed.current = false;
    setAnswered(false);
    setExplained(false);
  }

  function goOn() {
    onNext();
    track('continue');
  }

  // Covers an empty list too, for which `some` returns false. It has to come after the hooks,
  // because React needs the same hooks in the same order at each render.
  if (!answers.some((answer) => answer.is_checked)) return <NextQuestion onNext={onNext} />;

  // The sheet is a sibling of the question's view, so the props in `question` don't apply to it.
  return (
    <View style={styles.step}>
      <View {...question} style={styles.step}>
        <StepFrame>
          <View style={styles.page}>
            <Text size={12} weight="bold" style={styles.title}>
              {data.title?.toUpperCase()}
            </Text>
            <Pressable
              label={`Nghe lại: ${data.sentence_en ?? ''}`}
              disabled={!audio || isAnswered}
              style={styles.card}
              onPress={() => playAgain(player.current, audio ?? '')}
            >
              <Icon name="volume" size={ratioW(32)} color={CommonColors.jade_green} />
              <Text size={24} weight="semibold" style={styles.sentence}>
                {data.sentence_en}
              </Text>
            </Pressable>
            <View style={styles.room} />
            {answers.map((answer, place) => {
              // Only the pressed row shows a verdict, so a wrong pick doesn't give away the right
              // answer. Answers are compared as objects: of two with the same text, only the
              // pressed one is marked.
              const verdict = answer.is_checked ? 'right' : 'wrong';
              return (
                <AnswerRow
                  key={place}
                  text={answer.answer}
                  verdict={isAnswered && answer === chosen ? verdict : undefined}
                  isDisabled={isAnswered}
                  onPress={() => choose(answer)}
                />
              );
            })}
          </View>
        </StepFrame>
      </View>
      <FooterStatus isShown={isExplained} answer={chosen} onSuccess={goOn} onFail={tryAgain} />
      {/* The sheet's button covers the answers. Without the shield, a double tap on "Thử lại" would also
          press an answer. */}
      <TapShield key={String(isExplained)} />
      <WatchdogAudioPlayer ref={player} />
    </View>
  );
}

/**
 * `page` fills the height and `room` takes what is left over, which moves the answers to the
 * bottom of a short page.
 */
const styles = StyleSheet.create({
  step: { flex: 1 },
  page: {
    flexGrow: 1,
    gap: ratioW(12),
    paddingTop: ratioW(24),
    paddingBottom: STEP_FOOT,
    paddingHorizontal: ratioW(16),
  },
  title: { color: '#9299AA', textAlign: 'center' },
  card: {
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(24),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  sentence: { color: CommonColors.gray1, textAlign: 'center' },
  room: { flexGrow: 1 },
});
