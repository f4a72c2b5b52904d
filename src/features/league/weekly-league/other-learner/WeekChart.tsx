import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { curveThrough } from './week';

/** The colours of the learner whose profile this is, and of the learner who has opened it. */
export const PARTNER = { line: CommonColors.jade_green2, dot: CommonColors.jade_green1 };
export const OWN = { line: CommonColors.text8, dot: CommonColors.white };

interface Props {
  partner?: number[];
  own?: number[];
  /** The numbers beside the lines of the grid, from 0 to the top. */
  axis: number[];
  /** The names of all days of the week, including those that are still to come. */
  days?: string[];
}

/** A chart of two learners' points, day by day. */
export function WeekChart({ partner = [], own = [], axis, days = [] }: Props) {
  const top = axis.at(-1)!;
  const xOf = (day: number) => INSET + (day * (WIDTH - 2 * INSET)) / 6;
  const yOf = (score: number) => HEIGHT - INSET - (score / top) * (HEIGHT - 2 * INSET);

  return (
    <View style={styles.chart}>
      <View aria-hidden style={styles.axis}>
        {axis.map((value) => (
          <Text
            key={value}
            size={11}
            numberOfLines={1}
            style={[styles.value, { top: yOf(value) - VALUE_HEIGHT / 2 }]}
          >
            {value}
          </Text>
        ))}
      </View>
      <View>
        <Svg aria-hidden width={WIDTH} height={HEIGHT}>
          {axis.map((value) => (
            <Line
              key={value}
              x2={WIDTH}
              y1={yOf(value)}
              y2={yOf(value)}
              stroke={CommonColors.white01}
            />
          ))}
          {[
            { scores: partner, color: PARTNER },
            { scores: own, color: OWN },
          ].map(({ scores, color }, learner) => {
            const points = scores.map((score, day) => ({ x: xOf(day), y: yOf(score) }));
            return [
              <Path
                key={learner}
                d={curveThrough(points)}
                fill="none"
                stroke={color.line}
                strokeWidth={2}
              />,
              ...points.map(({ x, y }, day) => (
                <Circle
                  key={`${learner}/${day}`}
                  cx={x}
                  cy={y}
                  r={4}
                  fill={color.dot}
                  stroke={color.line}
                  strokeWidth={2}
                />
              )),
            ];
          })}
        </Svg>
        <View style={styles.days}>
          {days.map((day, index) => (
            <Text
              key={index}
              size={12}
              aria-label={`${day}: ${partner[index] ?? 0} KN, bạn ${own[index] ?? 0} KN`}
              style={[styles.day, { left: xOf(index) - DAY_WIDTH / 2 }]}
            >
              {day}
            </Text>
          ))}
        </View>
      </View>
    </View>
  );
}

const HEIGHT = 200;
const WIDTH = ratioW(272);
const INSET = 10;
const VALUE_HEIGHT = ratioW(16);
const DAY_WIDTH = ratioW(36);

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', justifyContent: 'space-between' },
  axis: { flex: 1, height: HEIGHT },
  value: {
    position: 'absolute',
    right: ratioW(6),
    lineHeight: VALUE_HEIGHT,
    color: CommonColors.text8,
  },
  days: { height: ratioW(24) },
  day: {
    position: 'absolute',
    top: ratioW(4),
    width: DAY_WIDTH,
    textAlign: 'center',
    color: CommonColors.text8,
  },
});
