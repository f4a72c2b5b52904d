/*
 * Asks for the meaning of a sentence's key words and lets the learner try until the right tile is
 * found. `handleAnswer` locks the tiles, shows the result and plays a sound. A right answer leaves
 * the step with the lock still on. A wrong one is noted after a pause, and the lock opens at once
 * or, if there is a hint, when its sheet is done.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds, type SoundFile } from '#/assets/sounds';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { LESSON_SITUATION } from '#/constants/tracked-screens';
import type { StepRecord } from '#/features/study-requests/lesson';
import { NextQuestion } from '#/features/study/NextQuestion';
import type { NextAction } from '#/features/study/step';
import { useEndStudyView } from '#/features/study/study-view';
import { useSingleAction } from '#/hooks/quiet-single-action';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { playSound, type PlayingSound } from '#/platform/playback/sound';
import { trackingScreen } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import { answersOf, labelOf, type MeaningAnswer, type MeaningQuestion } from './answers';
import { AnswerTile, type TilePress } from './AnswerTile';
import { MeaningQuestionView } from './MeaningQuestionView';
import { ModalSuggestTypeModal, type HintSheetHandle } from './ModalSuggestTypeModal';

interface Props {
  data: StepRecord<MeaningQuestion>;
  toNextModule?: NextAction;
  handleUpdateCount?: () => void;
}

/** Milliseconds: a wrong tile has stopped wobbling by then, and the right one has been read. */
const WRONG_STAYS = 750;
const RIGHT_STAYS = 2250;

/** What do the key words of the sentence mean? The learner taps until it is right. */
export function LearnMeaningTab({ data: { data }, toNextModule, handleUpdateCount }: Props) {
  useEndStudyView('learn_meaning');
  // `void` keeps the effect from returning the call's result, which React would take for a cleanup
  // function.
  useEffect(() => void trackingScreen(LESSON_SITUATION.LEARN_MEANING_TAB), []);

  const answers = useShuffled(answersOf(data));
  const [wrongOnes, setWrongOnes] = useState<MeaningAnswer[]>([]);
  // A ref rather than a state, because it holds at once: a second tap that comes before the next
  // render is refused too.
  const isBusy = useRef(false);
  const sheet = useRef<HintSheetHandle>(null);
  const after = useTimers();
  const { singleAction } = useSingleAction();
  // The last argument is true if the first try was right. The list is complete by then, since the
  // lock opens no earlier than a wrong answer has been added to it.
  const { leave } = useStepExit(() => toNextModule?.(undefined, undefined, wrongOnes.length === 0));

  const sound = useRef<PlayingSound>(undefined);
  // Reads the ref at unmount, so it stops the latest sound and not the one from the first render.
  useEffect(() => () => sound.current?.stop(), []);
  function play(file: SoundFile) {
    sound.current?.stop();
    sound.current = playSound(file);
  }

  function takeTapsAgain() {
    isBusy.current = false;
  }

  function handleAnswer({ item, callShowAnswer, onClick }: TilePress<MeaningAnswer>) {
    if (isBusy.current) return;
    isBusy.current = true;
    onClick();
    callShowAnswer({ isRight: item.is_true_answer });

    // The lock stays on here, so no further tap counts during the 2250 ms before the step leaves.
    if (item.is_true_answer) {
      play(Sounds.correct_answer_v2);
      leave({ wait: RIGHT_STAYS, fade: 0 });
      handleUpdateCount?.();
      return;
    }
    play(Sounds.xylophone_fail);
    // The answer joins `wrongOnes` only after the pause, so its tile isn't disabled while it still
    // wobbles.
    after(WRONG_STAYS, () => {
      setWrongOnes((before) => [...before, item]);
      // Without a description no sheet opens that could release the lock later, so it has to
      // happen here.
      if (item.description) sheet.current?.handleShow();
      else takeTapsAgain();
    });
  }

  // With no right answer among the tiles the learner could never finish, so the step is passed
  // over. This has to stand below the hooks, which must run in the same order at each render.
  if (!answers.some((answer) => answer.is_true_answer)) {
    return <NextQuestion onNext={toNextModule} />;
  }

  // The sheet speaks about the latest wrong answer. Before there is one, spreading `undefined`
  // adds nothing and the title falls back to the general one.
  const lastWrong = wrongOnes.at(-1);
  // `includes` compares the answers as objects, so two tiles with the same text are still disabled
  // separately.
  return (
    <StepFrame>
      <MeaningQuestionView description={data.description} sentence={data.sentence} />
      <View style={styles.tiles}>
        {answers.map((answer, place) => (
          <AnswerTile
            key={place}
            item={answer}
            enText={labelOf(answer)}
            isHideAfterFinish
            disabled={wrongOnes.includes(answer)}
            onPress={(press) => singleAction(handleAnswer, press)}
          />
        ))}
      </View>
      <ModalSuggestTypeModal
        ref={sheet}
        isShowImg={false}
        data={{ ...lastWrong, title: lastWrong?.title || 'Chưa chính xác!' }}
        handleContinue={takeTapsAgain}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: ratioW(12), paddingHorizontal: ratioW(16), paddingBottom: STEP_FOOT },
});
