import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Spinner } from '#/components/loaders/Spinner';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { saveSentence } from '#/features/study/study-lessons/save-sentence';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import type { LongSentenceResult } from './records';
import { getLongSentence } from './requests';

const SCREEN = SCREEN_TRACKING.DELI_PRACTICE_STORY_COMPLETE;

interface Props {
  lesson_detail_id?: Id;
  /** Waits for the answers that are still being saved, because the server makes the story from them. */
  finishSaves: (onLate: () => void) => Promise<unknown>;
  onNext: () => void;
}

/** The story that the server has made from the learner's answers. */
export function SummaryComponent({ lesson_detail_id, finishSaves, onNext }: Props) {
  const [isSaved, setSaved] = useState(false);
  const { reply, frame } = useReply(getLongSentence, { lesson_detail_id }, isSaved);
  const { paddingBottom } = useSafeAreaPadding();

  useEffect(() => trackingScreen(SCREEN), []);
  const loadAgain = useEffectEvent(frame.onReload);
  useEffect(() => {
    if (!isSaved) void finishSaves(() => loadAgain()).then(() => setSaved(true));
  }, [isSaved, finishSaves]);

  return (
    <View style={[styles.page, { paddingBottom: paddingBottom + ratioW(24) }]}>
      <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
        {reply?.title}
      </Text>
      <Text size={12} style={styles.subtitle}>
        {reply?.sub_title}
      </Text>
      <ScrollView style={styles.box} contentContainerStyle={styles.text}>
        <ScreenContent
          {...frame}
          isLoading={!isSaved || frame.isLoading}
          waiting={WAITING}
          // Any answers that couldn't be saved are sent again first.
          onReload={() => setSaved(false)}
          hasWayOut={false}
        >
          <Text size={16} weight="semibold" style={styles.story}>
            {reply?.text_answer}
          </Text>
        </ScreenContent>
      </ScrollView>
      <View style={styles.buttons}>
        <GlobalButton
          isLinear
          text="Lưu lại"
          disabled={!reply}
          onPress={() => {
            trackPress(SCREEN, 'save_practice_story_complete');
            if (reply) saveStory(reply, onNext);
          }}
        />
        <PaleButton
          isGrey
          text="Về màn learn"
          onPress={() => {
            onNext();
            trackPress(SCREEN, 'back_practice_story_context');
          }}
        />
      </View>
    </View>
  );
}

/**
 * Lets the learner choose sentences of the story, and adds them to their lesson sets. If the story isn't
 * divided into sentences, its title is added instead.
 */
function saveStory(story: LongSentenceResult, onSaved: () => void) {
  const { separated_sentences: parts = [], title, text_answer, audio } = story;
  saveSentence({
    ...(parts.length ? { sentence: text_answer, parts } : { sentence: title, audio }),
    source: 'QUIBO_SUMMARY',
    onChange: () => onSaved(),
  });
}

const WAITING = (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    <Spinner size={24} color={CommonColors.jade_green} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: ratioW(24) },
  title: { paddingHorizontal: ratioW(16), textAlign: 'center', color: CommonColors.text6 },
  subtitle: {
    marginTop: ratioW(8),
    paddingHorizontal: ratioW(16),
    textAlign: 'center',
    color: '#546E7A',
  },
  box: {
    flexGrow: 0,
    width: '90%',
    minHeight: ratioW(257),
    maxHeight: '55%',
    marginTop: ratioW(24),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.bg1,
  },
  text: { flexGrow: 1, padding: ratioW(16) },
  story: { lineHeight: ratioW(24), color: CommonColors.text6 },
  buttons: { gap: ratioW(12), marginTop: 'auto', paddingTop: ratioW(12) },
});
