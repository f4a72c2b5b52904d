/*
 * Draws a round mark that is a grey outline when off and a filled green disc with a white check
 * when on. It holds no state and handles no presses, so `isOn` alone decides its look.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export const Tick = ({ isOn }: { isOn: boolean }) => (
  <View style={[styles.ring, isOn && styles.on]}>
    {isOn && <Icon name="check" size={ratioW(14)} strokeWidth={3} color={CommonColors.white} />}
  </View>
);

/**
 * Half of this is the corner radius, which turns the square into a circle.
 */
const SIZE = ratioW(24);

const styles = StyleSheet.create({
  ring: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: SIZE / 2,
    borderColor: CommonColors.gray9,
  },
  on: { borderColor: CommonColors.jade_green, backgroundColor: CommonColors.jade_green },
});
