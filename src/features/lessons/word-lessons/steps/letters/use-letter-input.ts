import { useRef, useState } from 'react';

import type { KeyboardHandle } from '#/components/keyboard/SecurityKeyboardInput';
import { plainText } from '#/utils/texts';

import { useHeldVerdict } from '../held-verdict';
import { lettersOf } from './spelling';
import type { JudgingProps } from './use-judging';

interface Host {
  /**
   * The word to spell. A later change has no effect. Without a word there is nothing to spell, and the
   * exercise is solved at once.
   */
  word?: string;
  /**
   * Whether the learner types instead of speaking. When this changes, an unfinished try is dropped, but not
   * one that has been judged.
   */
  isTyping?: boolean;
  /**
   * Called with `(true)` for a right try, with `(false, n)` for the nth wrong try, and with `(true, 3)` when
   * the word is revealed, one second after the third wrong try. A call with `true` is the last one.
   */
  onSubmit: NonNullable<JudgingProps['handleSubmit']>;
}

/**
 * Does everything that a step needs to use `HighLightTextInput`. It collects what the learner types or says,
 * asks for a verdict when the try is complete, ignores input while a verdict is shown, and empties the
 * keyboard for the next try.
 *
 *     const letters = useLetterInput({ word, isTyping, onSubmit });
 *     <HighLightTextInput data={{ word: letters.word }} {...letters.view} handleAudio={…} />
 *     {isTyping
 *       ? <LetterKeyboard {...letters.keyboard} />
 *       : <SpeakComponent word={letters.word} onSpeakFinish={letters.takeSpoken} />}
 *
 * The view keeps the hints and counts the tries, so it must stay mounted in both answer modes. To hide it,
 * use `display: 'none'`. The keyboard may unmount.
 */
export function useLetterInput({ word: givenWord, isTyping, onSubmit }: Host) {
  const [word] = useState(plainText(givenWord));
  const [inputArray, setInputArray] = useState<readonly string[]>([]);
  // The number of characters in a complete try. It is infinite until the view has reported it, so that
  // nothing is judged before.
  const [count, setCount] = useState(Infinity);
  const [isDone, setDone] = useState(false);
  const keyboard = useRef<KeyboardHandle>(null);

  // True from the last letter of a try until the view clears it. After the reveal the count is 0, so this
  // stays true.
  const isLocked = inputArray.length >= count;

  const [wasTyping, setWasTyping] = useState(isTyping);
  if (wasTyping !== isTyping) {
    setWasTyping(isTyping);
    if (!isLocked) setInputArray([]);
  }

  const takeSpoken = useHeldVerdict(isLocked, (isRight) =>
    setInputArray(lettersOf(word).map((letter) => (isRight ? letter : '_'))),
  );

  return {
    /** The word as a simple keyboard writes it, with a slot for each character. */
    word,
    /** Whether the word was right or has been revealed. */
    isDone,
    /**
     * Takes the verdict on a recording, which counts as a try. While a wrong try is still shown, the verdict
     * waits.
     */
    takeSpoken,
    /** The props for `HighLightTextInput` or `HighLightTextCustom`. */
    view: {
      inputArray,
      isShowResult: isLocked,
      handleInit: setCount,
      handleClearData() {
        keyboard.current?.clear();
        setInputArray([]);
      },
      handleSubmit(...verdict) {
        if (verdict[0]) {
          setDone(true);
          keyboard.current?.blur();
        }
        onSubmit(...verdict);
      },
    } satisfies JudgingProps,
    /** The props for `LetterKeyboard`. */
    keyboard: {
      handle: keyboard,
      isLocked,
      onChangeText(text: string) {
        if (!isLocked) setInputArray(lettersOf(text));
      },
    },
  };
}
