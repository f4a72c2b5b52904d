import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useVoices } from '#/media/use-voices';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { LevelSummaryWord } from '../logic/summary';

/** A word's next review is only shown if it is at most this many days away. */
const NEAR_DAYS = 14;

interface Props {
  data: LevelSummaryWord;
  /** Shown at the right of the row instead of the word's next review. */
  right?: ReactNode;
}

/** A learned word and its next review. A tap plays the word. */
export function WordFinishItem({ data, right }: Props) {
  const { word, meaning_vi, audio } = data.word_data ?? {};
  const { play } = useVoices();

  return (
    <Pressable
      label={word || meaning_vi ? undefined : 'Từ đã học'}
      hint="Nghe phát âm"
      activeOpacity={0.5}
      style={styles.row}
      onPress={() => play(audio)}
    >
      <View style={styles.speaker}>
        <Icon name="volume" size={ratioW(20)} color={CommonColors.jade_green} />
      </View>
      <View style={styles.texts}>
        <Text size={17} weight="bold" style={styles.word}>
          {word}
        </Text>
        <Text size={14} style={styles.meaning}>
          {meaning_vi}
        </Text>
      </View>
      {right === undefined ? <NextReview days={data.interval ?? 0} /> : right}
    </Pressable>
  );
}

export const KnownMark = () => (
  <View role="img" aria-label="Đã thuộc">
    <Icon name="check-circle" size={ratioW(22)} color={CommonColors.jade_green} />
  </View>
);

function NextReview({ days }: { days: number }) {
  // A negative number marks a known word, which is never reviewed again. It can't mean an overdue review,
  // because the word has just been practised.
  if (days < 0) return <KnownMark />;
  if (days === 0 || days > NEAR_DAYS) return null;
  return (
    <View style={styles.review}>
      <Text size={12} style={styles.after}>
        Ôn lại sau
      </Text>
      <Text size={14} weight="bold" style={styles.days}>
        {days} NGÀY
      </Text>
    </View>
  );
}

const SPEAKER = ratioW(40);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), paddingVertical: ratioW(12) },
  speaker: {
    width: SPEAKER,
    height: SPEAKER,
    borderRadius: SPEAKER / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.jade_green3,
  },
  texts: { flex: 1 },
  word: { lineHeight: ratioW(24) },
  meaning: { lineHeight: ratioW(20), color: CommonColors.text8 },
  review: { alignItems: 'flex-end' },
  after: { lineHeight: ratioW(18), color: CommonColors.text8 },
  days: { lineHeight: ratioW(20), color: CommonColors.jade_green2 },
});
