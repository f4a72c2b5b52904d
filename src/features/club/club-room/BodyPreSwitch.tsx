import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { ROLE } from '#/features/club/club-base/records';
import { shortName } from '#/features/club/club-game/records';
import { userAs, type Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Half-time: what has been guessed, and whose turn it is now. */
export function BodyPreSwitch({ room }: { room: Room }) {
  const guesser = userAs(room, ROLE.owner2);
  const result = `${guesser?.score ?? 0} từ được ${shortName(guesser)} trả lời chính xác`;
  return (
    <Text size={24} style={styles.text}>
      {`${result}\nĐến lượt ${shortName(userAs(room, ROLE.owner1))} đoán từ rồi`}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { maxWidth: ratioW(262), textAlign: 'center', color: CommonColors.gray12 },
});
