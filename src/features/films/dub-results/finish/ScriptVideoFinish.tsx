import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Text } from '#/components/Text';
import { LookupText } from '#/features/films/videos/lookup/LookupText';
import type { DubFinishResult } from '#/features/films/videos/records';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { formatSecondToMinute } from '#/utils/times';

import type { ShownLine } from './shown-dub';

interface Props {
  scripts: readonly ShownLine[];
  /** The film's position, in milliseconds. */
  time: number;
  dataResult: DubFinishResult;
}

/**
 * The score of a dub, with its lines below. The time beside the line that is being played is highlighted.
 */
export function ScriptVideoFinish({ scripts, time, dataResult }: Props) {
  const [current, setCurrent] = useState<ShownLine>();
  const heard = scripts.find(({ start_time, end_time }) => start_time <= time && time <= end_time);
  if (heard && heard !== current) setCurrent(heard);

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <GlobalCircularProgress
          isClosed
          unit="%"
          fill={dataResult.score}
          size={ratioW(64)}
          strokeWidth={ratioW(5)}
          titleStyle={styles.score}
        />
        <View style={styles.verdict}>
          <Text numberOfLines={1} adjustsFontSizeToFit size={16} weight="bold" style={styles.title}>
            Điểm phát âm
          </Text>
          <Text numberOfLines={2} adjustsFontSizeToFit size={14} style={styles.praise}>
            {dataResult.encourage_main}
          </Text>
        </View>
      </View>
      <ScrollView nestedScrollEnabled style={styles.lines} contentContainerStyle={styles.rows}>
        {scripts.map((line) => (
          <View key={line.id} style={styles.row}>
            <LookupText
              containerStyle={styles.text}
              wordStress={line.word_stress}
              resultData={line.result}
            >
              {line.script_en}
            </LookupText>
            <Text size={12} style={line === current ? styles.heard : styles.time}>
              {formatSecondToMinute(line.start_time / 1000)}
            </Text>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    borderWidth: 1,
    borderColor: CommonColors.gray7,
    backgroundColor: CommonColors.white,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(12),
    borderBottomWidth: 1,
    borderColor: CommonColors.gray7,
  },
  score: { textShadowRadius: 0, fontSize: ratioW(16) },
  verdict: { flex: 1, gap: ratioW(4) },
  title: { color: CommonColors.text1 },
  praise: { color: CommonColors.text2 },
  lines: { maxHeight: ratioH(280) },
  rows: { padding: ratioW(16), gap: ratioW(12) },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: ratioW(12) },
  text: { flexShrink: 1, maxWidth: ratioW(250) },
  time: { marginTop: ratioW(4), color: CommonColors.text5 },
  heard: { marginTop: ratioW(4), color: CommonColors.text1 },
});
