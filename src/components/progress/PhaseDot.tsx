import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { Icon } from '../graphics/Icon';
import type { StateLine } from './road';

export const DOT_SIZE = 15;

/** The dot at the start of a phase's bar. */
export function PhaseDot({ state }: { state: StateLine }) {
  return (
    <View style={[styles.dot, styles[state]]}>
      {state === 'ACTIVE' && (
        <Icon name="check" size={10} strokeWidth={4} color={CommonColors.white} />
      )}
      {state === 'SELECTED' && <View style={styles.core} />}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
  ACTIVE: { borderColor: CommonColors.jade_green, backgroundColor: CommonColors.jade_green },
  SELECTED: { borderColor: CommonColors.jade_green },
  INACTIVE: { borderColor: CommonColors.white4 },
  core: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: CommonColors.jade_green },
});
