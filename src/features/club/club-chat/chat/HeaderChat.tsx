import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import type { Presence } from '../presence';
import type { ClubConversation } from '../records';
import { usePresence } from '../use-presence';

const IN_CHAT = { period: 60_000, grace: 0 };

/** Whom the learner writes with, and whether they are there. */
export function HeaderChat({ userInfo, name }: { userInfo: ClubConversation; name: string }) {
  const { club_user_id, type, avatar } = userInfo;
  const isTeam = type === 'ADMIN';
  const people = club_user_id === undefined ? [] : [club_user_id];
  const presence = usePresence(people, !isTeam, IN_CHAT)[String(club_user_id)];
  const paddingTop = useNavPadding() + ratioW(8);

  return (
    <View style={[styles.bar, { paddingTop }]}>
      <HeaderIcon
        icon={<Icon name="arrow-left" size={ratioW(24)} />}
        label="Quay lại"
        onPress={goBack}
      />
      <ClubAvatar uri={isTeam ? Pictures.img_ruvi : avatar} size={40} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text role="heading" size={16} weight="semibold" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {isTeam && <Icon name="check-circle" size={ratioW(16)} color={CommonColors.jade_green} />}
        </View>
        {isTeam && <Status text="Quản trị viên" />}
        {presence && <PresenceLine presence={presence} />}
      </View>
    </View>
  );
}

const PresenceLine = ({ presence }: { presence: Presence }) =>
  presence === 'online' ? (
    <View style={styles.line}>
      <View style={styles.dot} />
      <Status text="Đang hoạt động" />
    </View>
  ) : (
    <Status text={`Hoạt động ${presence.amount} ${presence.unit} trước`} />
  );

const Status = ({ text }: { text: string }) => (
  <Text size={12} numberOfLines={1} style={styles.status}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    minHeight: ratioW(56),
    // The arrow stands where the list has it.
    paddingLeft: 24,
    paddingRight: ratioW(16),
    paddingBottom: ratioW(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: CommonColors.text4,
    backgroundColor: CommonColors.white,
  },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  name: { flexShrink: 1 },
  status: { color: CommonColors.text8 },
  dot: {
    width: ratioW(8),
    height: ratioW(8),
    borderRadius: ratioW(4),
    backgroundColor: CommonColors.green,
  },
});
