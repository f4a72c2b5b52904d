import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/** Green ground at the bottom of the screen. A large circle in the sky's colour curves its upper edge. */
export const Backdrop = () => (
  <Gradient
    colors={[CommonColors.jade_green1, CommonColors.jade_green2]}
    angle={180}
    style={styles.ground}
  >
    <View style={styles.arc} />
  </Gradient>
);

const ARC = ratioW(900);

const styles = StyleSheet.create({
  ground: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: ratioH(350),
    overflow: 'hidden',
  },
  arc: {
    position: 'absolute',
    top: ratioW(70) - ARC,
    left: (CommonSize.srcWidth - ARC) / 2,
    width: ARC,
    height: ARC,
    borderRadius: ARC / 2,
    backgroundColor: CommonColors.blue1,
  },
});
