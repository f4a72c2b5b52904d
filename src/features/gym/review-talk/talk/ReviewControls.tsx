/*
 * Switches between a text field and a row with the record button, both of which answer in the same
 * chat. `isTyping` is the only state kept here. Everything else is derived from `chat` on each
 * render, so the controls lock and unlock as the talk goes on.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { pressHint } from '#/features/talks/ai-tutor/talks/tracking';
import { RecordRow } from '#/features/talks/voice-chat/RecordRow';
import type { VoiceChat } from '#/features/talks/voice-chat/types';
import { InputGpt } from '#/features/talks/voice-chat/typing/InputGpt';
import { MicToast } from '#/media/record-buttons/mic-set';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The controls with which the learner speaks or types. */
export function ReviewControls({ chat }: { chat: VoiceChat }) {
  const [isTyping, setTyping] = useState(false);
  // Differs from `isLocked`: a busy chat only locks the controls, so the text field stays open
  // while a reply is awaited. Once the talk is finished or its footer is in, the field has to go.
  const isOver = chat.isFinished || chat.isFooterIn;
  const isLocked = chat.isBusy || chat.isFinished;
  // Hides the hint while the controls are locked, without changing the one that `chat` holds.
  const hint = isLocked ? undefined : chat.hint;

  // `isTyping` isn't reset when the talk is over. The check of `isOver` alone brings back the
  // record row.
  if (isTyping && !isOver)
    return (
      <InputGpt
        isDisable={isLocked}
        hint={{
          isOffered: !!hint,
          isShown: !!hint?.isShown,
          toggle: () => pressHint(chat),
        }}
        handleMicPress={() => setTyping(false)}
        handleSubmit={chat.sendText}
      />
    );

  // The row gets a copy of `chat` with the masked hint, while `pressHint` gets the original. The
  // keyboard button is disabled during a recording because switching to the text field would
  // unmount the recorder. `isSleep` ends with the second message: with 0 or 1 rows it is true,
  // with 2 it is false.
  return (
    <RecordRow
      chat={{ ...chat, hint }}
      onHint={() => pressHint(chat)}
      right={
        <Pressable
          label="Trả lời bằng bàn phím"
          disabled={chat.isRecording}
          style={[styles.keyboard, chat.isRecording && styles.faded]}
          onPress={() => setTyping(true)}
        >
          <Icon name="keyboard" size={ratioW(20)} color={CommonColors.white} />
        </Pressable>
      }
    >
      <MicToast
        isFullWidth
        // At the start, the record button stays hidden for longer, while the learner reads the first
        // message.
        isSleep={chat.rows.length < 2}
        isDisabled={isLocked}
        onStatusRecordingChange={chat.setRecording}
        onRecordingComplete={chat.sendTake}
        onRecordingSuccess={chat.isReplyReceived}
      />
    </RecordRow>
  );
}

const styles = StyleSheet.create({
  keyboard: {
    width: ratioW(40),
    height: ratioW(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white_02,
  },
  faded: { opacity: 0.5 },
});
