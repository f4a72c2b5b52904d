import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon, type IconName } from '#/components/graphics/Icon';
import { modalFindFriendRef } from '#/components/overlay-refs';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { isMember, useClub } from '#/features/club/club-base/club';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { NAMELESS } from '#/features/club/club-base/records';
import { CLUB_TRACKING, trackPress } from '#/features/club/club-base/tracking';
import { clubEnv } from '#/services/club-env';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

function findFriend() {
  if (!isMember()) {
    clubEnv.onShowPopupRegister?.();
    return;
  }
  trackPress(CLUB_TRACKING.CLUB_SCREEN, 'ghep_cap');
  modalFindFriendRef.current?.handleChangeVisible(true);
}

/** The learner's name and figures in the club, with buttons to find a partner and to read messages. */
export function ClubUserCard() {
  const { userInfoFromApp, user, unread, whenKnown } = useClub();
  const { favorite_score = 0, speaking_time = 0, number_partners = 0 } = user ?? {};

  function openMessages() {
    trackPress(CLUB_TRACKING.CLUB_SCREEN, 'nhan_tin');
    if (isMember()) whenKnown(() => navigate(SCREEN_NAME.LIST_CONVERSATION_SCREEN));
    else clubEnv.onShowPopupRegister?.();
  }

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Gradient
          colors={[CommonColors.jade_green, CommonColors.jade_green1]}
          angle={286}
          style={styles.ring}
        >
          <ClubAvatar uri={userInfoFromApp.avatar} size={48} />
        </Gradient>
        <View style={styles.about}>
          <Text size={16} weight="bold" numberOfLines={1}>
            {userInfoFromApp.name || NAMELESS}
          </Text>
          <View style={styles.figures}>
            <Figure icon="heart" color={CommonColors.red1} text={`${favorite_score}`} />
            <Figure icon="mic" color={CommonColors.jade_green} text={`${speaking_time} phút`} />
            <Figure icon="users" color={CommonColors.orange} text={`${number_partners} người`} />
          </View>
        </View>
      </View>
      <View style={styles.row}>
        <GlobalButton
          isLinear
          text="Tìm bạn chơi ngay"
          containerStyle={styles.find}
          wrapBtn={styles.label}
          onPress={findFriend}
        />
        <Pressable
          label={unread > 0 ? `Tin nhắn, ${unread} chưa đọc` : 'Tin nhắn'}
          style={styles.messages}
          onPress={openMessages}
        >
          <Icon name="message" size={ratioW(24)} color={CommonColors.jade_green} />
          {unread > 0 && (
            <View style={styles.badge}>
              <Text size={10} weight="bold" style={styles.count}>
                {unread}
              </Text>
            </View>
          )}
        </Pressable>
      </View>
    </View>
  );
}

const Figure = ({ icon, color, text }: { icon: IconName; color: string; text: string }) => (
  <View style={styles.figure}>
    <Icon name={icon} size={ratioW(14)} color={color} filled={icon === 'heart'} />
    <Text size={12} numberOfLines={1} style={styles.amount}>
      {text}
    </Text>
  </View>
);

export const CARD_WIDTH = ratioW(295);
export const CARD_HEIGHT = ratioW(148);
export const CARD_RADIUS = ratioW(24);

const RING = ratioW(56);
const BADGE = ratioW(18);

const styles = StyleSheet.create({
  card: { flex: 1, justifyContent: 'space-between', padding: ratioW(16) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  about: { flex: 1, marginLeft: ratioW(12), gap: ratioW(4) },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: ratioW(10) },
  figure: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4), flexShrink: 1 },
  amount: { color: CommonColors.gray12, flexShrink: 1 },
  find: { width: ratioW(204) },
  label: { paddingHorizontal: ratioW(8) },
  messages: {
    width: ratioW(48),
    height: ratioW(48),
    borderRadius: ratioW(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green3,
  },
  badge: {
    position: 'absolute',
    top: -BADGE / 3,
    right: -BADGE / 3,
    minWidth: BADGE,
    height: BADGE,
    paddingHorizontal: ratioW(4),
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.red1,
  },
  count: { color: CommonColors.white },
});
