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
  /** The index of the selected level in `levels`, or -1 if it isn't there. */
  selected: number;
  onSelect: (level: LevelItem) => void;
}

/**
 * The levels of a stage, in a row that the learner can drag. An arrow connects the selected level with the
 * card below.
 */
export function LevelCarousel({ levels, selected, onSelect }: Props) {
  const list = useRef<FlatList<LevelItem>>(null);
  const [isDragged, setDragged] = useState(false);
  /** The index of the selected level if the learner has scrolled it out of sight. */
  const [lost, setLost] = useState<number>();
  const dragProps = useDraggedRow(list, setDragged);

  const bringIntoView = (index: number) => {
    if (index < 0) return;
    // `scrollToIndex` with a `viewPosition` would go too far after a lesson: in browsers, the list still has
    // the width 0 then, because the lesson has covered it.
    const offset = Math.max(index * PITCH - 0.48 * (CommonSize.srcWidth - PITCH), 0);
    list.current?.scrollToOffset({ offset, animated: true });
  };

  const isNew = useRef(true);
  const follow = useEffectEvent(() => {
    // The first render already shows the selected level, so the row needn't scroll then.
    if (!isNew.current) bringIntoView(selected);
    isNew.current = false;
  });
  useEffect(() => follow(), [selected]);

  // When the levels are reloaded, the row scrolls back to the selected level if that is out of sight.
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
      scrollEventThrottle={16}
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
  // Leaves room above for the browser's focus ring.
  slot: { width: PITCH, height: ratioW(84), paddingTop: 3, flexDirection: 'row' },
  // A triangle at the top of the card below, which points to the selected level.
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
