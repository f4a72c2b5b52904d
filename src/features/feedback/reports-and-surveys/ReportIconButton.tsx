import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** A button with a flag, for reporting a problem with the screen. */
export const ReportIconButton = ({ style, onPress }: Props) => (
  <View style={style}>
    <HeaderIcon
      icon={<Icon name="flag" size={ratioW(24)} color={CommonColors.gray11} />}
      label="Báo lỗi"
      onPress={onPress}
    />
  </View>
);
