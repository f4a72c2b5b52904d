import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { ratioBelow189, ratioH } from '#/theme/scale';

interface Props {
  mic: ReactNode;
  /** Makes the record button invisible. It keeps its space, but can't be pressed. */
  isMicHidden: boolean;
  /** Other buttons in the row. Each sets its own distance from the left or right edge. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The row at the bottom of a drill, with the record button. */
export const MicFoot = ({ mic, isMicHidden, children, style }: Props) => (
  <View style={[styles.foot, style]}>
    <View {...useOutOfSight(isMicHidden)} style={[styles.mic, isMicHidden && styles.hidden]}>
      {mic}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: ratioBelow189 ? ratioH(16) : ratioH(50),
  },
  mic: { flex: 1 },
  hidden: { opacity: 0 },
});
