import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds, type SoundFile } from '#/assets/sounds';
import { useStepExit } from '#/components/steps/step-exit';
import { STEP_FOOT, StepFrame } from '#/components/steps/StepFrame';
import { useSingleAction as useQuietSingleAction } from '#/hooks/quiet-single-action';
import { useShuffled } from '#/hooks/shuffled';
import { useTimers } from '#/hooks/timers';
import { playSound, type PlayingSound } from '#/platform/playback/sound';
import { ratioW } from '#/theme/scale';

import { answersOf, labelOf, type MeaningAnswer, type MeaningQuestion } from './answers';
import { AnswerTile, type TilePress } from './AnswerTile';
import { MeaningQuestionView } from './MeaningQuestionView';
import { ModalSuggestTypeModal, type HintSheetHandle } from './ModalSuggestTypeModal';

interface Props {
  data: MeaningQuestion;
  /**
   * Whether a picture of the teacher, by default Quibo, appears beside the explanation of a wrong answer.
   */
  isShowImg?: boolean;
  /**
   * Called as soon as the learner taps the right answer. `onNext` follows once they have had time to read
   * it.
   */
  onRight?: () => void;
  onNext?: (isFirstTry: boolean) => void;
}

/**
 * Milliseconds from a wrong answer until its explanation opens or the learner can try again, and from the
 * right answer until the step ends.
 */
const WRONG_STAYS = 750;
const RIGHT_STAYS = 2250;

/** A question about a sentence. The learner taps answers until one is right. */
export function MeaningChoice({ data, isShowImg = false, onRight, onNext }: Props) {
  const answers = useShuffled(answersOf(data));
  const [wrongOnes, setWrongOnes] = useState<MeaningAnswer[]>([]);
  const isBusy = useRef(false);
  const sheet = useRef<HintSheetHandle>(null);
  const after = useTimers();
  const { singleAction } = useQuietSingleAction();
  const { leave } = useStepExit(() => onNext?.(wrongOnes.length === 0));

  const sound = useRef<PlayingSound>(undefined);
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

    if (item.is_true_answer) {
      play(Sounds.correct_answer_v2);
      leave({ wait: RIGHT_STAYS, fade: 0 });
      onRight?.();
      return;
    }
    play(Sounds.xylophone_fail);
    after(WRONG_STAYS, () => {
      setWrongOnes((before) => [...before, item]);
      if (item.description) sheet.current?.handleShow();
      else takeTapsAgain();
    });
  }

  const lastWrong = wrongOnes.at(-1);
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
        isShowImg={isShowImg}
        data={{ ...lastWrong, title: lastWrong?.title || 'Chưa chính xác!' }}
        handleContinue={takeTapsAgain}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: ratioW(12), paddingHorizontal: ratioW(16), paddingBottom: STEP_FOOT },
});
