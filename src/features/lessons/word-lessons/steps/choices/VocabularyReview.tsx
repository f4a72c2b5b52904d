import { useRef, useState } from 'react';
import { View } from 'react-native';

import { RETRY } from '#/components/chips/filling';
import type { JointTextHandle } from '#/components/chips/joint-text-handle';
import { reactionTo } from '#/components/steps/reactions';
import { useStepExit } from '#/components/steps/step-exit';
import { StepFrame } from '#/components/steps/StepFrame';
import type { GlobalSmallToastHandle } from '#/components/toasts/GlobalSmallToast';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { useTimers } from '#/hooks/timers';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';
import { ratioW } from '#/theme/scale';

import type { LearnStepData, StepProps } from '../../exercise';
import { useAnsweredForm } from '../answered-form';
import { useHeldVerdict } from '../held-verdict';
import { QuestionPlaceholder } from '../QuestionPlaceholder';
import { useSavePractice } from '../save-practice';
import { SpeakComponent } from '../speak/SpeakComponent';
import { StepMedia, VIDEO_HEIGHT } from '../StepMedia';
import { AnswerGrid } from './AnswerGrid';
import { wordCards, type Card } from './cards';
import { ReviewQuestion } from './ReviewQuestion';
import { TRIES, useTries } from './tries';

export type VocabularyReviewProps = Omit<
  StepProps<
    | 'isLoading'
    | 'turnPlay'
    | 'levelMissionId'
    | 'type'
    | 'isTyping'
    | 'isChooseFull'
    | 'isSubmit'
    | 'isPractice'
    | 'isShowIconPractice'
    | 'totalCorrect'
  >,
  'data'
> & {
  /** The whole exercise, or any record that holds its content. */
  data?: { data?: LearnStepData };
  /** A wrong choice gets a toast too. */
  hasWrongToasts?: boolean;
  /** Milliseconds from the last answer to the fade. */
  resultStays?: number;
  /** What monitoring knows the step by. */
  interactionReason?: string;
};

/** The filled sentence is read and heard for so long (ms) before the step fades. */
const RESULT_STAYS = 2000;

const PICTURE_HEIGHT = ratioW(215);
/** The sentence and its translation matter more: the picture is no more than a hint. */
const LEAST_SHARE = 0.2;

/** A known word goes back into its sentence: chosen among four, or said. */
export function VocabularyReview({
  data: exercise,
  isTyping: wantsTyping = true,
  onNext,
  isLoading,
  isChooseFull = false,
  isSubmit = true,
  isPractice = false,
  isShowIconPractice = false,
  totalCorrect,
  hasWrongToasts = false,
  resultStays = RESULT_STAYS,
  interactionReason = 'vocabulary_review',
  ...run
}: VocabularyReviewProps) {
  useEndStudyView(interactionReason);

  const [{ data, isTyping }, keepForm] = useAnsweredForm({
    data: exercise?.data,
    isTyping: wantsTyping,
  });
  const word = data?.word ?? '';

  const toast = useRef<GlobalSmallToastHandle>(null);
  const sentence = useRef<JointTextHandle>(null);
  const video = useRef<VideoViewHandle>(null);
  const after = useTimers();
  const { leave, fading } = useStepExit(onNext);
  const save = useSavePractice({ ...run, data, isPractice: isPractice && isSubmit });
  const tries = useTries({ limit: isChooseFull ? TRIES : isTyping ? 1 : Infinity, totalCorrect });

  // The wrong answers whose time in the gap isn't up yet.
  const [wrongFills, setWrongFills] = useState(0);
  const [isRecording, setRecording] = useState(false);
  // Nobody tells of a recording's end when its button goes.
  if (isRecording && isTyping) setRecording(false);

  const pauseVideo = () => video.current?.handleChangePause(true);

  /** How things stand then; nothing for an answer that came after the end. */
  function answer(isRight: boolean, wrongText = '') {
    const standing = tries.count(isRight);
    if (!standing) return undefined;

    if (isRight) {
      // Not the card's own text: the gap minds letter case.
      sentence.current?.handleFillPracticeWords(word);
    } else {
      if (wrongText) sentence.current?.handleFillPracticeWords(wrongText);
      else sentence.current?.handleFillWrong('');
      setWrongFills((count) => count + 1);
      after(RETRY.after, () => setWrongFills((count) => count - 1));
    }

    if (standing.isDecided) {
      pauseVideo();
      keepForm();
      save(isRight);
      leave({ wait: resultStays });
    }
    return standing;
  }

  function handlePressAnswer({ isCorrect, title }: Card) {
    const standing = answer(isCorrect, title);
    if (!standing || !(isCorrect || hasWrongToasts)) return;
    const { text, icon } = reactionTo(isCorrect, standing.isDecided);
    toast.current?.handleShow(text, icon);
  }

  const handleSpeakFinish = useHeldVerdict(wrongFills > 0, answer);

  /** The clip must not speak into the microphone. */
  function handleRecordingChange(isOn: boolean) {
    pauseVideo();
    setRecording(isOn);
  }

  return (
    <StepFrame
      showsEnd
      fading={fading}
      footer={
        isTyping ? (
          <AnswerGrid
            toast={toast}
            cards={wordCards(data)}
            tries={tries}
            onChoose={handlePressAnswer}
          />
        ) : (
          // Left to itself it would share the question's room.
          <View>
            <SpeakComponent
              word={word}
              onSpeakFinish={handleSpeakFinish}
              onStartRecord={handleRecordingChange}
            />
          </View>
        )
      }
    >
      {isPractice && !isLoading ? (
        <StepMedia height={PICTURE_HEIGHT / 2} leastShare={LEAST_SHARE} />
      ) : (
        <StepMedia
          uri={data?.video || data?.thumbnail}
          isVideo={!!data?.video}
          height={data?.video && !isLoading ? VIDEO_HEIGHT : PICTURE_HEIGHT}
          leastShare={LEAST_SHARE}
          isLoading={isLoading}
          video={video}
          isDisablePlay={isRecording}
        />
      )}
      {isLoading ? (
        <QuestionPlaceholder />
      ) : (
        <ReviewQuestion ref={sentence} data={data} hasBadge={isShowIconPractice} />
      )}
    </StepFrame>
  );
}
