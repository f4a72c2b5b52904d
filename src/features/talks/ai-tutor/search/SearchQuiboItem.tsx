import { Keyboard, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { Ground, Picture } from '#/platform/drawing/picture';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { DifficultyMarks } from '../DifficultyMarks';
import { Pictures } from '../pictures';
import type { AITopicItem } from '../situations';
import { SEARCH_SCREEN } from './tracking';

/** A situation among the search results. */
export function SearchQuiboItem({ item }: { item: AITopicItem }) {
  const { id, title, thumbnail, group_name } = item;

  function open() {
    trackPress(SEARCH_SCREEN, 'situation', id);
    Keyboard.dismiss();
    navigate(SCREEN_NAME.SITUATION_OUTLINE_WHITHOUT_ANIMATION, { item });
  }

  return (
    <Pressable label={title ?? ''} activeOpacity={0.8} style={styles.card} onPress={open}>
      <Picture source={thumbnail} style={styles.thumbnail} />
      <Ground source={Pictures.img_bg_item_quibo_2} style={styles.ground} contentFit="fill" />
      <View style={styles.texts}>
        <Text size={10} numberOfLines={1} style={styles.group}>
          {group_name?.toUpperCase()}
        </Text>
        <Text size={14} weight="semibold" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <View style={styles.difficulty}>
          <Text size={10} style={styles.title}>
            Độ khó
          </Text>
          <DifficultyMarks {...item} size={11} />
        </View>
      </View>
    </Pressable>
  );
}

/** The size of a card and of its placeholder. */
export const CARD = { width: ratioW(343), height: ratioW(89) } as const;

const styles = StyleSheet.create({
  card: {
    ...CARD,
    borderRadius: ratioW(12),
    overflow: 'hidden',
    backgroundColor: CommonColors.blue1,
  },
  thumbnail: { position: 'absolute', width: ratioW(157), height: ratioW(105) },
  ground: { position: 'absolute', ...absoluteStyle },
  texts: {
    flex: 1,
    justifyContent: 'center',
    gap: ratioW(4),
    marginLeft: ratioW(95),
    marginRight: ratioW(64),
  },
  group: { color: '#9E9E9E' },
  title: { color: CommonColors.white },
  difficulty: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
});
