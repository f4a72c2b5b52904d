/*
 * Shows `ItemChooseArrange` as chips that answer a question, and below them in its other states.
 * Pressing a chip stores its word as the choice, and only the chosen chip shows whether it is
 * right.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { ItemChooseArrange } from './ItemChooseArrange';

const RIGHT = 'fewer';

export default function ItemChooseArrangeDemo() {
  // Undefined until the first press, so no chip shows a result at first. Pressing `less` marks it
  // wrong, and pressing `fewer` next moves the result there.
  const [choice, setChoice] = useState<string>();
  return (
    <>
      <Text>There are ____ cars in town on Sundays.</Text>
      <View style={styles.row}>
        {['less', RIGHT, 'little'].map((word) => (
          <ItemChooseArrange
            key={word}
            content={word}
            showCorrect={word === choice}
            isCorrect={word === RIGHT}
            onPress={() => setChoice(word)}
          />
        ))}
      </View>
      <Text>Đã dùng, chưa bấm được, và đứng trong câu</Text>
      <View style={styles.row}>
        <ItemChooseArrange content="used" disable />
        <ItemChooseArrange content="not yet" disable isHideWhenDisable={false} />
        <ItemChooseArrange content="plain" showWrap={false} />
        <ItemChooseArrange content="right" showWrap={false} showCorrect isCorrect />
        <ItemChooseArrange content="wrong" showWrap={false} showCorrect />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: ratioW(12) },
});
