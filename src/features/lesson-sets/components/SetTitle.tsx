import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** Without one, the picture of all sets. */
  icon?: string;
  name: string;
  /** How much the set holds. */
  size: string;
}

/** What a row tells of a lesson set. */
export const SetTitle = ({ icon, name, size }: Props) => (
  <>
    {icon ? (
      <Image source={icon} style={styles.picture} contentFit="cover" />
    ) : (
      <View style={[styles.picture, styles.usual]}>
        <Icon name="book" size={ratioW(24)} color={CommonColors.jade_green} />
      </View>
    )}
    <View style={styles.texts}>
      <Text size={16} weight="semibold" style={styles.name}>
        {name}
      </Text>
      <Text size={14} style={styles.size}>
        {size}
      </Text>
    </View>
  </>
);

const SIZE = ratioW(48);

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: ratioW(12) },
  usual: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green3,
  },
  texts: { flex: 1 },
  name: { lineHeight: ratioW(24) },
  size: { lineHeight: ratioW(20), color: CommonColors.text8 },
});
