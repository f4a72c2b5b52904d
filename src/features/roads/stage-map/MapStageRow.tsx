import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { StageItem } from '#/features/course/learn-feed/store/road';
import { Picture } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { stagePicture } from './stage-picture';

interface Props {
  stage: StageItem;
  /** The stage's index on the map. */
  place: number;
  /** Whether this is the selected stage, going by its `stage_order`. Its picture is then larger. */
  isActive: boolean;
  /** Whether this is the selected stage, going by its place on the map. Its heading is then orange. */
  isSelected: boolean;
  /** Whether a later stage is open. This one then has a check mark. */
  isPassed: boolean;
  hasLine: boolean;
  onPress: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** The heights of the dots that lead to the next stage. They grow if the text beside them is taller. */
const DOTS = [8, 8, 15, 15, 8];
const DOT_GAP = 7;
const PLACE = ratioW(64);

export function MapStageRow({
  stage: { name, stage_name, content = [], is_lock },
  place,
  isActive,
  isSelected,
  isPassed,
  hasLine,
  onPress,
  onLayout,
}: Props) {
  // Stages of the communication road have their name in another field. The map shows them only if a campaign
  // opens it for a learner on that road.
  const title = name ?? stage_name;
  const isLocked = !!is_lock;
  const color = isLocked ? CommonColors.gray12 : CommonColors.white1;
  const isLarge = isActive && !isLocked;

  return (
    <View onLayout={onLayout}>
      <Pressable
        label={[`Chặng ${place + 1}`, title].filter(Boolean).join(': ')}
        disabled={isLocked}
        selected={isSelected}
        style={styles.row}
        onPress={onPress}
      >
        <View style={[styles.left, hasLine && styles.joined]}>
          <View style={styles.place}>
            <Picture
              source={stagePicture(place, { isLocked, isSelected: isActive })}
              style={isLarge ? styles.large : styles.picture}
              contentFit="contain"
            />
          </View>
          {hasLine && (
            <View style={styles.line}>
              {DOTS.map((height, index) => (
                <View
                  key={index}
                  style={[
                    styles.dot,
                    { flexGrow: height, minHeight: height },
                    { backgroundColor: color },
                  ]}
                />
              ))}
            </View>
          )}
        </View>
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <Text
              size={12}
              weight="bold"
              style={{ color: isSelected && !isLocked ? CommonColors.orange4 : color }}
            >
              {`CHẶNG ${place + 1}`}
            </Text>
            {isPassed && (
              <Icon
                name="check-circle"
                size={ratioW(16)}
                color={isSelected ? CommonColors.orange4 : CommonColors.jade_green1}
              />
            )}
          </View>
          <Text size={24} weight="semibold" style={[styles.name, { color }]}>
            {title}
          </Text>
          {content.map((text, index) => (
            <View key={index} style={styles.content}>
              <View style={[styles.bullet, { backgroundColor: color }]} />
              <Text style={[styles.contentText, { color }]}>{text}</Text>
            </View>
          ))}
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: ratioW(16), gap: ratioW(16) },
  left: { width: PLACE, alignItems: 'center' },
  joined: { minHeight: PLACE + 4 + DOTS.reduce((sum, dot) => sum + dot + DOT_GAP, 0) },
  place: {
    width: PLACE,
    height: PLACE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: ratioW(48), height: ratioW(48) },
  large: { width: PLACE, height: PLACE },
  // Absolutely positioned, because phones would otherwise make the row as high as possible instead of
  // fitting it to its content.
  line: { position: 'absolute', top: PLACE, bottom: 0, paddingVertical: 2 },
  dot: { width: 2.2, marginBottom: DOT_GAP, borderRadius: 6 },
  texts: { flex: 1, paddingTop: ratioW(8), paddingBottom: ratioW(24) },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  name: { lineHeight: ratioW(32) },
  content: { flexDirection: 'row', gap: ratioW(8), marginTop: ratioW(4) },
  bullet: { width: 5, height: 5, marginTop: 7, borderRadius: 3 },
  contentText: { flex: 1, fontSize: 14, lineHeight: 20 },
});
