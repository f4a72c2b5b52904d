import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { ChipBank } from '#/components/sentences/ChipBank';
import { GlobalJoinWord, type GlobalJoinWordHandle } from '#/components/sentences/GlobalJoinWord';
import { useShuffled } from '#/hooks/shuffled';
import { ratioH, ratioW } from '#/theme/scale';

import { StepButton } from '../parts/StepButton';
import { StepLayout } from './StepLayout';

interface Props extends Pick<
  ComponentProps<typeof StepLayout>,
  'title' | 'fading' | 'toast' | 'toastStays' | 'sound'
> {
  /** Every underscore is a blank. */
  question: string;
  /** The right word for each blank, in order. */
  rightWords: readonly string[];
  /** The words of the word bank. Some may fit no blank. */
  words: readonly string[];
  /** The button's text once there is nothing left to check. */
  lastText: string;
  /** The style of the sentence. */
  textStyle?: StyleProp<TextStyle>;
  /** Called after every check, with the number of wrong checks so far, and whether this one was right. */
  onCheck?: (wrongCount: number, isRight: boolean) => void;
  onFinish: () => void;
}

/** A sentence that the learner hears. They fill its blanks with words from a word bank. */
export function FillSentence({
  question,
  rightWords,
  words,
  lastText,
  textStyle,
  onCheck,
  onFinish,
  ...layout
}: Props) {
  const bank = useShuffled(words);
  const sentence = useRef<GlobalJoinWordHandle>(null);
  const [placed, setPlaced] = useState(() =>
    question
      .split('_')
      .slice(1)
      .map(() => ''),
  );
  const [isChecked, setChecked] = useState(false);
  const [isOver, setOver] = useState(false);

  function press() {
    if (isOver) return onFinish();
    setChecked(!isChecked);
    if (isChecked) sentence.current?.handleTryAgain();
    else sentence.current?.handleSubmit();
  }

  const checkText = isChecked ? 'Làm lại' : 'Kiểm tra';
  return (
    <StepLayout
      {...layout}
      button={
        <StepButton
          text={isOver ? lastText : checkText}
          disabled={placed.includes('')}
          onPress={press}
        />
      }
    >
      <GlobalJoinWord
        ref={sentence}
        content={question}
        rightWord={rightWords}
        historyReplace={placed}
        setHistoryReplace={setPlaced}
        handleAfterFill={onCheck}
        setShowNext={setOver}
        setSubmit={setChecked}
        isDisable={isOver}
        styleTitle={textStyle}
        styleSelected={textStyle}
      />
      <ChipBank
        words={bank}
        placed={placed}
        onFill={(word) => sentence.current?.handleFill(word)}
        style={styles.bank}
      />
    </StepLayout>
  );
}

const styles = StyleSheet.create({
  bank: { marginTop: ratioH(24), paddingHorizontal: ratioW(16) },
});
