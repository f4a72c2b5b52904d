import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { ratioW } from '#/theme/scale';

import { GlobalButtonJoint } from './GlobalButtonJoint';

const PIECES = ['c', 'ou', 'ld', ' ', 'you', 'help'];

export default function GlobalButtonJointDemo() {
  const [words, setWords] = useState<string[]>([]);
  return (
    <>
      <Text size={20} weight="semibold">
        {words.join('') || 'Bấm vào các ô'}
      </Text>
      <View style={styles.row}>
        {PIECES.map((piece) => (
          <GlobalButtonJoint
            key={piece}
            content={piece}
            onPress={(text = '') => setWords([...words, text])}
          />
        ))}
        <GlobalButtonJoint
          type={BUTTON_JOINT_TYPE.REMOVE}
          disable={!words.length}
          onPress={() => setWords(words.slice(0, -1))}
        />
      </View>
      <Text>Đã dùng</Text>
      <View style={styles.row}>
        {PIECES.map((piece) => (
          <GlobalButtonJoint key={piece} disable content={piece} />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(12) },
});
