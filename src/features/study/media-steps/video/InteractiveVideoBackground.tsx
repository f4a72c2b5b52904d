import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { useTimers } from '#/hooks/timers';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

/** Milliseconds from the last tap until the layer disappears. */
const STAY = 2000;

export interface InteractiveVideoBackgroundHandle {
  handleShow: () => void;
}

interface Props {
  ref: Ref<InteractiveVideoBackgroundHandle>;
  onClose: () => void;
}

/** Dims the video for a moment and shows a close icon. Taps beside the icon reach the video. */
export function InteractiveVideoBackground({ ref, onClose }: Props) {
  const [isShown, setShown] = useState(false);
  const after = useTimers();
  const cancelHiding = useRef(() => {});

  useImperativeHandle(ref, () => ({
    handleShow() {
      setShown(true);
      cancelHiding.current();
      cancelHiding.current = after(STAY, () => setShown(false));
    },
  }));

  if (!isShown) return null;
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <Pressable label="Thoát video" hitSlop={hitSlop} style={styles.close} onPress={onClose}>
        <Icon name="x" size={ratioW(24)} color={CommonColors.white} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: CommonColors.back2 },
  close: { position: 'absolute', top: ratioW(12), left: 20 },
});
