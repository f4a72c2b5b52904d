import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';

/** For developers: it greets the learner anew, as on the first visit. */
export const GuideSwitch = ({ onPress }: { onPress: () => void }) => (
  <Pressable label="Chào lại từ đầu" style={styles.dot} onPress={onPress}>
    {null}
  </Pressable>
);

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 100,
    right: 20,
    width: 35,
    height: 35,
    borderRadius: 18,
    backgroundColor: CommonColors.green,
    opacity: 0.6,
  },
});
