import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  uri?: string;
  /** In points. */
  size: number;
  onPress: () => void;
}

/** The learner's round picture, with a badge that says: press to change it. */
export function AvatarButton({ uri, size, onPress }: Props) {
  const [broken, setBroken] = useState<string>();
  return (
    <Pressable label="Đổi ảnh đại diện" onPress={onPress}>
      <Image
        source={uri && uri !== broken ? uri : Images.avatar_default}
        style={[styles.picture, { width: size, height: size, borderRadius: size / 2 }]}
        onError={() => setBroken(uri)}
      />
      <View style={styles.badge}>
        <Icon name="camera" size={ratioW(12)} color={CommonColors.white} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  picture: { backgroundColor: CommonColors.white },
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
