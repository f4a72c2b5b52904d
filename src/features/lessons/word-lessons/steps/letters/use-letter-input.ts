import { useRef, useState } from 'react';

import type { KeyboardHandle } from '#/components/keyboard/SecurityKeyboardInput';

import { useHeldVerdict } from '../held-verdict';
import { lettersOf } from './spelling';
import type { JudgingProps } from './use-judging';

interface Host {
  /** Read once, as the view does. Without one there is nothing to spell, which is right at once. */
  word?: string;
  /** A change drops a try that was only begun. One that has been judged runs its course. */
  isTyping?: boolean;
  /**
   * `(true)` for a right try, `(false, n)` for wrong try n, and `(true, 3)` for the reveal a second
   * after the third. Nothing follows a call with `true`.
   */
  onSubmit: NonNullable<JudgingProps['handleSubmit']>;
}

/**
 * A step's side of the letter view: collects what is typed or said, has it judged when it is
 * complete, takes nothing while a verdict shows, and empties the keyboard for the next try.
 *
 *     const letters = useLetterInput({ word, isTyping, onSubmit });
 *     <HighLightTextInput data={{ word: letters.word }} {...letters.view} handleAudio={…} />
 *     {isTyping
 *       ? <LetterKeyboard {...letters.keyboard} />
 *       : <SpeakComponent word={letters.word} onSpeakFinish={letters.takeSpoken} />}
 *
 * The view holds the hints and counts the tries, so keep it mounted in both modes; where it isn't
 * to be seen, hide it (`display: 'none'`). The keyboard may come and go.
 */
export function useLetterInput({ word: givenWord, isTyping, onSubmit }: Host) {
  const [word] = useState(givenWord ?? '');
  const [inputArray, setInputArray] = useState<readonly string[]>([]);
  // Nothing is judged before the view has told the length.
  const [count, setCount] = useState(Infinity);
  const [isDone, setDone] = useState(false);
  const keyboard = useRef<KeyboardHandle>(null);

  // From the last letter of a try until the view has it cleared; after the reveal the count is 0.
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
    word,
    /** The word was right, or has been revealed. */
    isDone,
    /** The verdict on a recording: a try like a typed one. It waits while a wrong one shows. */
    takeSpoken,
    /** For `HighLightTextInput` or `HighLightTextCustom`. */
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
    /** For `LetterKeyboard`. */
    keyboard: {
      handle: keyboard,
      isLocked,
      onChangeText(text: string) {
        if (!isLocked) setInputArray(lettersOf(text));
      },
    },
  };
}
