import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ROLE, type Role } from '#/features/club/club-base/records';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';

export function getTitleButtonStart(role: Role, isReady: boolean) {
  if (role === ROLE.owner1) return 'Bắt đầu ngay';
  if (role !== ROLE.owner2) return '';
  return isReady ? 'Huỷ' : 'Tôi đã sẵn sàng';
}

/** By which the two players begin together. */
export function StartButton({ room, onPress }: { room: Room; onPress: () => void }) {
  const { role, isReady, info, asked } = room;
  const isCancel = role === ROLE.owner2 && isReady;
  return (
    <GlobalButton
      text={getTitleButtonStart(role, isReady)}
      isLinear={!isCancel}
      isLoading={!!asked}
      disabled={!info.activity || (role === ROLE.owner1 && !isReady)}
      bgDisable={CommonColors.gray3}
      disabledColor={CommonColors.B_W}
      containerStyle={[styles.button, isCancel && styles.outlined]}
      textStyle={isCancel && styles.green}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center' },
  outlined: { borderWidth: 1, borderColor: CommonColors.jade_green },
  green: { color: CommonColors.jade_green },
});
