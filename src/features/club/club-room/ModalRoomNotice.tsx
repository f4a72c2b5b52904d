import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useIsCovered } from '#/components/windows/window-stack';
import type { Room } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

interface Props {
  notice: Room['notice'];
  onPress: () => void;
}

/**
 * A short notice for a player, such as that the other one has left. It blocks presses on the room below, but
 * not on a window that the learner has opened.
 */
export function ModalRoomNotice({ notice, onPress }: Props) {
  const isOverWindow = useIsCovered();
  if (!notice) return null;
  const { title = 'Bạn chơi đã thoát', content } = notice;
  return (
    <View
      collapsable={false}
      accessibilityRole="alert"
      pointerEvents={isOverWindow ? 'box-none' : 'auto'}
      style={styles.layer}
    >
      <Pressable hint="Đóng" style={styles.box} onPress={onPress}>
        <Text weight="semibold" size={16} style={styles.text}>
          {title}
        </Text>
        {!!content && (
          <Text weight="semibold" size={14} style={styles.text}>
            {content}
          </Text>
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', ...absoluteStyle, alignItems: 'center', justifyContent: 'center' },
  box: {
    maxWidth: '80%',
    gap: ratioW(8),
    padding: ratioW(20),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.blue1,
    boxShadow: `0 ${ratioW(6)}px ${ratioW(20)}px ${CommonColors.shadow5}`,
  },
  text: { textAlign: 'center', color: CommonColors.white },
});
