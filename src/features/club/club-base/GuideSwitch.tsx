import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';

/** A button for developers that shows the newcomer's welcome again. */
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
