import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ratioW } from '#/theme/scale';

import { GlobalJoinWord, type GlobalJoinWordHandle } from './GlobalJoinWord';
import { ItemChooseArrange } from './ItemChooseArrange';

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

  function next() {
    const { right: blanks } = SENTENCES[(turn + 1) % SENTENCES.length]!;
    setTurn(turn + 1);
    setFilled(blanks.map(() => ''));
    setChecked(false);
    setOver(false);
  }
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
      <View style={styles.words}>
        {words.map((word) => {
          const isUsed = filled.includes(word);
          return (
            <ItemChooseArrange
              key={word}
              content={word}
              disable={isUsed || isFull}
              isHideWhenDisable={isUsed}
              onPress={() => sentence.current?.handleFill(word)}
            />
          );
        })}
      </View>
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
  words: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: ratioW(12) },
  button: { alignSelf: 'center' },
});
