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
  /** Whether the last take is still being sent. While it is, no new take can begin. */
  isSending: boolean;
  onRecordFinish: (uri: string) => void;
  /** Shows or hides the hint. Without this callback, there is no hint button. */
  handleSuggest?: () => void;
  /** Called when the learner skips the answer, which they can only do while they can't be heard. */
  onPass: () => void;
}

/** The record button at the bottom of an exercise, with the hint button on its left. */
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
      {/* Hidden while a take is being sent, because its words would count as the next answer. */}
      {!isSending && <PassUnheard style={styles.pass} onPress={onPass} />}
    </View>
  );
}

const TOAST = [CommonColors.orange5, CommonColors.orange5];

const styles = StyleSheet.create({
  bar: {
    height: ratioW(80),
    alignItems: 'center',
    justifyContent: 'center',
    // Room for the toast above the record button. Without it, the toast would cover the question.
    marginTop: ratioW(32),
  },
  hint: { position: 'absolute', left: ratioW(16) },
  pass: { top: ratioW(16) },
});
