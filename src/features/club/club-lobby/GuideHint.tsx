import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ROOM } from './RoomCard';

/**
 * Points a newcomer to the sample room, the first in the lobby. The hint is below the room's card, so that
 * the card can still be pressed.
 */
export const GuideHint = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.place}>
    <View style={styles.arrow} />
    <Pressable hint="Đóng gợi ý" style={styles.bubble} onPress={onClose}>
      <Text size={13} weight="medium" style={styles.text}>
        Hãy cùng xem thử một phòng đang chơi như thế nào nhé!
      </Text>
      <Icon name="x" size={ratioW(16)} color={CommonColors.white} />
    </Pressable>
  </View>
);

const ARROW = ratioW(8);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: ROOM.height + ratioW(4), left: ratioW(12) },
  arrow: {
    width: 0,
    height: 0,
    marginLeft: ROOM.width / 2 - ARROW,
    borderWidth: ARROW,
    borderTopWidth: 0,
    borderColor: CommonColors.transparent,
    borderBottomColor: CommonColors.blue1,
  },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    width: ratioW(237),
    minHeight: ratioW(68),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(34),
    backgroundColor: CommonColors.blue1,
    boxShadow: `0 ${ratioW(6)}px ${ratioW(16)}px ${CommonColors.shadow5}`,
  },
  text: { flex: 1, color: CommonColors.white },
});
