import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';

export default function AnimationsDemo() {
  return (
    <View style={styles.grid}>
      {Object.entries(AnimationRegistry).map(([name, source]) => (
        <View key={name} style={styles.cell}>
          <AnimationPlayer source={source} style={styles.animation} />
          <Text size={10}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: ratioW(8) },
  cell: {
    width: ratioW(108),
    alignItems: 'center',
    gap: ratioW(4),
    backgroundColor: CommonColors.gray7,
  },
  animation: { width: ratioW(100), height: ratioW(100) },
});
