/*
 * Draws one bubble of the review talk and decides which tools it gets. The flags in `data` select
 * them: a proper message of the tutor gets the sound and `TutorsHelp`, and a learner's message
 * gets the button for improving it. `LightMessage` draws the bubble itself and puts the tools
 * inside it as children.
 */
import { memo, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { TranslateToggle } from '#/components/chat/ChatControl';
import { Text } from '#/components/Text';
import type { ChatBubble } from '#/features/talks/voice-chat/chat-bubble';
import { ImproveButton } from '#/features/talks/voice-chat/chat/ImproveButton';
import { LightMessage } from '#/features/talks/voice-chat/chat/LightMessage';
import { SaveButton } from '#/features/talks/voice-chat/chat/SaveButton';
import { useTranslation } from '#/features/talks/voice-chat/chat/use-translation';
import type { PopupImproveSentencesHandle } from '#/features/talks/voice-chat/improve/PopupImproveSentences';
import { requestGrammarPractice } from '#/features/talks/voice-chat/requests';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  data: ChatBubble;
  /** The tutor's picture. */
  avatar?: string;
  /** Whether replaying is disabled now. */
  isLocked: boolean;
  /**
   * Passed on only for the tutor's proper messages. For others the bubble gets undefined.
   */
  onPressSound: (audio?: string) => void;
  /**
   * Points to the popup that the screen mounts once. The button needs it to reach a popup outside
   * its own bubble.
   */
  improveRef: RefObject<PopupImproveSentencesHandle | null>;
  onImprove: () => void;
}

/**
 * A message of the talk. The tutor's can be replayed, translated and saved. The learner's can be improved.
 */
export const ReviewMessage = memo(function ReviewMessage({
  data,
  avatar,
  isLocked,
  onPressSound,
  improveRef,
  onImprove,
}: Props) {
  const { title, isUser, isTyping, isGuide, isError, message_id, conversation_id } = data;
  // Being from the tutor isn't enough. A bubble that stands for typing, a guide or an error is no
  // sentence to learn from. The first message that `reviewRequests` adds has `isUser: false` and
  // `isGuide: true`, so it shows as plain text without sound, translation or saving. The learner's
  // side has its own condition: the improvement is requested by `message_id` and
  // `conversation_id`, so the button stays away until the message has both.
  const isTutors = !isUser && !isTyping && !isGuide && !isError;
  return (
    <LightMessage
      data={data}
      imageUser={avatar}
      isLocked={isLocked}
      onPressSound={isTutors ? onPressSound : undefined}
    >
      {isTutors && <TutorsHelp data={data} />}
      {isUser && !!message_id && !!conversation_id && (
        <ImproveButton
          sentence={title}
          turn={{ message_id, conversation_id }}
          request={requestGrammarPractice}
          improveRef={improveRef}
          onOpen={onImprove}
        />
      )}
    </LightMessage>
  );
});

/**
 * A component of its own because it calls a hook. `useTranslation` can't be called conditionally
 * inside `ReviewMessage`, but this whole component can be left out for messages that don't need
 * it.
 */
function TutorsHelp({ data }: Pick<Props, 'data'>) {
  // `isShown` only decides whether the translation is visible. `SaveButton` gets `translation` in
  // either case, so hiding the text doesn't take it away from what is saved.
  const { translation, isShown, isLoading, toggle } = useTranslation(data.title);
  return (
    <>
      {isShown && (
        <Text size={14} style={styles.translation}>
          {translation}
        </Text>
      )}
      <View style={styles.controls}>
        <SaveButton tone="white" data={data} translation={translation} />
        <TranslateToggle tone="white" isOn={isShown} isLoading={isLoading} onPress={toggle} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  translation: { marginTop: ratioW(10), color: CommonColors.text7 },
  controls: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: ratioW(4),
    // Reaches into the bubble's padding, so that the buttons can be larger.
    marginRight: -ratioW(4),
    marginBottom: -ratioW(6),
  },
});
