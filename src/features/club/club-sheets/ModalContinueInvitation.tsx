import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { useTurn } from '#/components/windows/turns';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { ClubCard } from '#/features/club/club-base/ClubCard';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { partnerOf } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useLast } from './last';

/** The partner's invitation to another game. A learner who refuses leaves the room. */
export function ModalContinueInvitation({ room, press }: RoomProps) {
  const [isRefused, setRefused] = useState(false);
  const { username = '', avatar } = useLast(partnerOf(room)) ?? {};
  const isVisible = useTurn(room.isInvited && !isRefused && !room.exit);

  return (
    <ModalWindow
      isVisible={isVisible}
      onHidden={() => isRefused && press({ type: 'leave', to: 'lobby' })}
    >
      <ClubCard>
        <ClubAvatar uri={avatar} size={88} />
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
          Lời mời tham gia
        </Text>
        <Text size={16} style={styles.text}>
          {`${username} muốn tiếp tục tham gia hoạt động cùng bạn.`}
        </Text>
        <View style={styles.buttons}>
          <PaleButton
            isGrey
            text="Từ chối"
            containerStyle={styles.button}
            wrapBtn={styles.fill}
            onPress={() => setRefused(true)}
          />
          <GlobalButton
            isLinear
            text="Chấp nhận"
            containerStyle={styles.button}
            wrapBtn={styles.fill}
            onPress={() => press({ type: 'accept' })}
          />
        </View>
      </ClubCard>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: ratioW(16), textAlign: 'center' },
  text: {
    // The text is as wide as the card, so that a long name wraps.
    alignSelf: 'stretch',
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.gray12,
  },
  buttons: { flexDirection: 'row', gap: ratioW(12), marginTop: ratioW(24) },
  button: { width: ratioW(133) },
  fill: { paddingHorizontal: ratioW(8) },
});
