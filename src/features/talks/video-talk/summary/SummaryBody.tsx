import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { SCREEN_NAME } from '#/constants/route-names';
import { planOf } from '#/features/course/learning-plans/of-plan';
import { useLeaveOnce } from '#/hooks/leave-once';
import { textToSpeech, useSpokenText } from '#/media/use-spoken-text';
import { replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

import type { VideoSummaryParams } from '../route-params';
import { percentOf, secondsOf } from './bands';
import { FailedAnswers } from './FailedAnswers';
import { OwnAnswers } from './OwnAnswers';
import type { ProduceVideoSummary } from './requests';
import { SummaryFooter } from './SummaryFooter';
import { SummaryHeader } from './SummaryHeader';
import { SummaryResult } from './SummaryResult';
import { useClose } from './use-close';
import { WordsToImprove } from './WordsToImprove';

/** The assumed number of questions if the server doesn't send it. */
const USUAL_TOTAL = 6;

/** The result of a talk, with buttons to try again and to continue. */
export function SummaryBody({
  talk,
  summary,
}: {
  talk: VideoSummaryParams;
  summary: ProduceVideoSummary;
}) {
  const { summary_data = {}, true_sentence, bad_pronounce_words: words = [] } = summary;
  const { pronounce_score = 0, response_time = 0, total_sentence = USUAL_TOTAL } = summary_data;
  const isEmpty = true_sentence?.length === 0;

  // When a new summary has loaded, the list of failed answers returns to its default: open if no answer was
  // right.
  const [failed, setFailed] = useState({ summary, isOpen: !true_sentence?.length });
  if (failed.summary !== summary) setFailed({ summary, isOpen: !true_sentence?.length });

  // The learner's answers and the words to improve share this player, so that only one text plays at a time.
  const { say, spoken, player } = useSpokenText(textToSpeech());
  const close = useClose(talk);
  const openLesson = useLeaveOnce((lesson_id?: Id) =>
    replace(SCREEN_NAME.STUDY_SCREEN, { lesson_id, isFromLearnFeed: false, ...planOf(talk) }),
  );

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <SummaryHeader
          correctAnswerNumber={summary_data.true_sentence?.length ?? 0}
          totalAnswer={total_sentence}
          onClose={close}
        />
        <View style={styles.cards}>
          {pronounce_score > 0 && summary_data.true_sentence && (
            <SummaryResult
              pronouncePercent={percentOf(pronounce_score)}
              reflexTime={secondsOf(response_time)}
              empty={isEmpty}
            />
          )}
          {!!summary_data.true_sentence?.length && (
            <OwnAnswers summary={summary} spoken={spoken} say={say} />
          )}
          {!!summary_data.wrong_sentence?.length && (
            <FailedAnswers
              summary={summary}
              isOpen={failed.isOpen}
              onToggle={isEmpty ? undefined : () => setFailed({ summary, isOpen: !failed.isOpen })}
              onRelearn={openLesson}
            />
          )}
          {words.length > 0 && <WordsToImprove words={words} spoken={spoken} say={say} />}
        </View>
      </ScrollView>
      {player}
      <SummaryFooter talk={talk} next_lesson={summary.next_lesson} openLesson={openLesson} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.gray3 },
  content: { paddingBottom: ratioW(24) },
  // The first card overlaps the bottom of the header.
  cards: { gap: ratioW(16), marginTop: -ratioW(24), paddingHorizontal: ratioW(16) },
});
