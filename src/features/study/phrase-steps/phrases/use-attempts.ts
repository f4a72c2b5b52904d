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
  /** Marks the sentence's words that occur in what was heard. */
  mark: (message?: string) => Mark[];
  toasts: FaceToasts;
  /** Called when a recording begins or ends. */
  onStatusRecordingChange: (isRecording: boolean) => void;
  /** Stops the step's own voices. Called when an attempt gets its verdict, and when the step ends. */
  hush: () => void;
}

const SAVE = studyName('_call_api_request_save_pronoun_qa_result');

/** The address that the record button reports if the upload of a recording has failed. */
const NOT_UPLOADED = 'unknown';

/**
 * Puts the face that comments on an attempt into one column with the words that were heard, so that neither
 * covers the other.
 */
const aboveCaption: ViewStyle = { position: 'relative', bottom: 0, marginBottom: ratioW(8) };

/**
 * Judges and saves each attempt at a sentence, shows a verdict, and decides when the learner may continue.
 */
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
    /** The words that were heard. Absent unless the server wants them shown (`asrOffline`). */
    shownAnswer: isAnswerShown ? state.judgement?.message : undefined,
    feedbackView: feedback.view,
    isFaceApart: facePlace !== undefined,
    mayGoOn: mayGoOn(state),
    /** Stops the sounds of the verdict, so that the learner can hear something else. */
    silence: feedback.silence,
    handleChangeStatusRecord,
    afterUserResponse,
    nextPress,
  };
}
