import { StyleSheet, View } from 'react-native';

import { ChatList } from '#/components/chat/ChatList';
import { Text } from '#/components/Text';
import { useHint } from '#/features/study/phrase-steps/components/use-hint';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { ratioW } from '#/theme/scale';

import type { ConversationCompletedData } from '../../content';
import { useTrackedStep } from '../../use-tracked-step';
import { DialogueRow } from '../DialogueRow';
import { ChunkingChatFillTheConversation } from './ChunkingChatFillTheConversation';
import { ConversationCompleteFooter } from './ConversationCompleteFooter';
import { useConversationComplete } from './use-conversation-complete';

/** How long the missing words are shown after a press on the hint button, in milliseconds. */
const TIME_HIDE_SUGGEST = 2000;

type Props = Pick<StudyStepProps<ConversationCompletedData>, 'data' | 'onNext'>;

/** A conversation in which some words are missing. The learner says them. */
export function ConversationComplete({ data: { data }, onNext }: Props) {
  const track = useTrackedStep('conversation_complete');

  const { title, conversation = [] } = data;
  const { rows, openGap, isOver, handleFill, audioRef, player } =
    useConversationComplete(conversation);
  const { showHint, hintPress } = useHint(TIME_HIDE_SUGGEST);

  function suggest() {
    track('suggest');
    hintPress();
  }
  function goOn() {
    track('continue');
    onNext();
  }

  if (!conversation.length) return <NextQuestion onNext={onNext} />;

  return (
    <View style={styles.step}>
      <ChatList jumps contentStyle={styles.rows}>
        {!!title && (
          <Text size={12} weight="semibold" style={styles.title}>
            {title}
          </Text>
        )}
        {rows.map(({ line, gap }, place) =>
          gap ? (
            <ChunkingChatFillTheConversation
              key={place}
              line={line}
              gap={gap}
              isSuggested={showHint && gap === openGap}
              audioRef={audioRef}
            />
          ) : (
            <DialogueRow key={place} line={line} audioRef={audioRef} />
          ),
        )}
      </ChatList>
      <ConversationCompleteFooter
        gap={openGap}
        isOver={isOver}
        onHeard={handleFill}
        onSuggest={suggest}
        onNext={goOn}
      />
      {player}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  rows: { gap: ratioW(8), paddingTop: ratioW(24) },
  title: { color: '#808080', textAlign: 'center' },
});
