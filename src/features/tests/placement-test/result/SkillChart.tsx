import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { LevelTestSummary } from '../requests';
import { areaPath, pointOn } from './polar';

/** The axes of the chart, clockwise from the top. */
const SKILLS = [
  ['listening_score', 'NGHE HIỂU'],
  ['grammar_score', 'NGỮ PHÁP'],
  ['vocabulary_score', 'TỪ VỰNG'],
  ['pronunciation_score', 'PHÁT ÂM'],
] as const;

const RADIUS = ratioW(74);
const RINGS = [0.3, 0.55, 0.8, 1];

/** A chart of the learner's scores in the four skills. */
export function SkillChart({ summary }: { summary: LevelTestSummary }) {
  const scores = SKILLS.map(([key]) => summary[key] ?? 0);
  const [top, right, bottom, left] = SKILLS.map(([key, title], axis) => (
    <View key={key} accessible style={styles.label}>
      <Text size={12} weight="semibold" style={styles.title}>
        {title}
      </Text>
      <Text size={12} weight="bold" style={styles.score}>{`${scores[axis]}/100`}</Text>
    </View>
  ));

  return (
    <View style={styles.chart}>
      {top}
      <View style={styles.middle}>
        {left}
        <Svg
          aria-hidden
          width={2 * RADIUS}
          height={2 * RADIUS}
          viewBox={`${-RADIUS} ${-RADIUS} ${2 * RADIUS} ${2 * RADIUS}`}
        >
          <Circle r={RADIUS} fill={CommonColors.white} />
          {/* The stroke keeps the area visible when zero scores shrink it to a line. */}
          <Path
            d={areaPath(scores, RADIUS)}
            fill={CommonColors.orange4}
            stroke={CommonColors.orange4}
            strokeWidth={2}
            strokeLinejoin="round"
            opacity={0.8}
          />
          {RINGS.map((ring) => (
            <Circle
              key={ring}
              r={ring * RADIUS - 0.5}
              fill="none"
              stroke={CommonColors.orange4}
              strokeOpacity={0.25}
            />
          ))}
          {SKILLS.map(([key], axis) => {
            const { x, y } = pointOn(axis, SKILLS.length, RADIUS);
            return (
              <Line key={key} x2={x} y2={y} stroke={CommonColors.orange4} strokeOpacity={0.25} />
            );
          })}
        </Svg>
        {right}
      </View>
      {bottom}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: {
    alignItems: 'center',
    gap: ratioW(8),
    paddingVertical: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.orange5,
  },
  middle: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  label: { width: ratioW(66), alignItems: 'center' },
  title: { lineHeight: ratioW(18) },
  score: { lineHeight: ratioW(18), color: CommonColors.orange4 },
});
