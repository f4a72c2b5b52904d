import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { ratioBelow189, ratioH } from '#/theme/scale';

interface Props {
  mic: ReactNode;
  /** The record button keeps its place, but nobody sees or presses it. */
  isMicHidden: boolean;
  /** Other buttons beside it: each is placed by its distance to the left or the right. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The row at the foot of a drill. */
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
