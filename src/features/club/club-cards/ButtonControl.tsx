import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { secondsLeft, type Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  room: Room;
  onAnswer: (answer: 'correct' | 'skip') => void;
}

/** The describer says whether the word was guessed. */
export function ButtonControl({ room, onAnswer }: Props) {
  const left = secondsLeft(room, 'lock');
  const count = left ? ` ${left}s` : '';
  return (
    <View style={styles.row}>
      <GlobalButton
        text={`Bỏ qua${count}`}
        disabled={!!left}
        containerStyle={[styles.button, styles.skip]}
        textStyle={styles.skipText}
        onPress={() => onAnswer('skip')}
      />
      <GlobalButton
        isLinear
        text={`Chính xác${count}`}
        disabled={!!left}
        containerStyle={styles.button}
        onPress={() => onAnswer('correct')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: ratioW(25) },
  button: { width: ratioW(159) },
  skip: { backgroundColor: CommonColors.jade_green3 },
  skipText: { color: CommonColors.jade_green },
});
