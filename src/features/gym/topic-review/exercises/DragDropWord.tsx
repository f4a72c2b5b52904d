import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Instruction } from '#/components/steps/Instruction';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { SentenceBank, withRemoveKey } from '#/components/word-bank/SentenceBank';
import { StepButton } from '#/features/listening/listening-lessons/parts/StepButton';
import { useShuffled } from '#/hooks/shuffled';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { ExerciseProps } from './exercise';

const TRIES = 3;
/** If the Vietnamese sentence has more characters than this, it and the English words are smaller. */
const LONG = 60;

/**
 * The state of a try: words are missing, all words are placed, they are being checked, or they were right or
 * wrong.
 */
type Stage = 'open' | 'full' | 'checked' | 'right' | 'wrong';

/** The learner translates a Vietnamese sentence by arranging the English words. They have three tries. */
export function DragDropWord({
  data: { data = {} },
  toNextModule,
}: ExerciseProps<'SHUFFLE_SENTENCE'>) {
  const { description, sentence_vi = '', words = [] } = data;
  const bank = useShuffled(words);
  const [{ attempt, stage }, setTry] = useState({ attempt: 1, stage: 'open' as Stage });
  const { leave } = useStepExit(toNextModule);

  const enter = (next: Stage) => setTry((now) => ({ ...now, stage: next }));
  const isAsked = stage === 'checked' || stage === 'right' || stage === 'wrong';
  const isOver = stage === 'right' || (isAsked && attempt === TRIES);
  const checkText = stage === 'wrong' ? 'Làm lại' : 'Kiểm tra';

  function press() {
    if (isOver) leave({ fade: 0 });
    else if (stage === 'full') enter('checked');
    else if (stage === 'wrong') setTry({ attempt: attempt + 1, stage: 'open' });
  }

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
        <SentenceBank
          key={attempt}
          words={withRemoveKey(bank)}
          rightAnswers={words}
          autoCheck={false}
          isSubmit={isAsked}
          wordStyle={isLong && styles.smallWord}
          panelStyle={styles.panel}
          lineStyle={styles.line}
          handleFullAnser={() => enter('full')}
          handleInActive={() => enter('open')}
          handleNext={() => enter('right')}
          isFail={() => enter('wrong')}
        />
      </View>
    </StepFrame>
  );
}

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
  panel: {
    borderWidth: 1,
    borderColor: CommonColors.border,
    backgroundColor: CommonColors.white,
  },
  line: { borderBottomWidth: 1, borderColor: CommonColors.border },
  smallWord: { fontSize: ratioW(14) },
  // On a short screen, the button covers the end of the word bank, which can be scrolled out from under it.
  button: { position: 'absolute', bottom: ratioH(40), alignSelf: 'center' },
});
