import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { InputText } from '#/components/InputText';
import { TapSurface } from '#/components/Pressable';
import { playAudio } from '#/media/global-audio';
import { ratioW } from '#/theme/scale';

import { FadeIn } from './FadeIn';

interface Props {
  onType: (name: string) => void;
  isReady: boolean;
  onPressNext: () => void;
  /** Called for the keyboard's Done key, which works without a name, too. */
  onPressDone: () => void;
}

const withClick = (action: () => void) => () => {
  action();
  playAudio(Sounds.next_audio);
};

export function NameField({ onType, isReady, onPressNext, onPressDone }: Props) {
  const field = useRef<TextInput>(null);
  const [typed, setTyped] = useState('');

  useEffect(() => field.current?.focus(), []);

  return (
    <FadeIn style={styles.panel}>
      {/* If the learner double-taps the welcome card, the second tap lands here. It focuses the field,
          so that the keyboard stays open. */}
      <TapSurface style={styles.place} onPress={() => field.current?.focus()}>
        <InputText
          ref={field}
          value={typed}
          placeholder="Tên của bạn"
          maxLength={16}
          returnKeyType="done"
          autoCapitalize="words"
          autoCorrect={false}
          styleContainer={styles.frame}
          inputStyle={styles.name}
          onChangeText={(text) => {
            setTyped(text);
            onType(text);
          }}
          onSubmitEditing={withClick(onPressDone)}
        />
        <GlobalButton
          isLinear
          text="Tiếp tục"
          disabled={!isReady}
          onPress={withClick(onPressNext)}
        />
      </TapSurface>
    </FadeIn>
  );
}

const styles = StyleSheet.create({
  panel: { flexGrow: 1 },
  place: { flexGrow: 1, alignItems: 'center', gap: ratioW(20), paddingVertical: ratioW(28) },
  frame: { width: ratioW(295) },
  name: { textAlign: 'center' },
});
