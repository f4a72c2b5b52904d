import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { ChatBubble } from '#/components/chat/ChatBubble';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { getColorPronunciation } from '#/utils/grades';

import type { SuggestedWord } from '../conversation';
import { TalkRow, TalkText } from './TalkRow';

/** A card with the word to practise. The colour of each letter shows how well it was pronounced. */
export const WordCard = ({ letters, practice_data, score }: SuggestedWord & { score: number }) => (
  <TalkRow side="tutor">
    <ChatBubble side="tutor" style={styles.card}>
      <View style={styles.texts}>
        <Text size={22} weight="bold">
          {letters?.map(({ letter, letter_score }, index) => (
            <Text key={index} style={{ color: getColorPronunciation(letter_score) }}>
              {letter}
            </Text>
          ))}
        </Text>
        <TalkText size={14} style={styles.ipa}>
          {practice_data?.ipa}
        </TalkText>
        <TalkText size={14}>{practice_data?.meaning_vi}</TalkText>
      </View>
      <ScoreRing score={score} />
    </ChatBubble>
  </TalkRow>
);

const SIZE = ratioW(36);
const STROKE = ratioW(3);
const MIDDLE = SIZE / 2;
const RING = { cx: MIDDLE, cy: MIDDLE, r: MIDDLE - STROKE / 2, strokeWidth: STROKE, fill: 'none' };
const LENGTH = 2 * Math.PI * RING.r;

function ScoreRing({ score }: { score: number }) {
  const color = getColorPronunciation(score);
  return (
    <View style={styles.ring}>
      <Svg width={SIZE} height={SIZE} style={styles.fromTop}>
        <Circle {...RING} stroke={CommonColors.gray18} />
        <Circle {...RING} stroke={color} strokeDasharray={[(LENGTH * score) / 100, LENGTH]} />
      </Svg>
      <Text size={12} weight="bold" style={{ color }}>
        {Math.round(score)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  texts: { flex: 1 },
  ipa: { color: CommonColors.gray12 },
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  fromTop: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
});
