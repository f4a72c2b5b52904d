import { StyleSheet, View } from 'react-native';

import {
  itemSeparatorComponentWidth,
  itemWidth,
} from '#/features/course/learn-feed/components/level-sizes';
import { CommonColors } from '#/theme/colors';

/** The dashes between two levels of the row. They are dimmed if the second level is locked. */
export const Dashes = ({ isOpen }: { isOpen: boolean }) => (
  <View style={[styles.dashes, !isOpen && styles.dimmed]}>
    {[5, 8, 5].map((width, index) => (
      <View
        key={index}
        style={[
          styles.dash,
          { width, backgroundColor: isOpen ? CommonColors.theme1 : CommonColors.blue1 },
        ]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dashes: {
    width: itemSeparatorComponentWidth,
    height: itemWidth,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
  dimmed: { opacity: 0.5 },
  dash: { height: 2.3, borderRadius: 2, flexShrink: 0 },
});
