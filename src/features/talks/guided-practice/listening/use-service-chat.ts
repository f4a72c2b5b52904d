import { useEffect, useEffectEvent, useReducer } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { useMachineVoice } from '#/features/talks/chunking-steps/logic/use-machine-voice';
import { noteUnanswered } from '#/media/microphone/unheard';
import { useUpload } from '#/media/record-buttons/use-upload';
import { packRecording } from '#/media/speech/recording-form';
import { getTextAnswer } from '#/media/speech/requests';
import { isSuccess } from '#/store/answer';
import { useStepRequest } from '#/store/use-request';

import type { PracticePageProps } from '../page';
import { saveLessonDetailHistory } from '../requests';
import { sayNothingHeard } from '../spoken-answer';
import { currentRow, newExercise, runExercise, type ExerciseEvent } from './logic/exercise';
import type { MixListenData } from './records';
import { checkAnswerPractice } from './requests';

export type ServiceChat = ReturnType<typeof useServiceChat>;

/** Runs the listening exercise. Plays its voices, and sends the answers to the server. */
export function useServiceChat({
  data,
  lesson_detail_id,
  turn_play,
  handleSaveResult,
}: PracticePageProps<MixListenData>) {
  const dispatch = useDispatch();
  const [exercise, send] = useReducer(runExercise, data, newExercise);
  const { questions, at, phase, kept } = exercise;
  const { audioRef, player } = useMachineVoice<ExerciseEvent>(exercise, 'next', send);
  const [check] = useStepRequest(checkAnswerPractice);

  const keep = useEffectEvent((answer: { text: string }) =>
    dispatch(
      saveLessonDetailHistory({
        data: { lesson_detail_id, turn_play, data: answer },
        // Two questions may get the same answer, and each is saved.
        thing: Math.random(),
      }),
    ),
  );
  useEffect(() => {
    if (kept) keep(kept);
  }, [kept]);

  const isOver = phase === 'over';
  const finish = useEffectEvent(handleSaveResult);
  useEffect(() => {
    if (isOver) finish();
  }, [isOver]);

  function judge(answer: string) {
    send({ type: 'said', text: answer });
    const { question } = questions[at]!.data;
    check({
      data: { lesson_detail_id, turn_play, question, answer },
      onSuccess: (reply) => send({ type: 'judged', isRight: !!reply?.is_correct_answer }),
      onFail(failure) {
        noteUnanswered();
        send('unjudged');
        showFailure(failure);
      },
    });
  }
  const [upload, isSending] = useUpload(getTextAnswer, {
    onSuccess(reply) {
      if (!isSuccess(reply)) showFailure(reply);
      else if (!reply.data?.trim()) sayNothingHeard();
      else judge(reply.data);
    },
    onFail: showFailure,
  });

  return {
    ...exercise,
    send,
    isOver,
    /** The current question. Undefined once all of them have been answered. */
    question: questions[at],
    asked: currentRow(exercise),
    isSending,
    answerAloud: (uri: string) =>
      void upload(() => packRecording(uri, 'audio_file', 'rerezoza.wav')),
    audioRef,
    player,
  };
}
