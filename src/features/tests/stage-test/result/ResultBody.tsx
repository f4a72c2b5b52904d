import { ScrollView, StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { placeQuestions } from '../logic/sections';
import type { StageTestResult } from '../requests';
import { ItemPercent } from './ItemPercent';

const SKILLS = [
  ['Từ vựng', 'vocabulary_score'],
  ['Phát âm', 'speaking_score'],
  ['Tạo câu', 'make_sentence_score'],
  ['Nghe hiểu', 'listening_score'],
] as const;

interface Props {
  result: StageTestResult;
  time: SharedValue<number>;
  /** When the bars begin to fill, in milliseconds since the result's animation started. */
  start: number;
}

/** The learner's score in each skill, and which questions they got right. */
export function ResultBody({ result, time, start }: Props) {
  const skills = SKILLS.filter(([, field]) => (result[field] ?? undefined) !== undefined);
  const answers = placeQuestions(result.module, true).module;

  return (
    <ScrollView bounces={false} contentContainerStyle={styles.body}>
      {skills.length > 0 && <Heading text="Chi tiết kỹ năng của bạn" />}
      {skills.map(([title, field]) => (
        <ItemPercent
          key={field}
          title={title}
          percent={Number(result[field]) || 0}
          time={time}
          start={start}
        />
      ))}
      {answers.length > 0 && <Heading text="Mức độ chính xác" />}
      <View style={styles.map}>
        {answers.map(({ place, data: { content_status = '' } }) => (
          <View key={place} style={[styles.cell, place % 2 > 0 && styles.left]}>
            <Text size={16} weight="medium" style={isWrong(content_status) && styles.wrong}>
              {`${place}. ${content_status}`}
            </Text>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const isWrong = (mark: string) => mark.trim().toUpperCase() === 'SAI';

const Heading = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" size={18} weight="bold" style={styles.heading}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  body: { paddingHorizontal: ratioW(16), paddingBottom: ratioH(24), gap: ratioH(16) },
  heading: { marginTop: ratioH(8), color: CommonColors.gray1 },
  map: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '50%',
    height: ratioW(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: CommonColors.border,
  },
  left: { borderRightWidth: 1 },
  wrong: { color: CommonColors.red1 },
});
