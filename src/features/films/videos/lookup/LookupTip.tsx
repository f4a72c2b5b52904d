import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A tip under a sentence, which explains what a tap on a word does. */
export const LookupTip = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.place}>
    <View style={styles.arrow} />
    <View style={styles.box}>
      <Text size={16} weight="bold" style={styles.text}>
        TRA CỨU NHANH
      </Text>
      <Text size={14} style={styles.text}>
        Từ giờ bạn đã có thể click vào từng từ để xem nghĩa chi tiết
      </Text>
      <GlobalButton isLinear text="Tôi hiểu rồi" containerStyle={styles.button} onPress={onClose} />
    </View>
  </View>
);

const ARROW = ratioW(14);
const SHADOW = '0 4px 16px rgba(0, 0, 0, 0.12)';

const styles = StyleSheet.create({
  place: { alignItems: 'center', marginTop: ratioW(12) },
  // A square turned by 45 degrees. The box hides its lower half.
  arrow: {
    width: ARROW,
    height: ARROW,
    marginBottom: -ARROW / 2,
    transform: [{ rotate: '45deg' }],
    backgroundColor: CommonColors.white,
    boxShadow: SHADOW,
  },
  box: {
    alignItems: 'center',
    gap: ratioW(8),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: SHADOW,
  },
  text: { textAlign: 'center', color: CommonColors.text1 },
  button: { width: ratioW(220) },
});
