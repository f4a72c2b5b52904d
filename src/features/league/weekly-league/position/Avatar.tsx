import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';

/** A learner's round picture. Learners without one have an icon instead. */
export function Avatar({ uri, size }: { uri?: string; size: number }) {
  return (
    <View aria-hidden style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <Icon name="user" size={size / 2} color={CommonColors.text5} />
      {!!uri && <Picture source={uri} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: CommonColors.bg1,
  },
});
