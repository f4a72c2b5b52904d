import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showSuccess } from '#/components/toasts/toast-facade';
import { updateLearnAction } from '#/features/lessons/lesson-base/requests';
import { useShallowEqualSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { hitSlop } from '#/theme/sizes';

import type { LearnExercise } from '../exercise';
import { useSavePractice } from '../steps/save-practice';
import { ModalSkip, type ModalSkipHandle } from './ModalSkip';
import type { ShownTurn } from './TurnPlayer';

/**
 * A button in the header of a review. It marks the current word as known, so that the word isn't practised
 * again. The button appears only after the learner has spoken.
 */
export function SkipWord({
  exercise,
  turnPlay,
  run,
  hasSpoken,
  forgetSpoken,
  onNext,
  onNextWord,
}: ShownTurn) {
  const { data, learn_type }: Partial<LearnExercise> = exercise ?? {};
  const isSignedIn = useShallowEqualSelector(({ user }) => !!user.access_token);
  const [mark, isMarking] = useRequest(updateLearnAction);
  const save = useSavePractice({ data, isPractice: true, turnPlay, type: learn_type });
  const question = useRef<ModalSkipHandle>(null);

  function ask() {
    run.hold();
    question.current?.onShow();
  }

  const handleSkip = () =>
    mark({
      data: {
        word_id: data?.word_id,
        practice_status: 'MEMORIZED',
        learn_type: learn_type ?? 'WORD',
      },
      thing: data?.word_id,
      onSuccess() {
        showSuccess({ title: 'Từ vựng đã được đánh dấu là Đã thuộc.' });
        forgetSpoken();
        // If the exercise ended while the request was pending, `onNext` returns false. The step has then
        // saved the result itself.
        if (onNext()) save(true);
      },
      onFail: onNextWord,
    });

  return (
    <>
      {isSignedIn && hasSpoken && data?.is_show_skip_button && (
        <Pressable hitSlop={hitSlop} disabled={isMarking} onPress={ask}>
          <Text size={14} weight="semibold" style={styles.label}>
            Bỏ qua từ
          </Text>
        </Pressable>
      )}
      <ModalSkip
        ref={question}
        word={data?.word}
        wordVi={data?.meaning_vi}
        handleSkip={handleSkip}
        onHidden={run.resume}
      />
    </>
  );
}

const styles = StyleSheet.create({ label: { color: CommonColors.orange4 } });
