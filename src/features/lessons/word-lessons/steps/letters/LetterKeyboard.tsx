import { useEffect, type RefObject } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  SecurityKeyboardInput,
  type KeyboardHandle,
} from '#/components/keyboard/SecurityKeyboardInput';

interface Props {
  handle: RefObject<KeyboardHandle | null>;
  isLocked: boolean;
  onChangeText: (text: string) => void;
}

const PADDING = 6;

/**
 * The keyboard for spelling a word, on a grey band: `<LetterKeyboard {...letters.keyboard} />`, with
 * `letters` from `useLetterInput`. It belongs at the very bottom of a step, because it keeps the bottom
 * inset free itself. In a browser, the computer's keys work as well.
 */
export function LetterKeyboard({ handle, isLocked, onChangeText }: Props) {
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    const listeners = (['keyboardWillHide', 'keyboardDidHide'] as const).map((event) =>
      Keyboard.addListener(event, () => handle.current?.blur()),
    );
    return () => listeners.forEach((listener) => listener.remove());
  }, [handle]);

  return (
    <View
      pointerEvents={isLocked ? 'none' : 'auto'}
      style={[styles.band, { paddingBottom: Math.max(bottom, PADDING) }]}
    >
      <SecurityKeyboardInput
        ref={handle}
        autoFocus
        keyboardType="string"
        onChangeText={onChangeText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingTop: PADDING,
    backgroundColor: '#E3E5EC',
  },
});
