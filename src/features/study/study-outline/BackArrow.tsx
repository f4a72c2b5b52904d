import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The back button at the top left of a screen with a dark picture. */
export function BackArrow({ onLeave }: { onLeave: () => void }) {
  return (
    <Pressable label="Quay lại" style={styles.arrow} onPress={useLeaveOnce(onLeave)}>
      <Icon name="arrow-left" size={ratioW(24)} color={CommonColors.white} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  arrow: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: ratioW(48),
    paddingHorizontal: ratioW(16),
  },
});
