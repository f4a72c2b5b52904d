import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ROLE } from '#/features/club/club-base/records';
import { secondsLeft, type Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** How long a player may take until the game begins, or goes on without them. */
export function ReadyCountDown({ room }: { room: Room }) {
  const count = `${secondsLeft(room, 'ready')}s`;
  const [title, subtitle] =
    room.role === ROLE.owner1
      ? ['Bạn chơi đã sẵn sàng', `Hoạt động sẽ bắt đầu sau ${count}`]
      : [`Hãy sẵn sàng trong ${count}`, 'nếu không bạn sẽ tự động rời phòng'];
  return (
    <View style={styles.texts}>
      <Text size={24} weight="semibold" style={styles.title}>
        {title}
      </Text>
      <Text size={18} weight="bold" style={styles.title}>
        {subtitle}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { alignItems: 'center', gap: ratioW(8) },
  title: { textAlign: 'center', color: CommonColors.jade_green },
});
