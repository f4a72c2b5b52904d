import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { MarkedSituation } from './marks';

export const CARD_WIDTH = ratioW(213);

interface Props {
  data: MarkedSituation;
  onPress: () => void;
}

/** A situation of a stage, with a mark for each of its lessons. */
export function SituationCard({ data, onPress }: Props) {
  const { title, name, thumbnail, progress = [], is_lock, contentLearnCurrent } = data;

  return (
    <Pressable activeOpacity={0.8} style={styles.card} onPress={onPress}>
      <View style={styles.strip}>
        <Picture source={thumbnail || Pictures.img_bg_item_learn} style={styles.picture} />
        <Gradient colors={FADE} style={styles.fade} />
        {!!contentLearnCurrent && (
          <Gradient colors={ORANGE} style={styles.badge}>
            <Icon name="flag" size={ratioW(12)} color={CommonColors.white} />
            <Text size={10} weight="bold" style={styles.badgeText}>
              {contentLearnCurrent.toUpperCase()}
            </Text>
          </Gradient>
        )}
      </View>
      <View style={styles.texts}>
        <Text
          size={10}
          weight="semibold"
          numberOfLines={1}
          style={{ color: is_lock ? CommonColors.gray9 : CommonColors.gray5 }}
        >
          {title?.toUpperCase()}
        </Text>
        <Text
          size={15}
          weight="semibold"
          numberOfLines={1}
          style={{ color: is_lock ? CommonColors.gray5 : CommonColors.blue1 }}
        >
          {name}
        </Text>
        <View style={styles.marks}>
          {progress.map((isDone, index) => (
            <View key={index} style={[styles.mark, isDone && styles.done]}>
              {isDone ? (
                <Icon name="check" size={MARK * 0.7} strokeWidth={4} color={CommonColors.white} />
              ) : (
                is_lock && <Icon name="lock" size={MARK * 0.6} color={CommonColors.gray5} />
              )}
            </View>
          ))}
        </View>
      </View>
    </Pressable>
  );
}

const FADE = [CommonColors.blue1, `${CommonColors.blue1}00`];
const ORANGE = [CommonColors.orange3, CommonColors.orange1];
const MARK = ratioW(14);

const styles = StyleSheet.create({
  card: {
    flex: 1,
    borderRadius: ratioW(16),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  strip: { flex: 1, backgroundColor: CommonColors.blue1 },
  // Wider than the strip, so that a round picture also covers the strip's corners.
  picture: { position: 'absolute', top: 0, bottom: 0, left: '-13%', width: '126%' },
  fade: { position: 'absolute', top: 0, bottom: 0, left: 0, width: '60%' },
  badge: {
    position: 'absolute',
    top: ratioW(8),
    left: ratioW(8),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingVertical: ratioW(3),
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(10),
  },
  badgeText: { color: CommonColors.white },
  texts: { padding: ratioW(12), gap: ratioW(2) },
  marks: { flexDirection: 'row', gap: ratioW(4), marginTop: ratioW(4), overflow: 'hidden' },
  mark: {
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
    backgroundColor: CommonColors.gray15,
  },
  done: { backgroundColor: CommonColors.jade_green },
});
