import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GESTURE, WIDGET } from '#/constants/tracking';
import { Ground, Picture } from '#/platform/drawing/picture';
import { navigate } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { Pictures } from '../pictures';
import type { QuiboWorldTopic } from './requests';

/** A tile that opens a world of role-plays. It shows a character from that world. */
export function ItemQuibo({ data }: { data: QuiboWorldTopic }) {
  const { topic_id, title = '', image, typeform_url } = data;

  function enter() {
    trackingData({
      screen_name: SCREEN_TRACKING.HOME_AI,
      gesture: GESTURE.TAP,
      widget_type: WIDGET.BUTTON,
      widget_name: 'start_lesson',
      entry_area_id: topic_id,
    });
    navigate(SCREEN_NAME.MINI_GAME_RIVE_SCREEN, { topic_id, typeform_url });
  }

  return (
    <Pressable label={title} activeOpacity={0.8} style={styles.tile} onPress={enter}>
      <Ground source={Pictures.img_bg_item_quibo_world} style={styles.ground} contentFit="fill" />
      <View style={styles.texts}>
        <Text size={12} weight="semibold" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Picture source={Pictures.img_bg_letgo} style={styles.start} />
      </View>
      <Picture source={image} style={styles.character} contentFit="contain" />
    </Pressable>
  );
}

/** How far the character sticks out above the tile. */
export const HEAD = ratioW(11);

const styles = StyleSheet.create({
  tile: { width: ratioW(140), height: ratioW(86) },
  ground: { position: 'absolute', ...absoluteStyle },
  texts: { flex: 1, justifyContent: 'space-between', padding: ratioW(8) },
  title: { width: ratioW(78.2), lineHeight: ratioW(16), color: CommonColors.white },
  start: { width: ratioW(61), height: ratioW(33) },
  character: {
    position: 'absolute',
    top: -HEAD,
    right: 0,
    width: ratioW(56.72),
    height: ratioW(99.07),
  },
});
