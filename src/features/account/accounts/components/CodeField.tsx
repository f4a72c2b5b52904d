import type { RefObject } from 'react';
import { Platform, StyleSheet, TextInput, View } from 'react-native';

import { Spinner } from '#/components/loaders/Spinner';
import { TapSurface } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

const LENGTH = 6;

interface Props {
  ref: RefObject<TextInput | null>;
  code: string;
  onChangeCode: (code: string) => void;
  /** Called with the code as soon as its last digit has been entered. */
  onComplete: (code: string) => void;
  isVerifying: boolean;
}

/** The field for a one-time code. The phone can fill in the code from the message. */
export function CodeField({ ref, code, onChangeCode, onComplete, isVerifying }: Props) {
  function change(text: string) {
    // A code that was copied from a message may contain spaces.
    const next = text.replace(/\s/g, '');
    // A space that is typed after a complete code must not send the code again.
    if (next.length > LENGTH || next === code) return;
    onChangeCode(next);
    if (next.length === LENGTH) onComplete(next);
  }

  return (
    <TapSurface style={styles.box} onPress={() => ref.current?.focus()}>
      <TextInput
        ref={ref}
        allowFontScaling={false}
        accessibilityLabel="otp-input"
        style={styles.field}
        placeholder="000000"
        placeholderTextColor={CommonColors.B_W}
        underlineColorAndroid="transparent"
        keyboardType="phone-pad"
        autoComplete="one-time-code"
        autoCapitalize="none"
        autoCorrect={false}
        caretHidden={Platform.OS === 'ios'}
        value={code}
        onChangeText={change}
      />
      {isVerifying && (
        <View pointerEvents="none" style={styles.spinner}>
          <Spinner size={20} color={CommonColors.jade_green} />
        </View>
      )}
    </TapSurface>
  );
}

const styles = StyleSheet.create({
  box: {
    justifyContent: 'center',
    marginTop: ratioH(24),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.gray16,
  },
  field: {
    ...Fonts.BeVietnamProSemiBold,
    width: '100%',
    height: ratioW(72),
    padding: 0,
    fontSize: ratioW(36),
    letterSpacing: ratioW(4),
    textAlign: 'center',
    color: CommonColors.text1,
    includeFontPadding: false,
  },
  spinner: { position: 'absolute', right: ratioW(16) },
});
