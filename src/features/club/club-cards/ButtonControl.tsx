import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { secondsLeft, type Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  room: Room;
  onAnswer: (answer: 'correct' | 'skip') => void;
}

/** The buttons with which the describing player says whether the word was guessed. */
export function ButtonControl({ room, onAnswer }: Props) {
  const left = secondsLeft(room, 'lock');
  const count = left ? ` ${left}s` : '';
  const look = {
    disabled: !!left,
    wrapBtn: styles.fill,
    textStyle: { fontSize: ratioW(left ? 18 : 20) },
  };
  return (
    <View style={styles.row}>
      <PaleButton
        {...look}
        text={`Bỏ qua${count}`}
        disabledColor={CommonColors.blue1}
        containerStyle={styles.button}
        onPress={() => onAnswer('skip')}
      />
      <GlobalButton
        {...look}
        isLinear
        text={`Chính xác${count}`}
        containerStyle={styles.button}
        onPress={() => onAnswer('correct')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: ratioW(25) },
  button: { width: ratioW(159) },
  fill: { paddingHorizontal: ratioW(4) },
});
