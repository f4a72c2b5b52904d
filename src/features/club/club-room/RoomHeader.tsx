import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Icon, type IconName } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** Whether the voice call or the room is still connecting. */
  isConnecting: boolean;
  onClose: () => void;
  onReport: () => void;
}

export const RoomHeader = ({ isConnecting, onClose, onReport }: Props) => (
  <View style={styles.header}>
    <Control icon="x" label="Đóng" onPress={onClose} />
    {isConnecting && (
      <View accessibilityLiveRegion="polite" style={styles.connecting}>
        <Text size={14} weight="medium">
          Đang kết nối
        </Text>
        <AnimationPlayer source={AnimationRegistry.dots} style={styles.dots} />
      </View>
    )}
    <Control icon="flag" label="Báo lỗi" onPress={onReport} />
  </View>
);

const Control = (props: { icon: IconName; label: string; onPress: () => void }) => (
  <HeaderIcon
    {...props}
    icon={<Icon name={props.icon} size={ratioW(20)} color={CommonColors.blue1} />}
    style={styles.disc}
  />
);

const DISC = ratioW(36);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
  },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
  connecting: {
    height: DISC,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: ratioW(16),
    paddingRight: ratioW(8),
    borderRadius: DISC / 2,
    backgroundColor: CommonColors.white,
  },
  dots: { width: ratioW(32), height: ratioW(16) },
});
