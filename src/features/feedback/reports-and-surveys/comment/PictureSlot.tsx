import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface Props {
  uri?: string;
  onPick: () => void;
  onRemove: () => void;
}

/** The picture that is sent with a comment, or a button to add one. */
export function PictureSlot({ uri, onPick, onRemove }: Props) {
  if (!uri) {
    return (
      <Pressable label="Thêm ảnh" style={[styles.slot, styles.empty]} onPress={onPick}>
        <Icon name="image" size={ratioW(36)} strokeWidth={1.5} color={CommonColors.gray11} />
      </Pressable>
    );
  }
  return (
    <View style={styles.slot}>
      <Pressable label="Đổi ảnh" onPress={onPick}>
        <Image source={uri} style={styles.picture} />
        <View style={styles.change}>
          <Icon name="camera" size={ratioW(18)} color={CommonColors.jade_green} />
        </View>
      </Pressable>
      <Pressable label="Xoá ảnh" hitSlop={hitSlop} style={styles.remove} onPress={onRemove}>
        <Icon name="x" size={ratioW(12)} strokeWidth={3} color={CommonColors.white} />
      </Pressable>
    </View>
  );
}

const SIDE = ratioW(64);
const CHANGE = ratioW(30);

const styles = StyleSheet.create({
  slot: { width: SIDE, height: SIDE },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: ratioW(12),
    borderColor: CommonColors.borderInput,
  },
  picture: { width: SIDE, height: SIDE, borderRadius: ratioW(12) },
  change: {
    position: 'absolute',
    left: (SIDE - CHANGE) / 2,
    bottom: -CHANGE / 2,
    width: CHANGE,
    height: CHANGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CHANGE / 2,
    backgroundColor: CommonColors.white,
    boxShadow: `0 1px 4px ${CommonColors.shadow5}`,
  },
  remove: {
    position: 'absolute',
    top: ratioW(6),
    right: ratioW(6),
    padding: ratioW(2),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.shadow2,
  },
});
