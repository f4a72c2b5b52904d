/*
 * Draws one row of the chat: an optional day line, then the bubble on the learner's or the
 * partner's side. It works nothing out about its neighbours; MessageList compares each message
 * with the next index, which is the older one, and passes the result as flags. Below a bubble of
 * the learner, a failure takes precedence over the sent mark.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatBubble } from '#/components/chat/ChatBubble';
import { ChatRow } from '#/components/chat/ChatRow';
import { linearGradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { gradientStyle } from '#/platform/drawing/gradient';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ChatMessage } from '../records';
import { dayLabel } from '../times';

interface Props {
  message: ChatMessage;
  /**
   * True for each message whose sender isn't the partner. It decides the side, the colours and
   * whether an avatar is shown.
   */
  isOwn: boolean;
  /**
   * Matters only for the learner's own message without an error. When another message arrives this
   * turns false, so the former newest row is drawn again and loses its mark.
   */
  isNewest: boolean;
  /** Whether the message begins a turn: the previous one is from the other person, or there is none. */
  isTurn: boolean;
}

/** Memoized, because a chat can be long. */
export const ItemMessage = memo(function ItemMessage({ message, isOwn, isNewest, isTurn }: Props) {
  // The day flag comes with the message and isn't derived from the dates of the neighbouring rows.
  // The empty default only gives dayLabel a string when the time is absent.
  const { content, avatar, created_at = '', is_first_message_of_day, isError } = message;
  return (
    <View style={[styles.message, isTurn && styles.turn]}>
      {is_first_message_of_day && (
        <Text size={12} style={styles.day}>
          {dayLabel(created_at)}
        </Text>
      )}
      {isOwn ? (
        <>
          <ChatRow side="learner" hasAvatar={false}>
            <ChatBubble side="learner" style={styles.own}>
              <Text size={16} style={styles.ownText}>
                {content}
              </Text>
            </ChatBubble>
          </ChatRow>
          {isError ? (
            <Text size={12} style={[styles.fate, styles.failed]}>
              Không gửi được.
            </Text>
          ) : (
            isNewest && <Sent />
          )}
        </>
      ) : (
        <ChatRow side="tutor" hasAvatar={false}>
          <ClubAvatar uri={avatar} size={32} />
          <ChatBubble side="tutor" style={styles.partners}>
            <Text size={16}>{content}</Text>
          </ChatBubble>
        </ChatRow>
      )}
    </View>
  );
});

/**
 * Depends on the message having no error, not on isUnconfirmed, so it can appear before the server
 * has sent the message back.
 */
const Sent = () => (
  <View style={[styles.fate, styles.sent]}>
    <Icon name="clock" size={ratioW(12)} color={CommonColors.text8} />
    <Text size={12} style={styles.sentText}>
      Đã gửi
    </Text>
  </View>
);

/**
 * The padding of a turn replaces that of a message, because the later style wins: 12 above a
 * change of speaker, 4 within a turn, both scaled. The gradient is built once, when the module
 * loads, and shared by the rows.
 */
const styles = StyleSheet.create({
  message: { paddingTop: ratioW(4) },
  turn: { paddingTop: ratioW(12) },
  day: { paddingVertical: ratioW(12), textAlign: 'center', color: CommonColors.text8 },
  own: gradientStyle(linearGradient({ colors: CommonColors.greenGradient, angle: 135 })),
  ownText: { color: CommonColors.white },
  partners: { maxWidth: ratioW(226) },
  fate: { alignSelf: 'flex-end', marginTop: ratioW(4) },
  failed: { color: CommonColors.red11 },
  sent: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  sentText: { color: CommonColors.text8 },
});
