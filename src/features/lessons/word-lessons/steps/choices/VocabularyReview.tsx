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
  /** The exercise, or any other object that has the content in `data`. */
  data?: { data?: LearnStepData };
  /** Shows a toast after wrong choices, too. */
  hasWrongToasts?: boolean;
  /** How long the result stays before the step fades out, in milliseconds. */
  resultStays?: number;
  /** The step's name in monitoring. */
  interactionReason?: string;
};

/** How long the learner can read the complete sentence before the step fades out, in milliseconds. */
const RESULT_STAYS = 2000;

const PICTURE_HEIGHT = ratioW(215);
/**
 * The smallest height of the picture, as a share of its full height. It is low because the picture is only a
 * hint, and the sentence and its translation matter more.
 */
const LEAST_SHARE = 0.2;

/** The learner fills the gap in a sentence, by choosing the word from four cards or by saying it. */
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

  // The number of wrong answers that haven't been cleared from the gap yet.
  const [wrongFills, setWrongFills] = useState(0);
  const [isRecording, setRecording] = useState(false);
  // When the learner switches to touch, the record button unmounts without reporting the end of its
  // recording.
  if (isRecording && isTyping) setRecording(false);

  const pauseVideo = () => video.current?.handleChangePause(true);

  /**
   * Takes an answer, and returns the state of the tries after it. Returns undefined if the exercise was
   * already over.
   */
  function answer(isRight: boolean, wrongText = '') {
    const standing = tries.count(isRight);
    if (!standing) return undefined;

    if (isRight) {
      // Fills in the word and not the card's text, which may differ in letter case and would then be judged
      // as wrong.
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

  /** Pauses the video, so that it isn't recorded by the microphone. */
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
