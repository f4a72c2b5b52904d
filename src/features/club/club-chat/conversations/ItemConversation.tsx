import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { AGE_LABEL, NAMELESS } from '#/features/club/club-base/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { Presence } from '../presence';
import type { ClubConversation } from '../records';
import { timeLabel } from '../times';
import { PresenceBadge, TeamBadge } from './PresenceBadge';

interface Props {
  value: ClubConversation;
  presence?: Presence;
  /** Whether the person is suggested as somebody to get to know. */
  isSuggest?: boolean;
  onPress: () => void;
}

/** A conversation in the list, or a person to get to know. */
export function ItemConversation({ value, presence, isSuggest = false, onPress }: Props) {
  const { type, avatar, latest_text, latest_text_created_at, age = '' } = value;
  const isTeam = type === 'ADMIN';
  const name = value.name || value.nickname || NAMELESS;
  const time = latest_text_created_at && timeLabel(latest_text_created_at);
  const isRead = !isSuggest && value.read;
  const weight = isRead ? 'regular' : 'semibold';
  const text = isSuggest ? AGE_LABEL[age] : latest_text;
  const spoken = isSuggest ? [text, 'gửi tin nhắn'] : [!isRead && 'chưa đọc', text, time];

  return (
    <Pressable
      label={[name, inWords(presence), ...spoken].filter(Boolean).join(', ')}
      activeOpacity={0.5}
      style={styles.row}
      onPress={onPress}
    >
      <View>
        <ClubAvatar uri={isTeam ? Pictures.img_ruvi : avatar} size={ROW_HEIGHT} />
        {isTeam ? <TeamBadge /> : <PresenceBadge presence={presence} />}
      </View>
      <View style={styles.texts}>
        <Text size={16} weight={weight} numberOfLines={1}>
          {name}
        </Text>
        <View style={styles.latest}>
          {!!text && (
            <Text
              size={14}
              weight={weight}
              numberOfLines={1}
              style={[styles.text, isRead && styles.read]}
            >
              {text}
            </Text>
          )}
          {!isSuggest && !!time && (
            <Text
              size={14}
              weight={weight}
              numberOfLines={1}
              style={[styles.time, isRead && styles.read]}
            >
              {text ? `∙ ${time}` : time}
            </Text>
          )}
        </View>
      </View>
      {isSuggest && (
        <View style={styles.write}>
          <Text size={13} weight="semibold" style={styles.writeText}>
            Gửi tin nhắn
          </Text>
        </View>
      )}
    </Pressable>
  );
}

function inWords(presence?: Presence) {
  if (!presence) return '';
  return presence === 'online' ? 'đang online' : `online ${presence.amount} ${presence.unit} trước`;
}

/** The height in design units. */
export const ROW_HEIGHT = 56;

const styles = StyleSheet.create({
  row: { height: ratioW(ROW_HEIGHT), flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  texts: { flex: 1, gap: ratioW(2) },
  latest: { flexDirection: 'row', gap: ratioW(8) },
  text: { flexShrink: 1 },
  time: { flexShrink: 0 },
  read: { color: CommonColors.text8 },
  write: {
    paddingHorizontal: ratioW(12),
    paddingVertical: ratioW(7),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.theme4,
  },
  writeText: { color: CommonColors.jade_green5 },
});
