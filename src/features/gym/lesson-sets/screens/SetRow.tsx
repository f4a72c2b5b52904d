/*
 * Draws one lesson set as a card in either of two modes. Whether `onRemove` is passed is the only
 * switch between them, so a row can't be openable and removable at once.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { SetCard } from '../components/SetCard';
import type { LessonSet } from '../records';

interface Props {
  set: LessonSet;
  onOpen: () => void;
  /** Passed while the list is being edited. The set can then be removed, but not opened. */
  onRemove?: () => void;
}

/**
 * With `onRemove`, the card is disabled, its arrow disappears and a bin button stands beside it. A
 * set without a `quantity` is shown with 0 phrases.
 */
export const SetRow = ({ set: { name = '', icon, quantity = 0 }, onOpen, onRemove }: Props) => (
  <View style={styles.row}>
    <SetCard
      icon={icon}
      name={name}
      size={`${quantity} cụm từ`}
      disabled={!!onRemove}
      style={styles.set}
      onPress={onOpen}
    >
      {!onRemove && <Icon name="right" color={CommonColors.gray9} />}
    </SetCard>
    {onRemove && (
      <Pressable label={`Xoá ${name}`} style={styles.remove} onPress={onRemove}>
        <Icon name="trash" size={ratioW(22)} color={CommonColors.red5} />
      </Pressable>
    )}
  </View>
);

/**
 * The card takes the width that the bin button leaves, so it narrows while the list is being
 * edited.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  set: { flex: 1 },
  remove: { padding: ratioW(12), marginRight: ratioW(4) },
});
