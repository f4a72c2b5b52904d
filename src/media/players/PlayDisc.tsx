import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The play symbol on a film that waits for a press. */
export const PlayDisc = () => (
  <View style={styles.disc}>
    <Icon name="play" filled size={ratioW(32)} color={CommonColors.white} />
  </View>
);

const DISC = ratioW(64);

const styles = StyleSheet.create({
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.shadow2,
  },
});
