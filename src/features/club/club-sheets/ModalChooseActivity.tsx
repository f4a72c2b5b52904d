import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { ItemChoose } from '#/features/club/club-base/ItemChoose';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { secondsLeft } from '#/features/club/club-game/room';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The first player chooses what is played, or has it chosen for them. */
export function ModalChooseActivity({ room, press }: RoomProps) {
  const activities = useSelector(({ club }) => club.activities);
  const hasCancel = room.choice?.hasCancel || room.isAway || !activities.length;
  return (
    <ModalWindow isVisible={!!room.choice && !room.exit} place="bottom" onBack={() => {}}>
      <View style={styles.sheet}>
        <Text accessibilityRole="header" size={20} weight="bold">
          Lựa chọn hoạt động
        </Text>
        <Text size={14}>{`hoặc tự động chọn sau ${secondsLeft(room, 'choice')}s`}</Text>
        {activities.map((item) => (
          <ItemChoose
            key={item.activity}
            item={item}
            handleChoose={(activity) => press({ type: 'choose', activity })}
          />
        ))}
        {hasCancel && (
          <GlobalButton text="Huỷ" onPress={() => press({ type: 'leave', to: 'back' })} />
        )}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
});
