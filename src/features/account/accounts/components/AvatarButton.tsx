import { StyleSheet, View } from 'react-native';

import { Avatar } from '#/components/graphics/Avatar';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  uri?: string;
  /** The picture's diameter, in points. */
  size: number;
  onPress: () => void;
}

/** The learner's round picture. A badge with a camera shows that a press changes it. */
export const AvatarButton = ({ uri, size, onPress }: Props) => (
  <Pressable label="Đổi ảnh đại diện" onPress={onPress}>
    <Avatar uri={uri} size={size} />
    <View style={styles.badge}>
      <Icon name="camera" size={ratioW(12)} color={CommonColors.white} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: ratioW(-2),
    bottom: ratioW(-2),
    width: ratioW(24),
    height: ratioW(24),
    borderRadius: ratioW(12),
    borderWidth: 2,
    borderColor: CommonColors.white,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green,
  },
});
