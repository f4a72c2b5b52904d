/*
 * Shows a stage's levels as a horizontal list of equally wide slots, each with a bubble and, if
 * another level follows, dashes towards it. The selection belongs to the parent: a press reports
 * the level and then scrolls its slot near the middle.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { LevelItem } from '#/features/learn-feed/store/road';
import { ratioW } from '#/theme/scale';

import { MARGIN, PITCH, firstInSight } from './carousel';
import { Dashes } from './Dashes';
import { ViewLevel } from './ViewLevel';

interface Props {
  levels: LevelItem[];
  /** The place of the selected level in the row; -1 when it isn't there. */
  selected: number;
  onSelect: (level: LevelItem) => void;
}

/** The levels of a stage, in a row that goes with the finger. */
export function LevelCarousel({ levels, selected, onSelect }: Props) {
  // Needed for scrolling by command after a press.
  const list = useRef<FlatList<LevelItem>>(null);

  const bringIntoView = (index: number) => {
    // scrollToIndex throws on a negative index. A viewPosition of 0.5 would be the exact middle,
    // so 0.48 lies slightly before it.
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.48, animated: true });
  };

  // Fixed slot widths let the list jump to slots that it hasn't rendered: slot 3 starts at 3 *
  // PITCH. initialScrollIndex counts at mounting, so a later change of `selected` doesn't move the
  // row. The dashes after a level depend on the lock of the next one.
  return (
    <FlatList
      ref={list}
      horizontal
      data={levels}
      keyExtractor={({ id }) => String(id)}
      initialScrollIndex={firstInSight(selected)}
      getItemLayout={(_, index) => ({ index, length: PITCH, offset: index * PITCH })}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
      accessibilityRole="tablist"
      renderItem={({ item, index }) => (
        <View style={styles.slot}>
          <ViewLevel
            level={item}
            isSelected={index === selected}
            onPress={() => {
              onSelect(item);
              bringIntoView(index);
            }}
          />
          {levels[index + 1] && <Dashes isOpen={!levels[index + 1]?.is_lock} />}
        </View>
      )}
    />
  );
}

/**
 * A slot has to stay exactly PITCH wide, since getItemLayout computes with that number.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, height: ratioW(84) },
  content: { paddingHorizontal: MARGIN },
  slot: { width: PITCH, flexDirection: 'row' },
});
