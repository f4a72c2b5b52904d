import { StyleSheet } from 'react-native';

import { ChatDots } from '#/components/chat/ChatDots';
import { ChatList } from '#/components/chat/ChatList';
import { ChatRow } from '#/components/chat/ChatRow';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Chat } from '../logic/chat';
import { ChatGuideMessageView } from './ChatGuideMessageView';

/**
 * All messages of the chat. Below them, the learner sees whether the bot is typing or the connection is
 * lost.
 */
export function ChatGuideMessages({ chat }: { chat: Chat }) {
  const { phase, messages, coming, conversation } = chat;
  const avatar = conversation?.bot_avatar;
  const isBotTyping = phase === 'waiting' || (phase === 'botWrites' && coming.length > 0);

  return (
    <ChatList contentStyle={styles.rows}>
      {messages.map((message, index) => (
        <ChatGuideMessageView key={index} data={message} botAvatar={avatar} />
      ))}
      {isBotTyping && (
        <ChatRow side="tutor" avatar={avatar} style={styles.typing}>
          <ChatDots side="tutor" />
        </ChatRow>
      )}
      {phase === 'offline' && (
        <Text size={12} style={styles.notice}>
          Tin nhắn sẽ tự gửi khi có mạng trở lại.
        </Text>
      )}
    </ChatList>
  );
}

const styles = StyleSheet.create({
  rows: { gap: ratioW(16), paddingTop: ratioW(14), paddingBottom: ratioW(100) },
  typing: { gap: ratioW(4) },
  notice: { textAlign: 'center', color: CommonColors.gray4 },
});
