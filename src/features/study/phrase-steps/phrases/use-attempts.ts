import { useReducer, useState } from 'react';
import type { ImageSourcePropType, ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';

import {
  useTakeFeedback,
  type FeedbackOptions,
} from '#/features/study/scored-steps/take/use-take-feedback';
import type { StepRecord } from '#/features/study/study-lessons/records';
import type { StudyStepProps } from '#/features/study/study-lessons/step';
import { studyName, watched } from '#/features/study/study-lessons/watching';
import { GlobalVariable } from '#/services/global-variable';
import { ratioW } from '#/theme/scale';

import type { Take } from '../components/AnswerBar';
import type { Mark } from '../hidden-words/sentence';
import { requestSavePronounQAResult } from '../requests';
import { attempts, bandOf, isPass, mayGoOn, NO_ATTEMPTS, type Band } from './attempts';

export interface PhraseStepProps<Data> extends Pick<
  StudyStepProps,
  'lesson_id' | 'turnPlay' | 'reportRef'
> {
  dataProp: StepRecord<Data>;
  toNextModule: StudyStepProps['onNext'];
}

export type FaceToasts = Record<Band, [text: string, face: ImageSourcePropType]>;

interface Rules extends FeedbackOptions {
  /** Which words of the sentence are in what was heard. */
  mark: (message?: string) => Mark[];
  toasts: FaceToasts;
  /** A recording begins or ends. */
  onStatusRecordingChange: (isRecording: boolean) => void;
  /** Silences the step's own voices: an attempt is answered, or the step ends. */
  hush: () => void;
}

const SAVE = studyName('_call_api_request_save_pronoun_qa_result');

/** The record button's address for a recording whose upload has failed. */
const NOT_UPLOADED = 'unknown';

/** In a column with what was heard, so that neither covers the other. */
const aboveCaption: ViewStyle = { position: 'relative', bottom: 0, marginBottom: ratioW(8) };

/** Judges, answers and saves each attempt at a sentence, and tells when the learner may go on. */
export function useAttempts(
  { dataProp, lesson_id, turnPlay, reportRef, toNextModule }: PhraseStepProps<unknown>,
  { mark, toasts, onStatusRecordingChange, hush, facePlace, ...options }: Rules,
) {
  const dispatch = useDispatch();
  const [state, send] = useReducer(attempts, NO_ATTEMPTS);
  const [isAnswerShown, setAnswerShown] = useState(false);
  const feedback = useTakeFeedback({ ...options, facePlace: facePlace ?? aboveCaption });

  function handleChangeStatusRecord(isRecording: boolean) {
    feedback.clear();
    onStatusRecordingChange(isRecording);
    send({ type: 'recording', isRecording });
  }

  function afterUserResponse({ message, audio_url }: Take) {
    const marks = mark(message);
    const band = bandOf(marks);
    send({ type: 'judged', judgement: { message, audio_url, marks } });
    setAnswerShown(Boolean(GlobalVariable.asrOffline));
    reportRef.current?.handleSetDataFromOutside({ user_audio: audio_url });

    hush();
    feedback.comment(...toasts[band], isPass(band));
    if (audio_url !== NOT_UPLOADED) feedback.playBack(audio_url);

    const data = {
      lesson_id,
      lesson_detail_id: dataProp.lesson_detail_id,
      lesson_turn_play: turnPlay,
      message,
      message_url: audio_url,
      is_right_answer: band === 'perfect',
    };
    dispatch(requestSavePronounQAResult(watched(SAVE, { data })));
  }

  function nextPress() {
    feedback.silence();
    hush();
    toNextModule(undefined, undefined, state.hasPassed);
  }

  return {
    isRecording: state.isRecording,
    marks: state.judgement?.marks,
    /** What was heard, where the learner is to read it. */
    shownAnswer: isAnswerShown ? state.judgement?.message : undefined,
    feedbackView: feedback.view,
    isFaceApart: facePlace !== undefined,
    mayGoOn: mayGoOn(state),
    /** The learner wants to hear something else than their last attempt. */
    silence: feedback.silence,
    handleChangeStatusRecord,
    afterUserResponse,
    nextPress,
  };
}
