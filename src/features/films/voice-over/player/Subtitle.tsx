import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { SUBS } from '#/constants/media';
import type { DubScript } from '#/features/films/videos/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

export type SpokenLine = Pick<DubScript, 'start_time' | 'end_time' | 'script_en' | 'script_vi'>;

interface Props {
  lines: readonly SpokenLine[];
  /** The film's position, in seconds. */
  time: number;
  /** The subtitle mode, one of `SUBS`. */
  mode?: string;
  /** Whether the film's controls are visible. The subtitle moves up to make room for them. */
  isRaised: boolean;
}

/** The line that is being said. It stays visible until the next one begins. */
export function Subtitle({ lines, time, mode, isRaised }: Props) {
  const [line, setLine] = useState<SpokenLine>();
  const position = time * 1000;
  const spoken = lines.find(
    ({ start_time, end_time }) => Number(start_time) <= position && position < Number(end_time),
  );
  if (spoken && spoken !== line) setLine(spoken);

  const english = (mode === SUBS.ALL || mode === SUBS.ENG) && line?.script_en;
  const vietnamese = (mode === SUBS.ALL || mode === SUBS.VIE) && line?.script_vi;
  if (!english && !vietnamese) return null;
  return (
    <View style={[styles.place, isRaised && styles.raised]}>
      <View style={styles.box}>
        {!!english && (
          <Text size={14} weight="bold" numberOfLines={2} style={styles.text}>
            {english}
          </Text>
        )}
        {!!vietnamese && (
          <Text size={14} numberOfLines={2} style={styles.text}>
            {vietnamese}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: ratioW(8),
    width: '100%',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  raised: { bottom: ratioW(38) },
  box: {
    maxWidth: CommonSize.srcWidth - ratioW(30),
    paddingVertical: ratioW(4),
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(6),
    backgroundColor: CommonColors.back2,
  },
  text: { textAlign: 'center', color: CommonColors.white },
});
