import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { ButtonSuggestChunking } from '#/features/talks/chunking-steps/spoken/buttons/ButtonSuggestChunking';
import {
  MicComponent2,
  type MicComponent2Handle,
} from '#/features/talks/voice-chat/voice/MicComponent2';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Props {
  /** The last take is on its way: no other can begin. */
  isSending: boolean;
  onRecordFinish: (uri: string) => void;
  /** Without it there are no hints. */
  handleSuggest?: () => void;
  /** Leads past the exercise while nobody can hear the learner. */
  onPass: () => void;
}

/** The record button at the foot of an exercise, with the hint on its left. */
export function SpeakBar({ isSending, handleSuggest, onPass, ...take }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  const microphone = useRef<MicComponent2Handle>(null);
  useEffect(() => microphone.current?.handleUpdateToastWaiting(isSending), [isSending]);

  return (
    <View style={[styles.bar, { marginBottom: paddingBottom + ratioW(16) }]}>
      {handleSuggest && (
        <View style={styles.hint}>
          <ButtonSuggestChunking isSuggested onPress={handleSuggest} />
        </View>
      )}
      <MicComponent2
        {...take}
        ref={microphone}
        hasEndSound
        isDisable={isSending}
        bgToast={TOAST}
        colorTextToast={CommonColors.orange4}
      />
      <PassUnheard style={styles.pass} onPress={onPass} />
    </View>
  );
}

const TOAST = [CommonColors.orange5, CommonColors.orange5];

const styles = StyleSheet.create({
  bar: {
    height: ratioW(80),
    alignItems: 'center',
    justifyContent: 'center',
    // For what the button says above itself: it would cover the question.
    marginTop: ratioW(32),
  },
  hint: { position: 'absolute', left: ratioW(16) },
  pass: { top: ratioW(16) },
});
