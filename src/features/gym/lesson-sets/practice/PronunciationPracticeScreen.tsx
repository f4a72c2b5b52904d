/*
 * Loads the phrases of a set once on opening and leads the learner through them by an index. Each
 * phrase gets its own tab, which calls back to move on, and the last one leaves the screen
 * instead. Loading, failure and an empty set are told apart by whether `phrases` is undefined or
 * empty.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { showFailure } from '#/components/toasts/show-failure';
import { LessonProgress } from '#/features/lessons/lesson-base/LessonProgress';
import { useLeaveOnce } from '#/hooks/leave-once';
import type { ParamsOf } from '#/services/navigation';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';

import { bucketPractice, type PracticePhrase } from '../requests';
import { PronunciationTab } from './PronunciationTab';

type Params = NonNullable<ParamsOf<'PRONUNCIATION_PRACTICE_SCREEN'>>;

/** The learner practises saying the phrases of a set, one after another. */
function PronunciationPracticeScreen({ bucket_id, sentence_id }: Params) {
  const [request, isLoading] = useRequest(bucketPractice);
  // Undefined until a request succeeds. An empty list is a valid answer and shows the empty text.
  const [phrases, setPhrases] = useState<PracticePhrase[]>();
  // Separates "not requested yet" from "failed". Without it, the first render, before the effect
  // has started the request, would count as a failure.
  const [hasFailed, setFailed] = useState(false);
  // Also the key of the tab, so a step forward mounts a new one without the takes or recording
  // state of the previous phrase.
  const [index, setIndex] = useState(0);
  const leave = useLeaveOnce(leaveScreen);

  function load() {
    request({
      data: { bucket_id, sentence_id },
      // A reply without sentences becomes an empty list, not a failure.
      onSuccess: (reply) => setPhrases(reply?.sentences ?? []),
      onFail(failure) {
        setFailed(true);
        showFailure({ ...failure, message: 'Đã có lỗi xảy ra, bạn thử lại nhé!' });
      },
    });
  }
  // Lets the effect run once on mount although `load` is a new function on each render.
  const open = useEffectEvent(load);
  useEffect(() => open(), []);

  const phrase = phrases?.[index];
  // With 3 phrases, index 2 is the last, as 2 + 1 is 3. While nothing is loaded, this is false.
  const isLast = index + 1 === phrases?.length;

  return (
    <View style={styles.screen}>
      <GlobalNewHeader iconLeft={<Icon name="x" />} labelLeft="Đóng" onPressLeft={leave} />
      <ScreenContent
        isLoading={isLoading || (!phrases && !hasFailed)}
        isFailed={!phrases}
        isEmpty={!phrase}
        hasWayOut={false}
        onReload={load}
        emptyText="Chưa có cụm từ nào để luyện tập."
      >
        <LessonProgress place={index + 1} length={phrases?.length ?? 0} />
        {phrase && (
          <PronunciationTab
            key={index}
            phrase={phrase}
            onNext={isLast ? leave : () => setIndex(index + 1)}
          />
        )}
      </ScreenContent>
    </View>
  );
}

export default screen('PRONUNCIATION_PRACTICE_SCREEN', PronunciationPracticeScreen, ['bucket_id']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
