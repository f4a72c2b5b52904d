import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { CornerCross } from '#/features/club/club-base/CornerCross';
import { AGE_LABEL, type ClubRoomUser } from '#/features/club/club-base/records';
import { shortName } from '#/features/club/club-game/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Props {
  user: ClubRoomUser;
  isVisible: boolean;
  onWrite: () => void;
  onClose: () => void;
  onHidden: () => void;
}

/** Shows who another person in the room is, and lets the learner write to them. */
export function ModalLeaveMessage({ user, isVisible, onWrite, onClose, onHidden }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  const { avatar, age = '', favorite_score = 0 } = user;
  const label = AGE_LABEL[age];

  return (
    <ModalWindow isVisible={isVisible} place="bottom" onPressOutside={onClose} onHidden={onHidden}>
      <View style={[styles.sheet, { paddingBottom: paddingBottom + ratioW(24) }]}>
        <View style={styles.avatar}>
          <ClubAvatar uri={avatar} size={AVATAR} />
        </View>
        <Text accessibilityRole="header" size={24} weight="bold">
          {shortName(user)}
        </Text>
        <View style={styles.about}>
          {!!label && (
            <Text size={14} style={styles.label}>
              {label}
            </Text>
          )}
          <View accessible aria-label={`${favorite_score} tim`} style={styles.hearts}>
            <Icon filled name="heart" size={ratioW(16)} color={CommonColors.red1} />
            <Text size={14} weight="semibold">
              {favorite_score}
            </Text>
          </View>
        </View>
        <GlobalButton
          isLinear
          text="Để lại lời nhắn"
          containerStyle={styles.button}
          onPress={onWrite}
        />
        <CornerCross onPress={onClose} />
      </View>
    </ModalWindow>
  );
}

/** The picture's size in design units. Half of it is above the sheet. */
const AVATAR = 80;
const RING = ratioW(4);

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  avatar: {
    marginTop: -ratioW(AVATAR / 2) - RING,
    marginBottom: ratioW(8),
    padding: RING,
    borderRadius: ratioW(AVATAR / 2) + RING,
    backgroundColor: CommonColors.white,
  },
  about: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), marginTop: ratioW(4) },
  label: { color: CommonColors.gray12 },
  hearts: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  button: { width: ratioW(327), marginTop: ratioW(24) },
});
