import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { useLeaveOnce } from '#/hooks/leave-once';
import { ratioW } from '#/theme/scale';

interface Props {
  onAgain: () => void;
  onFinish: () => void;
}

/**
 * The two buttons after a finished talk. Only the first press counts, because either button replaces the
 * talk.
 */
export function FinishButtons({ onAgain, onFinish }: Props) {
  const choose = useLeaveOnce((way: () => unknown) => way());

  return (
    <View style={styles.row}>
      <PaleButton
        isGrey
        text="Làm lại"
        containerStyle={styles.button}
        wrapBtn={styles.fill}
        onPress={() => choose(onAgain)}
      />
      <GlobalButton
        isLinear
        text="Hoàn thành"
        containerStyle={styles.button}
        wrapBtn={styles.fill}
        onPress={() => choose(onFinish)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ratioW(12), paddingHorizontal: ratioW(16) },
  button: { flex: 1 },
  fill: { paddingHorizontal: ratioW(8) },
});
