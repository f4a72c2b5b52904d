import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Shimmer } from '#/components/loaders/Shimmer';
import { ratioW } from '#/theme/scale';

/** A shimmering placeholder for something that is loading. `style` sets its size. */
export const Placeholder = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <Shimmer style={{ borderRadius: ratioW(4) }} />
  </View>
);
