import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { clockTime, diffTimeHome, localDay, readTime } from '#/utils/times';

/** The time that is left until the missions end. `end` is rounded down to the minute. */
function timeLeft(end = '') {
  const date = readTime(end);
  return diffTimeHome(`${localDay(date).replaceAll('-', '/')} ${clockTime(date)}`);
}

/** A countdown to the end of the missions. After that, it is invisible but keeps its place. */
export function MissionCountdown({ end }: { end?: string }) {
  const [left, setLeft] = useState(() => timeLeft(end));

  useEffect(() => {
    const timer = setInterval(() => setLeft(timeLeft(end)), 1000);
    return () => clearInterval(timer);
  }, [end]);

  if (typeof left === 'string') {
    return (
      <Text aria-hidden size={12} style={[styles.line, styles.over]}>
        Chương trình kết thúc
      </Text>
    );
  }
  return (
    <Text size={12} style={styles.line}>
      {`Chương trình kết thúc sau ${left.day}:${left.hour}:${left.minute}:${left.second}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: ratioW(12), fontVariant: ['tabular-nums'], color: CommonColors.white },
  over: { opacity: 0 },
});
