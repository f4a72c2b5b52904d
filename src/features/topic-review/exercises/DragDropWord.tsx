/*
 * Lets the learner put a sentence together from shuffled words, checks it on request and allows a
 * fixed number of tries. One state holds the number of the try and its stage. The word bank
 * reports when its lines are full, no longer full, right or wrong, and the button moves the stage
 * on from there. Checking starts by way of `isSubmit`, as the bank's own automatic check is turned
 * off.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Instruction } from '#/components/steps/Instruction';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { DragDrop } from '#/components/word-bank/DragDrop';
import { Lines, type AnswerLines } from '#/components/word-bank/Lines';
import { StepButton } from '#/features/listening-lessons/parts/StepButton';
import { useShuffled } from '#/hooks/shuffled';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

import type { ExerciseProps } from './exercise';

const TRIES = 3;
/** The bank knows its backspace key by the last place, so a sentence may hold this word too. */
const REMOVE_KEY = 'remove';
/** Letters of the Vietnamese sentence, from which on all texts are smaller. */
const LONG = 60;

/** Where one try stands: words are still missing, it can be checked, it is being checked. */
type Stage = 'open' | 'full' | 'checked' | 'right' | 'wrong';

/** A Vietnamese sentence to build from its English words, in three tries. */
export function DragDropWord({
  data: { data = {} },
  toNextModule,
}: ExerciseProps<'SHUFFLE_SENTENCE'>) {
  const { description, sentence_vi = '', words = [] } = data;
  // Only the bank is shuffled. `words` itself keeps its order, because it also serves as the right
  // answer.
  const bank = useShuffled(words);
  // Tries count from 1. Both values sit in one state, so a new try and its 'open' stage always
  // arrive in the same render.
  const [{ attempt, stage }, setTry] = useState({ attempt: 1, stage: 'open' as Stage });
  const { leave } = useStepExit(toNextModule);

  // Builds on the current state and not on that of the render, so a report from the bank can't
  // bring back an older `attempt`.
  const enter = (next: Stage) => setTry((now) => ({ ...now, stage: next }));
  // Stays true after the verdict too, so `isSubmit` doesn't drop back while the answer is still
  // shown.
  const isAsked = stage === 'checked' || stage === 'right' || stage === 'wrong';
  // The last try is over as soon as it is checked, before the verdict: at attempt 3 'checked'
  // already gives true, while at attempt 2 even 'wrong' gives false and the button offers another
  // try.
  const isOver = stage === 'right' || (isAsked && attempt === TRIES);
  const checkText = stage === 'wrong' ? 'Làm lại' : 'Kiểm tra';

  // Does nothing while a first or second try is being checked, since its verdict decides what the
  // button means. A retry raises `attempt`, which is also the key of the bank, so React builds a
  // new bank and drops the words that were placed.
  function press() {
    if (isOver) leave({ fade: 0 });
    else if (stage === 'full') enter('checked');
    else if (stage === 'wrong') setTry({ attempt: attempt + 1, stage: 'open' });
  }

  // The limit itself is not long yet: 60 characters keep the size of 24, and 61 get 20 and smaller
  // words.
  const isLong = sentence_vi.length > LONG;
  return (
    <StepFrame
      footer={
        <ElementAnimation isShow={stage !== 'open'} containerStyle={styles.button}>
          <StepButton text={isOver ? 'Tiếp tục' : checkText} onPress={press} />
        </ElementAnimation>
      }
    >
      <View style={styles.head} />
      <Instruction text={description} />
      <Text size={isLong ? 20 : 24} weight="semibold" style={styles.sentence}>
        {sentence_vi}
      </Text>
      <View style={styles.bank}>
        <DragDrop
          key={attempt}
          words={[...bank, REMOVE_KEY]}
          rightAnswers={words}
          autoCheck={false}
          isSubmit={isAsked}
          wordHeight={ratioW(44)}
          lineHeight={ratioW(48)}
          wordGap={ratioW(4)}
          wordBankOffsetY={ratioW(26)}
          wordStyle={isLong ? styles.smallWord : styles.word}
          renderPlaceholder={null}
          renderLines={drawLines}
          handleFullAnser={() => enter('full')}
          handleInActive={() => enter('open')}
          handleNext={() => enter('right')}
          isFail={() => enter('wrong')}
        />
      </View>
    </StepFrame>
  );
}

/**
 * Defined outside the component, so the bank gets the same function at every render.
 */
const drawLines = (lines: AnswerLines) => (
  <Lines
    {...lines}
    isShowToast={false}
    bgColor={CommonColors.white}
    containerStyle={styles.panel}
    lineStyle={styles.line}
  />
);

/**
 * The common base of both word styles; the small one spreads it first and then overrides the font
 * size.
 */
const word = { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(16) };

const styles = StyleSheet.create({
  head: { flexGrow: 1, minHeight: ratioH(12), maxHeight: ratioH(48) },
  sentence: {
    marginTop: ratioH(12),
    marginBottom: ratioH(24),
    paddingHorizontal: ratioW(16),
    lineHeight: ratioW(32),
    textAlign: 'center',
  },
  bank: { marginHorizontal: ratioW(40), paddingBottom: ratioH(40) + ratioW(56) },
  panel: { borderRadius: ratioW(24), borderWidth: 1, borderColor: CommonColors.border },
  line: { borderBottomWidth: 1, borderColor: CommonColors.border },
  word,
  smallWord: { ...word, fontSize: ratioW(14) },
  // Where the words were: the bank needs all of a low screen.
  button: { position: 'absolute', bottom: ratioH(40), alignSelf: 'center' },
});
