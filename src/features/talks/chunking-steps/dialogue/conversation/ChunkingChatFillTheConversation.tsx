import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ChatAudioRef } from '../../chat/ChatText';
import { ChunkingChat } from '../../chat/ChunkingChat';
import { rowOf } from '../DialogueRow';
import { hintOf, type Gap } from './gaps';
import { fillText } from './missing-text';
import type { ConversationItem } from './use-conversation-complete';

function colorOf({ attempt }: Gap) {
  if (!attempt) return '#A9AFBC';
  return attempt.isRight ? CommonColors.green : '#F65A45';
}

interface Props {
  line: ConversationItem;
  gap: Gap;
  /** Whether the hint reveals all missing words. */
  isSuggested: boolean;
  audioRef: ChatAudioRef;
}

/** A line with a gap. The gap first shows a hint, and then what the learner has said. */
export function ChunkingChatFillTheConversation({ line, gap, isSuggested, audioRef }: Props) {
  const row = rowOf(line);
  const hint = isSuggested ? line.missing : hintOf(line.missing, gap.misses);
  return (
    <View style={styles.task}>
      {!gap.isClosed && !!line.title_conversion && (
        <Text size={12} weight="bold" style={[styles.instruction, row.isUser && styles.right]}>
          {line.title_conversion}
        </Text>
      )}
      <ChunkingChat
        {...row}
        isAlwaysShowButtonAudio
        screen="conversation_complete"
        text={fillText(row.text, gap.attempt?.heard ?? hint)}
        textToTranslate={row.text}
        customLookup={{ gap: { color: colorOf(gap) } }}
        audioRef={audioRef}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  task: { gap: ratioW(8) },
  // Aligns the instruction with the bubble.
  instruction: { marginHorizontal: ratioW(32), color: CommonColors.gray1 },
  right: { textAlign: 'right' },
});
