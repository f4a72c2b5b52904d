/*
 * Draws one seat of a room: a picture in a ring, a short name and, depending on the game, a
 * microphone and a score. The props choose the variant: without `user` it is a placeholder,
 * `onSwitchMic` turns the microphone icon into a switch, and `onPressAvatar` turns the picture
 * into a button. The card keeps no state of its own; it reads the room and the user, and passes
 * presses on to the callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { ROLE, type ClubRoomUser } from '#/features/club/club-base/records';
import { shortName } from '#/features/club/club-game/records';
import { isGuessing, isPlayer, type Room } from '#/features/club/club-game/room';
import { trackInRoom } from '#/features/club/club-game/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { MicIcon } from './MicIcon';
import { MicSwitch } from './MicSwitch';

interface Props {
  room: Room;
  /** Absent when the seat is free. */
  user?: ClubRoomUser;
  /** Switches the learner's microphone. Passed only for the learner's own card. */
  onSwitchMic?: () => void;
  /**
   * Without it the picture is plain and can't be pressed.
   */
  onPressAvatar?: (user: ClubRoomUser) => void;
}

/** The card of a player in the room, or of a free seat. */
export function ItemUser({ room, user, onSwitchMic, onPressAvatar }: Props) {
  // Has to come first, because everything below reads the user's fields.
  if (!user) {
    return (
      <View style={styles.card}>
        <View accessible role="img" aria-label="Chỗ trống" style={[styles.ring, styles.free]}>
          <Icon name="user" size={ratioW(40)} color={CommonColors.gray9} />
        </View>
      </View>
    );
  }

  const name = shortName(user);
  // Fields that are absent count as no points and as a microphone that is on.
  const { score = 0, is_turn_off_mic: isMuted = false } = user;
  // `AVATAR` is declared further down. That works because this body runs only after the whole
  // module has been evaluated.
  const avatar = <ClubAvatar uri={user.avatar} size={AVATAR} />;

  function pressAvatar() {
    // Players and onlookers are counted apart: `owner2` gives `avatar_partner`, and `guest` gives
    // `avatar_user`.
    trackInRoom(room, isPlayer(room.role) ? 'avatar_partner' : 'avatar_user');
    // The early return has ruled out an absent user, but TypeScript doesn't carry that into a
    // function declaration, hence the `!`.
    onPressAvatar?.(user!);
  }

  // The learner's own microphone is read from `room.isMicOn`, while that of others comes from
  // their user record. The score appears only in a guessing game, and not for `owner1`, who isn't
  // the one guessing.
  return (
    <View style={styles.card}>
      <View style={styles.ring}>
        {onPressAvatar ? (
          <Pressable label={`Nhắn tin cho ${name}`} onPress={pressAvatar}>
            {avatar}
          </Pressable>
        ) : (
          avatar
        )}
        {/* Before a game nobody can be heard, so the microphones aren't shown. */}
        {room.phase && (
          <View style={styles.mic}>
            {onSwitchMic ? (
              <MicSwitch
                isOn={room.isMicOn}
                isConnecting={room.meeting === 'connecting'}
                onSwitch={onSwitchMic}
              />
            ) : (
              <View accessible role="img" aria-label={isMuted ? 'Micro tắt' : 'Micro bật'}>
                <MicIcon isOn={!isMuted} />
              </View>
            )}
          </View>
        )}
      </View>
      <Text size={14} weight="semibold" numberOfLines={1}>
        {name}
      </Text>
      {isGuessing(room) && user.role !== ROLE.owner1 && (
        <View accessible role="img" aria-label={`Đoán đúng ${score} từ`} style={styles.count}>
          <GradientText
            size={20}
            weight="bold"
            colors={[CommonColors.jade_green, CommonColors.jade_green1]}
          >
            {score}
          </GradientText>
        </View>
      )}
    </View>
  );
}

/** The sizes of the picture and of its border, in design units. */
const AVATAR = 80;
const EDGE = 3;
/**
 * React Native counts the border as part of the width, so the ring needs 80 + 2 × 3 = 86 design
 * units to leave the full 80 for the picture.
 */
const RING = ratioW(AVATAR + 2 * EDGE);

/**
 * The negative offsets let the microphone overlap the ring's lower right edge. The score's box has
 * a minimum width instead of a fixed one, so it is square for one digit and can widen for more.
 */
const styles = StyleSheet.create({
  card: { width: ratioW(140), alignItems: 'center', gap: ratioW(4) },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: ratioW(EDGE),
    borderColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(12)}px ${CommonColors.shadow}`,
  },
  free: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white1,
  },
  mic: { position: 'absolute', right: ratioW(-6), bottom: ratioW(-6) },
  count: {
    minWidth: ratioW(24),
    height: ratioW(24),
    paddingHorizontal: ratioW(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(6),
    backgroundColor: CommonColors.white,
  },
});
