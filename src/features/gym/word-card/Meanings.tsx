/*
 * Lists a word's meanings in rows, with the word class on the left and its meanings as dashed
 * lines on the right. The parent owns the open state: `isShow` selects all groups or the first,
 * and the button asks for the opposite through `setShow`. A single group has no button and looks
 * the same either way.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { DictionaryWord } from './records';

interface Props {
  /**
   * `Words` passes only a list with entries; an empty one would draw an empty box.
   */
  groups: NonNullable<DictionaryWord['info']>;
  /** Whether all groups are shown, or only the first. */
  isShow: boolean;
  setShow: (isShown: boolean) => void;
}

/** The label of a group. If it names two word classes, each has its own line. */
const labelOf = (type?: string) => type && `${type.replace(', ', ',\n')}.`;

/** The meanings of a word, grouped by word class. */
export function Meanings({ groups, isShow, setShow }: Props) {
  // Also sets the layout. With several groups the labels get a fixed column of 92, which aligns
  // the texts, now at most 194 wide: 92 + 8 + 194 = 294 fits in the 343 - 2 × 16 = 311 inside the
  // padding.
  const hasMore = groups.length > 1;
  return (
    <View style={styles.box}>
      {(isShow ? groups : groups.slice(0, 1)).map(({ type, meaning = [] }, index) => (
        <View key={index} style={styles.group}>
          <Text size={14} weight="semibold" style={[styles.type, hasMore && styles.column]}>
            {labelOf(type)}
          </Text>
          <Text size={14} style={{ maxWidth: ratioW(hasMore ? 194 : 250), flexShrink: 1 }}>
            {meaning.map((text) => `- ${text}`).join('\n')}
          </Text>
        </View>
      ))}
      {hasMore && (
        <Pressable
          expanded={isShow}
          hitSlop={15}
          style={styles.control}
          onPress={() => setShow(!isShow)}
        >
          <Text size={12} weight="semibold" style={styles.controlText}>
            {isShow ? 'ẨN' : 'HIỆN'}
          </Text>
          <Icon name={isShow ? 'up' : 'down'} size={ratioW(16)} color={CommonColors.theme1} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `control` is positioned absolutely, so it takes up no row and lies over the top right corner.
 */
const styles = StyleSheet.create({
  box: {
    width: ratioW(343),
    gap: ratioW(16),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white2,
  },
  group: { flexDirection: 'row', gap: ratioW(8) },
  type: { color: CommonColors.theme1 },
  column: { width: ratioW(92) },
  control: {
    position: 'absolute',
    top: ratioW(14),
    right: ratioW(14),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(2),
  },
  controlText: { color: CommonColors.theme1 },
});
