import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { Spinner } from '#/components/loaders/Spinner';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { ROLE, type ClubRoomUser, type Role } from '#/features/club/club-base/records';
import { shortName } from '#/features/club/club-game/records';
import { useRequestPermission } from '#/media/microphone/permission';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** Absent: the seat is free. */
  user?: ClubRoomUser;
  role: Role;
  /** Of a guessing game: the guesser's right answers are counted. */
  hasCount: boolean;
  /** Before a game nobody needs a microphone. */
  isStarted: boolean;
  /** The learner's own card: their switch is on it. */
  own?: { isMicOn: boolean; isConnecting: boolean; onSwitch: () => void };
  onPressAvatar?: (user: ClubRoomUser) => void;
}

/** One of the two players, or their free seat. */
export function ItemUser({ user, role, hasCount, isStarted, own, onPressAvatar }: Props) {
  if (!user) {
    return (
      <View style={styles.card}>
        <View style={styles.free}>
          <Icon name="user" size={ratioW(40)} color={CommonColors.B_W} />
        </View>
      </View>
    );
  }
  const name = shortName(user);
  return (
    <View style={styles.card}>
      <Pressable label={name} disabled={!onPressAvatar} onPress={() => onPressAvatar?.(user)}>
        <ClubAvatar uri={user.avatar} size={80} />
      </Pressable>
      {isStarted && (
        <View style={styles.mic}>
          {own ? <MicSwitch {...own} /> : <MicIcon isOn={!user.is_turn_off_mic} />}
        </View>
      )}
      <Text size={14} weight="semibold" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {hasCount && role !== ROLE.owner1 && (
        <View style={styles.count}>
          <GradientText
            size={20}
            weight="bold"
            colors={[CommonColors.jade_green, CommonColors.jade_green1]}
          >
            {user.score ?? 0}
          </GradientText>
        </View>
      )}
    </View>
  );
}

const MicIcon = ({ isOn }: { isOn: boolean }) => (
  <View style={[styles.disc, !isOn && styles.off]}>
    <Icon name={isOn ? 'mic' : 'mic-off'} size={ratioW(16)} color={CommonColors.white} />
  </View>
);

function MicSwitch({ isMicOn, isConnecting, onSwitch }: NonNullable<Props['own']>) {
  const isAllowed = useSelector((state) => state.micPermission.permissionStatusMic === 'granted');
  const { handleCheckPermissionBeforeRecord } = useRequestPermission({ onInitRecord() {} });
  const isOn = isAllowed && isMicOn;

  // The press that asks for the microphone leaves the switch as it is.
  const press = () => handleCheckPermissionBeforeRecord(() => isAllowed && onSwitch());

  if (isConnecting) return <Spinner size={ratioW(18)} color={CommonColors.green} />;
  return (
    <Pressable label={isOn ? 'Tắt micro' : 'Bật micro'} onPress={press}>
      <MicIcon isOn={isOn} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { width: ratioW(140), alignItems: 'center', gap: ratioW(8) },
  free: {
    width: ratioW(80),
    height: ratioW(80),
    borderRadius: ratioW(40),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white1,
  },
  mic: { position: 'absolute', top: ratioW(54), left: ratioW(86) },
  disc: {
    width: ratioW(28),
    height: ratioW(28),
    borderRadius: ratioW(14),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green,
  },
  off: { backgroundColor: CommonColors.red1 },
  name: { maxWidth: '100%' },
  count: {
    minWidth: ratioW(24),
    height: ratioW(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(6),
    backgroundColor: CommonColors.jade_green3,
  },
});
