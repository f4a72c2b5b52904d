import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatBubble } from '#/components/chat/ChatBubble';
import { ChatRow, type ChatSide } from '#/components/chat/ChatRow';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A message of a scripted conversation. */
export interface ChatMessage {
  type?: 'text' | 'image' | (string & {});
  /** Who says it: "lumora" is the tutor, anything else the learner. */
  owner?: string;
  /** The text, or the picture's address. */
  content?: string;
  audio?: string;
}

export const TUTOR = 'lumora';

const sideOf = (owner?: string): ChatSide => (owner === TUTOR ? 'tutor' : 'learner');

/** The sounds that play when a chat opens: the introduction, the messages, and finally the model answer. */
export const openingAudio = (
  intro: string | undefined,
  messages: readonly ChatMessage[],
  modelAnswer?: string,
) => [intro, ...[...messages.map(({ audio }) => audio), modelAnswer].filter(Boolean)];

interface RowProps {
  /** Who says it, by default the learner. */
  owner?: string;
  tutorAvatar?: string;
  children: ReactNode;
}

/** A row of the chat on its owner's side, with the owner's avatar. */
export function OwnerRow({ owner, tutorAvatar, children }: RowProps) {
  const avatar = useSelector(({ user }) => user.profile?.avatar);
  const side = sideOf(owner);
  return (
    <ChatRow side={side} avatar={side === 'tutor' ? tutorAvatar : avatar}>
      {children}
    </ChatRow>
  );
}

interface TextBubbleProps {
  message: ChatMessage;
  translation?: string;
  onPlay: (audio: string) => void;
}

/**
 * A speech bubble with a text. If the message has a sound, the bubble shows a speaker icon, and a press
 * plays the sound.
 */
export function TextBubble({ message, translation, onPlay }: TextBubbleProps) {
  const { owner, content = '', audio } = message;
  const label = ['Nghe:', content, translation].filter(Boolean).join(' ');
  return (
    <ChatBubble
      side={sideOf(owner)}
      button={audio ? { label, onPress: () => onPlay(audio) } : undefined}
    >
      <View style={styles.said}>
        {!!audio && (
          <View style={styles.speaker}>
            <Icon name="volume" size={ratioW(18)} color={CommonColors.jade_green} />
          </View>
        )}
        <Text size={16} weight="semibold" style={styles.text}>
          {content}
        </Text>
      </View>
      {!!translation && (
        <Text size={14} style={styles.translation}>
          {translation}
        </Text>
      )}
    </ChatBubble>
  );
}

const LINE = ratioW(23);

const styles = StyleSheet.create({
  said: { flexDirection: 'row', gap: ratioW(8) },
  speaker: { height: LINE, justifyContent: 'center' },
  text: { flexShrink: 1, lineHeight: LINE, color: CommonColors.text6 },
  translation: { marginTop: ratioW(6), lineHeight: ratioW(20), color: CommonColors.text8 },
});
