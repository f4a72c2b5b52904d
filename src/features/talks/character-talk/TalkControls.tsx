/*
 * Draws the learner's part of a talk at the bottom of the screen and passes presses and recordings
 * on to the `chat` object. It keeps no state of its own: the rows decide which bubbles are shown,
 * and the flags of `chat` decide which buttons react. When the talk is finished, the buttons go,
 * but the bubbles stay as long as their rows exist.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { latestTurn } from '#/features/talks/voice-chat/chat-bubble';
import type { VoiceChat } from '#/features/talks/voice-chat/types';
import { MicToast } from '#/media/record-buttons/mic-set';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { HintBubble, SaidBubble } from './LearnerBubble';

interface Props {
  chat: VoiceChat;
  /** Skips the talk for a learner who can't be heard. */
  onPass: () => void;
}

/**
 * The record button and the hint button. Above them, bubbles show the hint and what the learner has said.
 */
export function TalkControls({ chat, onPass }: Props) {
  const { rows, isBusy, isFinished, isHintAwaited } = chat;
  // The turn's `idNow` is the bubble's key, so a new turn mounts a new bubble instead of updating
  // the old one.
  const said = latestTurn(rows);
  // This one row drives both the bubble and the button's look: without it, the button is neither
  // selected nor filled.
  const hint = rows.find((row) => row.isSuggest);

  // Waiting for a hint locks the hint button but doesn't by itself lock the record button. While
  // the talk is busy, both are disabled, and the hint button turns pale.
  return (
    <View style={styles.controls}>
      {said && <SaidBubble key={said.idNow} text={said.title} />}
      {hint && <HintBubble text={hint.title} />}
      {!isFinished && (
        <View style={styles.row}>
          <Pressable
            selected={!!hint}
            busy={isHintAwaited}
            disabled={isBusy || isHintAwaited}
            style={[styles.hint, !!hint && styles.open, isBusy && styles.pale]}
            onPress={chat.toggleHint}
          >
            {isHintAwaited ? (
              <Spinner size={ratioW(18)} color={CommonColors.orange3} />
            ) : (
              <Icon name="idea" size={ratioW(18)} color={CommonColors.orange3} filled={!!hint} />
            )}
            <Text size={13} weight="bold" style={styles.label}>
              GỢI Ý
            </Text>
          </Pressable>
          <MicToast
            isCircle
            size={68}
            isSleep={false}
            isDisabled={isBusy}
            onRecordingSuccess={chat.isReplyReceived}
            onStatusRecordingChange={chat.setRecording}
            onRecordingComplete={chat.sendTake}
          />
          <PassUnheard style={styles.besideTheMicrophone} onPress={onPass} />
        </View>
      )}
    </View>
  );
}

/**
 * `box-none` lets touches between the buttons through to what lies behind. The hint button is
 * positioned absolutely, so its width doesn't push the record button off centre.
 */
const styles = StyleSheet.create({
  controls: {
    position: 'absolute',
    right: 0,
    bottom: ratioW(20),
    left: 0,
    alignItems: 'center',
    gap: ratioW(10),
    pointerEvents: 'box-none',
  },
  row: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    // Room for the toast above the record button.
    paddingTop: ratioW(40),
    pointerEvents: 'box-none',
  },
  hint: {
    position: 'absolute',
    bottom: ratioW(14),
    left: ratioW(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    height: ratioW(40),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  open: { backgroundColor: CommonColors.orange5 },
  pale: { opacity: 0.6 },
  label: { color: CommonColors.orange3 },
  besideTheMicrophone: { bottom: ratioW(10) },
});
