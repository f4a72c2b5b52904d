/*
 * Lets the learner fill, check and retry two sentences in turn. The words in the blanks live here:
 * a pressed chip goes through the sentence's handle to `handleFill`, which writes the new list
 * back with `setFilled`, and `ChipBank` reads the same list. The sentence reports through
 * `setOver` when the learner may continue.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';

import { ChipBank } from './ChipBank';
import { GlobalJoinWord, type GlobalJoinWordHandle } from './GlobalJoinWord';

const SENTENCES = [
  {
    content: 'Could you _ me where the nearest _ is?',
    right: ['tell', 'pharmacy'],
    words: ['say', 'pharmacy', 'tell', 'medicine'],
  },
  {
    content: 'She _n’t eat meat, so I cooked fish and vegetable_.',
    right: ['does', 's'],
    words: ['do', 's', 'does', 'es'],
  },
];

export default function GlobalJoinWordDemo() {
  const [turn, setTurn] = useState(0);
  const { content, right, words } = SENTENCES[turn % SENTENCES.length]!;
  const sentence = useRef<GlobalJoinWordHandle>(null);
  const [filled, setFilled] = useState(right.map(() => ''));
  const [isChecked, setChecked] = useState(false);
  const [isOver, setOver] = useState(false);
  const isFull = !filled.includes('');

  // The blanks are counted from the next sentence, because `right` still belongs to the current
  // one during this call.
  function next() {
    const { right: blanks } = SENTENCES[(turn + 1) % SENTENCES.length]!;
    setTurn(turn + 1);
    setFilled(blanks.map(() => ''));
    setChecked(false);
    setOver(false);
  }
  // The button has three jobs. Once the sentence is over, it moves on; otherwise it checks the
  // answer or, if a result is showing, starts another try. `isChecked` keeps its old value after
  // `setChecked`, so the test below sees the state before the press.
  function press() {
    if (isOver) return next();
    setChecked(!isChecked);
    if (isChecked) sentence.current?.handleTryAgain();
    else sentence.current?.handleSubmit();
  }

  return (
    <>
      <GlobalJoinWord
        ref={sentence}
        content={content}
        rightWord={right}
        historyReplace={filled}
        setHistoryReplace={setFilled}
        setShowNext={setOver}
        setSubmit={setChecked}
        isDisable={isOver}
      />
      <ChipBank
        words={words}
        placed={filled}
        onFill={(word) => sentence.current?.handleFill(word)}
      />
      <GlobalButton
        isLinear
        text={isOver ? 'Tiếp tục' : isChecked ? 'Làm lại' : 'Kiểm tra'}
        disabled={!isFull}
        containerStyle={styles.button}
        onPress={press}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center' },
});
