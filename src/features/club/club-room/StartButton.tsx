import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ROLE, type Role } from '#/features/club/club-base/records';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { trackInRoom } from '#/features/club/club-game/tracking';
import { CommonColors } from '#/theme/colors';

function getTitleButtonStart(role: Role, isReady: boolean) {
  if (role === ROLE.owner1) return 'Bắt đầu ngay';
  return isReady ? 'Huỷ' : 'Tôi đã sẵn sàng';
}

/** The button with which a player says that they are ready, or starts the game. */
export function StartButton({ room, press }: RoomProps) {
  const { role, isReady, info, asked } = room;
  const isFirst = role === ROLE.owner1;
  const isCancel = !isFirst && isReady;
  const isDisabled = !info.activity || (isFirst && !isReady);

  function start() {
    if (isFirst) trackInRoom(room, 'bat_dau_ngay');
    press({ type: 'startNow' });
  }

  return (
    <GlobalButton
      text={getTitleButtonStart(role, isReady)}
      isLinear={!isCancel}
      isLoading={!!asked}
      colorLoading={CommonColors.white}
      disabled={isDisabled}
      bgDisable={CommonColors.gray3}
      disabledColor={CommonColors.B_W}
      containerStyle={[styles.button, isCancel && styles.outlined, isDisabled && styles.pale]}
      textStyle={isCancel && styles.green}
      onPress={start}
    />
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center' },
  /** Keeps the disabled button from being faded, because its colours are faint enough. */
  pale: { opacity: 1 },
  outlined: {
    borderWidth: 1,
    borderColor: CommonColors.jade_green,
    backgroundColor: CommonColors.white,
  },
  green: { color: CommonColors.jade_green },
});
