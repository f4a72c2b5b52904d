import type { Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { glow } from '#/components/graphics/glow';
import { Staged } from '#/components/graphics/Staged';
import { Text } from '#/components/Text';
import { clipped } from '#/platform/drawing/clipped';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

import { figureOf } from '../figures';
import { Pictures } from '../pictures';
import type { YearEndReview } from '../records';

/** When each element of the summary begins and finishes its entrance, in milliseconds. */
export const STAGES = {
  dragon: { from: 0, to: 800 },
  rank: { from: 800, to: 1600 },
  title: { from: 1600, to: 2200 },
  tiles: { from: 2200, to: 3000 },
  button: { from: 3000, to: 3600 },
};

const isTall = CommonSize.srcHeight >= 812;
/** The distance between the share button and the bottom of the screen, in points. */
export const SHARE_BOTTOM = isTall ? ratioW(130) : ratioH(80);
export const SHARE_HEIGHT = ratioW(41);

interface Props {
  /** The view that is turned into a picture when the learner saves or shares it. */
  ref: Ref<View>;
  data: YearEndReview;
  time: SharedValue<number>;
}

/** The learner's year on one card. */
export function SummaryCard({ ref, data, time }: Props) {
  const { top_rank: rank, description, review_elements: elements = [] } = data;
  const paddingTop = useNavPadding();
  return (
    <View ref={ref} collapsable={false} style={[styles.card, clipped, { paddingTop }]}>
      <View style={StyleSheet.absoluteFill}>
        <Image source={Pictures.bg_summary} style={styles.ground} />
      </View>
      <Staged time={time} {...STAGES.dragon} y={-300}>
        <Image source={Pictures.dragon} resizeMode="contain" style={styles.dragon} />
      </Staged>
      <View style={styles.body}>
        <Staged time={time} {...STAGES.rank} style={styles.rank}>
          {rank !== undefined && (
            <>
              <Image source={Pictures.ornament} style={styles.ornament} />
              <View>
                <Text size={16} weight="semibold" style={styles.glowing}>
                  BẠN THUỘC
                </Text>
                <Text size={32} weight="bold" style={styles.glowing}>
                  {`TOP ${rank}%`}
                </Text>
              </View>
              <Image source={Pictures.ornament} style={[styles.ornament, styles.mirrored]} />
            </>
          )}
        </Staged>
        <Staged time={time} {...STAGES.title}>
          <Text accessibilityRole="header" size={20} weight="bold" style={styles.glowing}>
            {description}
          </Text>
        </Staged>
        <Staged time={time} {...STAGES.tiles} style={styles.tiles}>
          {elements.map((element, index) => (
            <View key={index} style={styles.tile}>
              <Text size={20} weight="semibold" style={styles.white}>
                {figureOf(element)}
              </Text>
              <Text size={14} numberOfLines={1} style={styles.white}>
                {element.unit}
              </Text>
            </View>
          ))}
        </Staged>
      </View>
    </View>
  );
}

const white = { color: CommonColors.white, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  // The background colour is visible until the pictures have loaded.
  card: { flex: 1, alignItems: 'center', backgroundColor: '#A0142A' },
  ground: { width: '100%', height: '100%' },
  dragon: { width: ratioW(320), height: ratioW(isTall ? 220 : 170) },
  body: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(16),
    // Leaves room for the share button, which isn't part of the card.
    paddingBottom: SHARE_BOTTOM + SHARE_HEIGHT,
  },
  rank: { flexDirection: 'row', alignItems: 'center', gap: ratioW(16) },
  ornament: { width: ratioW(32), height: ratioW(56) },
  mirrored: { transform: [{ scaleX: -1 }] },
  glowing: { ...white, ...glow('#FF4A1C') },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  tile: {
    width: ratioW(129),
    height: ratioW(50),
    margin: ratioW(4),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: '#7A1212',
  },
  white,
});
