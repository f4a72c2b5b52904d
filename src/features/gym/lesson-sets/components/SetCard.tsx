import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable, type PressableProps } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props extends Omit<PressableProps, 'label'> {
  /** The address of a picture. By default, an icon of a book is shown. */
  icon?: string;
  name: string;
  /** The number of phrases in the set, such as "3 cụm từ". */
  size: string;
}

/** A lesson set in a list, as a button. `children` are shown at its right end. */
export const SetCard = ({ icon, name, size, style, children, ...props }: Props) => (
  <Pressable style={[styles.card, style]} {...props}>
    {icon ? (
      <Picture source={icon} style={styles.picture} />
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
    {children}
  </Pressable>
);

const SIZE = ratioW(48);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
  },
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
