import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

/** Holds the place of something that is loading, in its size. */
export const Placeholder = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <Shimmer style={{ borderRadius: ratioW(4) }} />
  </View>
);
