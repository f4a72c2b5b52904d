import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { Text } from '#/components/Text';
import { playAudio } from '#/media/global-audio';
import { useClip } from '#/media/use-clip';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

import { BlankSentence } from './BlankSentence';
import { areInPlace, isInPlace } from './in-place';
import { ItemChooseArrange } from './ItemChooseArrange';

export interface GlobalJoinWordHandle {
  /** Puts a word into the first empty blank. */
  handleFill: (word: string) => void;
  /** Checks the filled blanks. */
  handleSubmit: () => void;
  /** Empties all blanks if there is a try left. */
  handleTryAgain: () => void;
}

interface Props {
  ref?: Ref<GlobalJoinWordHandle>;
  /** The sentence. Each underscore is a blank. */
  content: string;
  /** The right word of each blank. */
  rightWord: readonly string[];
  /** The word in each blank. An empty string means an empty blank. The screen owns this list. */
  historyReplace: readonly string[];
  setHistoryReplace: (words: string[]) => void;
  /** Called after every check, with the number of wrong checks so far and whether this one was right. */
  handleAfterFill?: (wrongChecks: number, isRight: boolean) => void;
  handleWrong?: () => void;
  /** Called when the learner may continue, because the answer was right or the tries are used up. */
  setShowNext?: (isShown: true) => void;
  /** Called when the learner has emptied a blank, so that the answer can be checked again. */
  setSubmit?: (isSubmitted: false) => void;
  /** Keeps the learner from emptying filled blanks. */
  isDisable?: boolean;
  /** A recording that plays after a right answer. */
  audio?: string;
  containerStyle?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  /** The style of the words in the blanks. */
  styleSelected?: StyleProp<TextStyle>;
}

const TRIES = 3;

/** A sentence whose blanks are filled word by word and then checked. */
export function GlobalJoinWord(props: Props) {
  return <Sentence key={props.content} {...props} />;
}

/** Mounted again for each new sentence, so that its checks are counted from 0. */
function Sentence({
  ref,
  content,
  rightWord,
  historyReplace,
  setHistoryReplace,
  handleAfterFill,
  handleWrong,
  setShowNext,
  setSubmit,
  isDisable = false,
  audio,
  containerStyle,
  styleTitle,
  styleSelected,
}: Props) {
  const [checks, setChecks] = useState(0);
  const [isResultShown, setResultShown] = useState(false);
  const recording = useClip(audio);

  function change(blank: number, word: string) {
    setResultShown(false);
    setHistoryReplace(historyReplace.map((old, index) => (index === blank ? word : old)));
  }

  useImperativeHandle(ref, () => ({
    handleFill(word) {
      change(
        historyReplace.findIndex((old) => !old),
        word,
      );
    },
    handleSubmit() {
      const isRight = areInPlace(historyReplace, rightWord);
      const made = checks + 1;
      setChecks(made);
      setResultShown(true);
      if (!isRight) handleWrong?.();
      playAudio(isRight ? Sounds.right : Sounds.wrong);
      handleAfterFill?.(isRight ? checks : made, isRight);
      if (isRight) recording.playByItself();
      if (isRight || made >= TRIES) setShowNext?.(true);
    },
    handleTryAgain() {
      if (checks >= TRIES) return;
      setResultShown(false);
      setHistoryReplace(rightWord.map(() => ''));
    },
  }));

  const drawBlank = (blank: number) => {
    const word = historyReplace[blank];
    if (!word) {
      return <Text style={[styles.text, styles.blank, styleTitle]}>____</Text>;
    }
    return (
      <ItemChooseArrange
        showWrap={false}
        plainStyle={styleSelected}
        content={word}
        isCorrect={isInPlace(word, blank, rightWord)}
        showCorrect={isResultShown}
        disable={isDisable}
        onPress={() => {
          change(blank, '');
          setSubmit?.(false);
        }}
      />
    );
  };

  return (
    <BlankSentence
      content={content}
      drawBlank={drawBlank}
      containerStyle={containerStyle}
      wordStyle={styles.word}
      textStyle={[styles.text, styleTitle]}
    />
  );
}

const styles = StyleSheet.create({
  // As high as an empty blank, so that the text doesn't move when the blank is filled.
  word: { minHeight: ratioW(12) + ratioH(30) },
  text: {
    ...Fonts.BeVietnamProBold,
    maxWidth: ratioW(326),
    fontSize: ratioH(20),
    lineHeight: ratioH(30),
    color: CommonColors.text6,
    textAlign: 'center',
  },
  blank: { marginTop: ratioW(12) },
});
