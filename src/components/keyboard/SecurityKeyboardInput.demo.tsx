import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SecurityKeyboardInput, type KeyboardHandle } from './SecurityKeyboardInput';

const WORD = 'breakfast';

export default function SecurityKeyboardInputDemo() {
  const keyboard = useRef<KeyboardHandle>(null);
  const [text, setText] = useState('');
  return (
    <>
      <Text size={16} style={styles.hint}>
        Bữa sáng
      </Text>
      <View style={styles.boxes}>
        {[...WORD].map((letter, index) => (
          <View key={index} style={styles.box}>
            <Text size={20} weight="semibold" style={text[index] === letter && styles.right}>
              {text[index]}
            </Text>
          </View>
        ))}
      </View>
      <Text size={16} style={styles.hint}>
        {text || ' '}
      </Text>
      <GlobalButton
        isLinear
        text="Gõ lại"
        containerStyle={styles.again}
        onPress={() => keyboard.current?.clear()}
      />
      <View style={styles.keyboard}>
        <SecurityKeyboardInput
          ref={keyboard}
          autoFocus
          keyboardType="string"
          onChangeText={setText}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  hint: { textAlign: 'center' },
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: ratioW(4) },
  box: {
    width: ratioW(32),
    height: ratioW(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: CommonColors.border,
    borderRadius: ratioW(10),
  },
  right: { color: CommonColors.green },
  again: { alignSelf: 'center' },
  keyboard: { marginHorizontal: -ratioW(16), marginTop: ratioW(160) },
});
