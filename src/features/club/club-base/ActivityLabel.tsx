import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  thumbnail?: string;
  title?: string;
  subtitle?: string;
}

/** An activity's picture, title and subtitle. */
export const ActivityLabel = ({ thumbnail, title, subtitle }: Props) => (
  <View style={styles.row}>
    <View style={styles.frame}>
      <Icon name="message" size={ratioW(28)} color={CommonColors.jade_green} />
      {!!thumbnail && <Picture aria-hidden source={thumbnail} style={styles.picture} />}
    </View>
    <View style={styles.texts}>
      <Text size={16} weight="semibold" numberOfLines={1}>
        {title}
      </Text>
      <Text size={12} numberOfLines={2} style={styles.subtitle}>
        {subtitle}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  frame: {
    width: ratioW(64),
    height: ratioW(64),
    borderRadius: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: CommonColors.jade_green3,
  },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  texts: { flex: 1, gap: ratioW(4) },
  subtitle: { color: CommonColors.gray12 },
});
