import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { useSingleAction } from '#/hooks/single-action';
import { useTimers } from '#/hooks/timers';
import { MicASRWithStatusToast } from '#/media/record-buttons/mic-set';
import { newEventLog } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { AnswerBox } from './AnswerBox';
import { Explanation } from './Explanation';
import { saveOnBoardAnswer } from './requests';
import { useSpokenAnswer } from './use-spoken-answer';

interface SpokenStep {
  description?: string;
  sentence_en?: string;
  intro_audio?: string;
  sentence_audio?: string;
  complete_response?: string;
  incomplete_response?: string;
}

type Props = Pick<
  StudyStepProps<SpokenStep>,
  'data' | 'lesson_id' | 'lesson_detail_id' | 'turnPlay' | 'onNext'
>;

/** Milliseconds after which the learner may also go on without an answer. */
const SKIP_AFTER = 5000;

const COMFORT =
  'Nhưng có cách khác để trả lời câu hỏi đó vừa nhanh vừa chuẩn không tốn thời gian suy nghĩ đấy, để Quibo dạy bạn nha!';

/** Asks a question that the learner answers aloud or skips, and then shows Quibo's comment. */
export function OnboardAnswerScreen({
  data: { data },
  lesson_id,
  lesson_detail_id,
  turnPlay,
  onNext,
}: Props) {
  const { description, sentence_en, intro_audio, sentence_audio } = data;
  useEndStudyView('onboard_answer');
  const dispatch = useDispatch();
  const insets = useSafeAreaPadding();
  const spoken = useSpokenAnswer({ intro: intro_audio, question: sentence_audio });
  const [canSkip, setCanSkip] = useState(false);
  const [end, setEnd] = useState<{ isAnswered: boolean; isRead: boolean }>();
  const { singleAction } = useSingleAction();

  const after = useTimers();
  const begin = useEffectEvent(() => {
    newEventLog('onboard_answer_1');
    after(SKIP_AFTER, () => setCanSkip(true));
  });
  useEffect(() => begin(), []);

  function finish(isAnswered: boolean) {
    spoken.leave();
    setEnd({ isAnswered, isRead: false });
    if (!isAnswered) return;
    const ids = { lesson_id, lesson_detail_id, lesson_turn_play: turnPlay };
    dispatch(saveOnBoardAnswer({ data: { ...ids, ...spoken.record } }));
  }

  const confirm = () => (
    <GlobalButton
      isLinear
      text="Xác nhận"
      disabled={spoken.isBusy}
      containerStyle={styles.confirm}
      wrapBtn={styles.confirmFill}
      textStyle={styles.confirmText}
      onPress={() => singleAction(finish, !!spoken.words)}
    />
  );

  return (
    <View style={[styles.step, insets]}>
      <View style={styles.question}>
        <Text size={14} style={styles.description}>
          {description}
        </Text>
        <Text accessibilityRole="header" size={24} weight="semibold" style={styles.sentence}>
          {sentence_en}
        </Text>
        <AnswerBox words={spoken.words} miss={spoken.miss}>
          {canSkip && (
            <Pressable style={styles.skip} onPress={() => singleAction(finish, false)}>
              <Text size={14} weight="semibold" style={styles.skipText}>
                Mình chưa nói được
              </Text>
              <Icon name="right" size={ratioW(16)} color={CommonColors.text7} />
            </Pressable>
          )}
        </AnswerBox>
      </View>
      <View style={styles.foot}>
        {/* Unmounted once the learner has answered or skipped the question, which releases the
            microphone. */}
        {!end && (
          <MicASRWithStatusToast
            isFullWidth
            isVi={false}
            wrapContainerStyle={styles.mic}
            onStatusRecordingChange={(isOn) => (isOn ? spoken.start() : spoken.stop())}
            onChangeLoadingSpeak={spoken.setRecognising}
            onUserMessage={spoken.hear}
            onRecordingComplete={spoken.keep}
            showRightComponent={spoken.canConfirm}
            renderRightComponent={confirm}
          />
        )}
      </View>
      {spoken.voices}
      <Explanation
        isVisible={!!end && !end.isRead}
        title={end?.isAnswered ? 'Được đấy bạn ơi' : 'Không sao cả'}
        text={
          (end?.isAnswered ? data.complete_response : data.incomplete_response || COMFORT) ?? ''
        }
        onPress={() => setEnd(end && { ...end, isRead: true })}
        onHidden={onNext}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, backgroundColor: CommonColors.white },
  question: { flex: 1, gap: ratioH(16), paddingTop: ratioH(40), paddingHorizontal: ratioW(24) },
  description: { textAlign: 'center', color: CommonColors.text7 },
  sentence: { lineHeight: ratioW(34), textAlign: 'center', color: CommonColors.text1 },
  skip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: ratioW(4),
    padding: ratioW(12),
  },
  skipText: { color: CommonColors.text7 },
  // As high as the record button, so that nothing moves when the button disappears. The button's toast
  // floats above it.
  foot: {
    height: ratioW(64),
    marginTop: ratioH(56),
    marginBottom: ratioBelow189 ? ratioH(16) : ratioH(50),
  },
  mic: { marginBottom: 0 },
  // Extends beyond the slot beside the microphone, which is only wide enough for a short "Next".
  confirm: { width: ratioW(88), height: ratioW(40), marginRight: -ratioW(17) },
  confirmFill: { paddingHorizontal: 0 },
  confirmText: { fontSize: ratioW(14) },
});
