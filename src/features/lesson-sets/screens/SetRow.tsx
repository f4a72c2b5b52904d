import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { LessonSet } from '#/features/study-requests/lesson-sets';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SetPicture } from '../components/SetPicture';

interface Props {
  set: LessonSet;
  onOpen: () => void;
  /** While the list is edited: the set can be removed, and not opened. */
  onRemove?: () => void;
}

export const SetRow = ({ set: { name = '', icon, quantity = 0 }, onOpen, onRemove }: Props) => (
  <View style={styles.row}>
    <Pressable disabled={!!onRemove} style={styles.set} onPress={onOpen}>
      <SetPicture icon={icon} />
      <View style={styles.texts}>
        <Text size={16} weight="semibold" style={styles.name}>
          {name}
        </Text>
        <Text size={14} style={styles.quantity}>{`${quantity} cụm từ`}</Text>
      </View>
      {!onRemove && <Icon name="right" color={CommonColors.gray9} />}
    </Pressable>
    {onRemove && (
      <Pressable label={`Xoá ${name}`} style={styles.remove} onPress={onRemove}>
        <Icon name="trash" size={ratioW(22)} color={CommonColors.red5} />
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: ratioW(16) },
  set: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(12),
    paddingLeft: ratioW(16),
  },
  texts: { flex: 1 },
  name: { lineHeight: ratioW(24) },
  quantity: { lineHeight: ratioW(20), color: CommonColors.text8 },
  remove: { padding: ratioW(12), marginRight: ratioW(-12) },
});
