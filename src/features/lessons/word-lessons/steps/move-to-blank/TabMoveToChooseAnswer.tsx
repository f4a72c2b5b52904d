import { useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Instruction } from '#/components/steps/Instruction';
import { praise, tryAgain } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { useDueEvent } from '#/hooks/due-event';
import { playAudio } from '#/media/global-audio';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { StepProps } from '../../exercise';
import { ContinueBar } from '../ContinueBar';
import { DragArea } from './drag-area';
import { placing, START } from './placing';
import { QuestionRow } from './QuestionRow';
import { ResultSentence } from './ResultSentence';
import { isRightAnswer, tokensOf } from './sentence';
import { CARD_HEIGHT, WordCard } from './WordCard';

export type TabMoveToChooseAnswerProps = StepProps<'type'> & {
  /** The text of the button that ends the step. */
  nextText?: string;
};

/** The durations of the fades, in milliseconds. */
const FADE_IN = 1000;
const FADE_OUT = 400;
const TRANSLATION_FADE = 700;

/**
 * The free space below the card on screens that are higher than a small phone's. It keeps the card near the
 * sentence, so that the learner doesn't have to drag it far.
 */
const CARD_LIFT = Math.max(0, CommonSize.srcHeight - 667);

/**
 * The learner finds the right place for a word in a sentence. They drag the word there, or press the place.
 */
export function TabMoveToChooseAnswer({ data, onNext, nextText }: TabMoveToChooseAnswerProps) {
  const word = data?.word ?? '';
  // If the answer isn't a string, `trim` throws. Here, during the render, this breaks the step at once, and
  // the learner can skip it. If it broke only when they press a place, they would be stuck.
  const answer = data?.answer?.trim();
  const tokens = tokensOf(data?.question);
  const [{ phase, isRight, canContinue, due }, send] = useReducer(placing, START);
  useDueEvent(due, send);
  const isSolved = phase === 'result' && isRight;
  const highlight = isRight ? data?.right_answer_highlight : data?.wrong_answer_highlight;
  const [widthWord, setWidthWord] = useState(0);
  const toast = useRef<GlobalSmallToastHandle>(null);
  const { leave, isLeaving, fading } = useStepExit(onNext, { fadeIn: FADE_IN });

  useEffect(() => {
    if (phase === 'answered') {
      const { text, icon } = isRight ? praise() : tryAgain('Sai rồi, thử lại nào');
      toast.current?.handleShow(text, icon);
    }
    if (phase === 'result') playAudio(isRight ? Sounds.right : Sounds.wrong);
  }, [phase, isRight]);

  function place(at: number, placed: string) {
    if (isLeaving) return;
    send({ type: 'place', isRight: isRightAnswer(tokens, at, placed, answer) });
  }

  const footer = (
    <>
      <View style={!isSolved && styles.cardPlace}>
        {phase === 'question' && (
          <WordCard
            word={word}
            wordType={data?.word_type}
            widthWord={widthWord}
            onWordWidth={setWidthWord}
          />
        )}
        <GlobalSmallToast
          ref={toast}
          typeToast={2}
          wrapStyle={styles.toast}
          titleStyle={styles.toastText}
        />
      </View>
      <ContinueBar
        isOffered={canContinue}
        text={nextText}
        onPress={() => leave({ fade: FADE_OUT })}
      />
    </>
  );

  return (
    <DragArea>
      <StepFrame fading={fading} footer={footer}>
        <Instruction text={data?.description} style={styles.instruction} />
        {phase === 'result' && highlight ? (
          <ResultSentence highlight={highlight} structure={data?.structure} isRight={isRight} />
        ) : (
          <QuestionRow
            tokens={tokens}
            word={word}
            widthWord={widthWord}
            isShowAnswer={phase !== 'question'}
            onPlace={place}
          />
        )}
        {isSolved && (
          <ElementAnimation isShow duration={TRANSLATION_FADE} customValueTranslateY={0}>
            <Text size={16} style={styles.translation}>
              {data?.sentence_vi}
            </Text>
          </ElementAnimation>
        )}
      </StepFrame>
    </DragArea>
  );
}

const styles = StyleSheet.create({
  instruction: { marginTop: ratioH(36), marginBottom: ratioH(72) },
  translation: {
    marginTop: ratioW(12),
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(22),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
  // The toast shows while the card is gone, so the two share this space.
  cardPlace: { minHeight: CARD_HEIGHT + CARD_LIFT },
  toast: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  toastText: { fontSize: ratioW(15), lineHeight: ratioW(20) },
});
