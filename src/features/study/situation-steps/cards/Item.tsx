/*
 * Draws one row of the lesson's sentence list: a speaker, the English sentence with an optional
 * translation, and a mark if it is done. It plays nothing itself but passes the press to its
 * caller.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { DoneMark } from '#/features/study/study-outline/DoneMark';
import { MARGIN } from '#/features/study/study-outline/outline/look';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { IntroductionData } from '../content';

interface Props {
  /**
   * The list of sentences is optional in the lesson data, so `NonNullable` is needed before the
   * type of one element can be taken.
   */
  data: NonNullable<IntroductionData['sentences']>[number];
  onClick: () => void;
}

/** A sentence of the lesson. A press plays it. */
export function Item({ data, onClick }: Props) {
  // Without audio the row can't be pressed, and its speaker turns invisible but keeps its width.
  // The texts of all rows therefore still start at the same place.
  const { sentence_en, sentence_vi, audio, is_done } = data;
  return (
    <Pressable activeOpacity={0.6} disabled={!audio} style={styles.row} onPress={onClick}>
      <View style={[styles.speaker, !audio && styles.silent]}>
        <Icon name="volume" size={ratioW(18)} color={CommonColors.jade_green5} />
      </View>
      <View style={styles.texts}>
        <Text size={16} weight="medium" style={styles.english}>
          {sentence_en}
        </Text>
        {!!sentence_vi && (
          <Text size={14} style={styles.meaning}>
            {sentence_vi}
          </Text>
        )}
      </View>
      {is_done && <DoneMark size={ratioW(20)} />}
    </Pressable>
  );
}

/**
 * Width and height share this value, and half of it is the radius, which makes the speaker's
 * background a circle.
 */
const SPEAKER = ratioW(36);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(12),
    paddingHorizontal: MARGIN,
  },
  speaker: {
    width: SPEAKER,
    height: SPEAKER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SPEAKER / 2,
    backgroundColor: CommonColors.theme3,
  },
  silent: { opacity: 0 },
  texts: { flex: 1, gap: ratioW(2) },
  english: { lineHeight: ratioW(24) },
  meaning: { lineHeight: ratioW(20), color: CommonColors.text8 },
});
