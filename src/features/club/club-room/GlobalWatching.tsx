import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

export const WATCHING_HEIGHT = ratioH(124) - CommonSize.heightBottomWithoutIphoneX;

/** Tells spectators that they can only watch. */
export const GlobalWatching = () => (
  <View style={styles.band}>
    <View style={styles.row}>
      <Icon name="eye" size={ratioH(20)} color={CommonColors.orange4} />
      <Text weight="semibold" style={styles.text}>
        Bạn đang xem trực tiếp
      </Text>
    </View>
    <Text style={[styles.text, styles.more]}>{'Bạn không thể chơi cùng mọi\u00a0người'}</Text>
  </View>
);

const styles = StyleSheet.create({
  band: {
    height: WATCHING_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioH(4),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.orange5,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  text: { fontSize: ratioH(14), color: CommonColors.orange4 },
  more: { maxWidth: ratioW(188), textAlign: 'center' },
});
