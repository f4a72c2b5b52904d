import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { PracticeHeader } from '../frame/PracticeHeader';
import { Pictures } from '../pictures';
import type { StoryData } from './records';

const SCREEN = SCREEN_TRACKING.DELI_PRACTICE_FLUENCY_CONTEXT;

interface Props {
  data: StoryData;
  onNext: () => void;
  handleClose: () => void;
  handleReport: () => void;
}

/** The page before the first question. It says what the learner is going to talk about. */
export function PracticeTellingStories({ data, onNext, handleClose, handleReport }: Props) {
  const { sentence_en, sentence_vi, title, questions = [] } = data;
  const { paddingBottom } = useSafeAreaPadding();
  useEffect(() => trackingScreen(SCREEN), []);

  function close() {
    handleClose();
    trackPress(SCREEN, 'exit_practice_story_context');
  }

  function next() {
    onNext();
    trackPress(SCREEN, 'next_practice_story_context');
  }

  return (
    <>
      <PracticeHeader title="Tập kể chuyện" onClose={close} onReport={handleReport} />
      <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.body}>
        <Text size={20} weight="semibold" style={styles.sentence}>
          {sentence_en}
        </Text>
        <Text size={12} style={styles.meaning}>
          {sentence_vi}
        </Text>
        <Image source={title} style={styles.picture} />
        <View style={styles.label}>
          <Icon name="message" size={ratioW(20)} color={CommonColors.jade_green} />
          <GradientText colors={JADE} size={14} weight="bold">
            YOU CAN SAY
          </GradientText>
        </View>
        {questions.map(({ question }, index) => (
          <View key={index} style={styles.point}>
            <View style={styles.dot} />
            <GlobalLookupHighlightText size={14} style={styles.question}>
              {question}
            </GlobalLookupHighlightText>
          </View>
        ))}
      </ScrollView>
      <Pressable
        label="Tiếp tục"
        style={[styles.next, { marginBottom: paddingBottom + ratioW(24) }]}
        onPress={next}
      >
        <Image source={Pictures.img_next_practice} style={styles.arrow} />
      </Pressable>
    </>
  );
}

const JADE = [CommonColors.jade_green, CommonColors.jade_green1] as const;

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  body: { alignItems: 'center', paddingVertical: ratioW(24), paddingHorizontal: ratioW(8) },
  sentence: {
    paddingHorizontal: ratioW(16),
    lineHeight: ratioW(28),
    textAlign: 'center',
    color: CommonColors.text6,
  },
  meaning: {
    marginTop: ratioW(8),
    paddingHorizontal: ratioW(16),
    lineHeight: ratioW(18),
    textAlign: 'center',
    color: '#546E7A',
  },
  picture: {
    width: '100%',
    aspectRatio: 359 / 188,
    marginTop: ratioW(24),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.bg1,
  },
  label: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    marginTop: ratioW(24),
    paddingHorizontal: ratioW(8),
  },
  point: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: ratioW(10),
    marginTop: ratioW(12),
    paddingHorizontal: ratioW(16),
  },
  dot: {
    width: ratioW(5),
    height: ratioW(5),
    // Centres the dot on the first line of text.
    marginTop: ratioW(8),
    borderRadius: ratioW(3),
    backgroundColor: CommonColors.black,
  },
  question: { flexShrink: 1, lineHeight: ratioW(21), color: CommonColors.text6 },
  next: { alignSelf: 'center', marginTop: ratioW(8) },
  arrow: { width: ratioW(64), height: ratioW(64) },
});
