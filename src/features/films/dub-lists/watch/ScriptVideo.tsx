import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { DubScript } from '#/features/films/videos/records';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { formatSecondToMinute } from '#/utils/times';

interface Props {
  scripts: readonly DubScript[];
  /** The film's position, in milliseconds. */
  time: number;
}

/** If a line has no layout yet, the list tries again to scroll to it after this many milliseconds. */
const SECOND_LOOK = 500;

const whole = (time: number | string) => Math.trunc(Number(time));

/** The lines of a film. The list scrolls to the line that is being said. */
export function ScriptVideo({ scripts, time }: Props) {
  const list = useRef<ScrollView>(null);
  const tops = useRef<number[]>([]);

  // The index of the line that is being said. Between two lines, it is still the previous one.
  const [current, setCurrent] = useState(-1);
  const spoken = scripts.findIndex(
    ({ start_time, end_time }) => whole(start_time) <= time && time <= whole(end_time),
  );
  if (spoken >= 0 && spoken !== current) setCurrent(spoken);

  useEffect(() => {
    if (current < 0) return;
    function showLine() {
      const y = tops.current[current];
      if (y !== undefined) list.current?.scrollTo({ y });
      return y !== undefined;
    }
    if (showLine()) return;
    const timer = setTimeout(showLine, SECOND_LOOK);
    return () => clearTimeout(timer);
  }, [current]);

  if (!scripts.length) return null;
  return (
    <ScrollView
      ref={list}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      style={styles.box}
    >
      {scripts.map(({ id, script_en, start_time }, place) => {
        const color = place === current && styles.current;
        return (
          <View
            key={id}
            aria-current={place === current}
            style={styles.line}
            onLayout={({ nativeEvent }) => {
              tops.current[place] = nativeEvent.layout.y;
            }}
          >
            <Text size={14} weight="medium" style={[styles.text, color]}>
              {script_en}
            </Text>
            <Text size={12} style={[styles.time, color]}>
              {formatSecondToMinute(Number(start_time) / 1000)}
            </Text>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 0,
    maxHeight: ratioH(280),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.gray3,
  },
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: ratioW(8),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(12),
  },
  text: { maxWidth: '80%', lineHeight: ratioW(20), color: CommonColors.gray4 },
  time: { lineHeight: ratioW(20), color: CommonColors.gray4 },
  current: { color: CommonColors.text1 },
});
