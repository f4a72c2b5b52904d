/*
 * Shows the categories as a row of buttons that scrolls sideways. It keeps no choice of its own:
 * the parent passes the chosen name, and a press hands the category back to the parent.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useDraggedRow } from '#/platform/input/mouse-drag';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { DubCategory } from '../requests';
import { GradientBorderBox } from './GradientBorderBox';

interface Props {
  categories: readonly DubCategory[];
  /**
   * Compared with each category's name, which is also the React key, so names have to be unique:
   * two equal ones would both look chosen.
   */
  chosen: string;
  /**
   * Receives the whole category, since the parent needs its `id` for the request as well as its
   * name.
   */
  onChoose: (category: DubCategory) => void;
}

export function CategoryBar({ categories, chosen, onChoose }: Props) {
  const row = useRef<ScrollView>(null);
  const dragProps = useDraggedRow(row);
  return (
    <View style={styles.bar}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        {...dragProps}
      >
        {categories.map((category) => (
          <GradientBorderBox
            key={category.name}
            title={category.name}
            isActive={category.name === chosen}
            onPress={() => onChoose(category)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Draws the bar in front of the list, so that its shadow falls on the list.
  bar: {
    zIndex: 1,
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 4px ${CommonColors.shadow4}`,
  },
  row: { gap: ratioW(6), paddingVertical: ratioW(12), paddingHorizontal: ratioW(16) },
});
