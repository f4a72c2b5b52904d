import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { LevelItem } from '#/features/account/way-in/levels';
import { useDraggedRow } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { firstInSight, isInSight, MARGIN, PITCH } from './carousel';
import { Dashes } from './Dashes';
import { ViewLevel } from './ViewLevel';

interface Props {
  levels: LevelItem[];
  /** The place of the selected level in the row; -1 when it isn't there. */
  selected: number;
  onSelect: (level: LevelItem) => void;
}

/** The levels of a stage, in a row that goes with the finger. An arrow ties the card to its level. */
export function LevelCarousel({ levels, selected, onSelect }: Props) {
  const list = useRef<FlatList<LevelItem>>(null);
  const [isDragged, setDragged] = useState(false);
  /** The selected level, once the learner has scrolled it out of sight. */
  const [lost, setLost] = useState<number>();
  const dragProps = useDraggedRow(list, setDragged);

  const bringIntoView = (index: number) => {
    if (index >= 0) list.current?.scrollToIndex({ index, viewPosition: 0.48, animated: true });
  };

  const isNew = useRef(true);
  const follow = useEffectEvent(() => {
    // The row begins at its place.
    if (!isNew.current) bringIntoView(selected);
    isNew.current = false;
  });
  useEffect(() => follow(), [selected]);

  // Whoever loads the levels once more wants to see their own.
  const comeBack = useEffectEvent(() => {
    if (lost === selected) bringIntoView(selected);
  });
  useEffect(() => comeBack(), [levels]);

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
      scrollEventThrottle={50}
      onScroll={({ nativeEvent: { contentOffset } }) =>
        setLost(isInSight(selected, contentOffset.x, CommonSize.srcWidth) ? undefined : selected)
      }
      {...dragProps}
      renderItem={({ item, index }) => {
        const next = levels[index + 1];
        const isSelected = index === selected;
        return (
          <View style={styles.slot}>
            <ViewLevel
              level={item}
              isSelected={isSelected}
              onPress={() => {
                onSelect(item);
                if (isSelected) bringIntoView(index);
              }}
            />
            {next && <Dashes isOpen={!next.is_lock} />}
            {isSelected && !isDragged && lost !== index && <View style={styles.arrow} />}
          </View>
        );
      }}
    />
  );
}

const ARROW = ratioW(9);

const styles = StyleSheet.create({
  list: { flexGrow: 0, height: ratioW(84) },
  content: { paddingHorizontal: MARGIN },
  // The frame of the browser's focus needs room above.
  slot: { width: PITCH, height: ratioW(84), paddingTop: 3, flexDirection: 'row' },
  // A triangle that grows out of the card below.
  arrow: {
    position: 'absolute',
    bottom: 0,
    left: ratioW(32) - ARROW,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    borderBottomWidth: ARROW,
    borderLeftColor: CommonColors.transparent,
    borderRightColor: CommonColors.transparent,
    borderBottomColor: CommonColors.white,
  },
});
