import { StyleSheet, View } from 'react-native';

import { ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { Icon, ICON_NAMES } from './Icon';

export default function IconDemo() {
  return (
    <View style={styles.grid}>
      {ICON_NAMES.map((name) => (
        <View key={name} style={styles.cell}>
          <Icon name={name} />
          <Text size={11}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: ratioW(16) },
  cell: { width: '25%', alignItems: 'center', gap: ratioW(4) },
});
