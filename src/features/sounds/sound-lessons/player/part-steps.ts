import { IPA_TYPE, type IpaType } from '#/constants/pronunciation-codes';
import {
  soundOf,
  type IpaQuestion,
  type IpaQuestionSet,
} from '#/features/sounds/pronunciation/course';
import { getQuestionsIPAFromLearnFeed } from '#/features/sounds/pronunciation/requests';
import type { SelectedIpa } from '#/features/sounds/pronunciation/selected-lesson';
import type { RequestPayload } from '#/store/answer';

import type { IpaTutorialStep, SoundStep, SoundStepPlayers } from '../classic/step';
import { getQuestionsIPA } from '../requests';

export interface PartStep {
  player: keyof SoundStepPlayers;
  data: readonly SoundStep[];
}

const ask = (player: PartStep['player'], ...data: SoundStep[]): PartStep => ({ player, data });

const isHeard = (text: string | undefined, { data }: IpaQuestion) =>
  !!text && !!soundOf(data?.check_ipa);
const hasWord = (question: IpaQuestion) => isHeard(question.data?.word, question);

function guideSteps(question: IpaQuestion): PartStep[] {
  const { course_ipa_detail_id, has_seen_video_instruction, video_instruction_path } = question;
  if (!hasWord(question)) return [];
  if (!video_instruction_path) return [ask('Speak', question)];
  const video: IpaTutorialStep = {
    is_tutorial: true,
    course_ipa_detail_id,
    has_seen_video_instruction,
    type_learn: IPA_TYPE.HOC_PHAT_AM,
    video_path: video_instruction_path,
  };
  return [ask('Speak', video), ask('Speak', question)];
}

function practiceSteps(question: IpaQuestion): PartStep[] {
  const { type_learn, data } = question;
  if (type_learn === IPA_TYPE.KIEM_TRA && data?.answer_list?.length) {
    return [ask('Pratice', question)];
  }
  if (type_learn === IPA_TYPE.LUYEN_TAP && isHeard(data?.content, question)) {
    return [ask('Pratice_pronunciation', question)];
  }
  if (type_learn === IPA_TYPE.HOC_PHAT_AM && hasWord(question)) return [ask('Speak', question)];
  return [];
}

function pairSteps(questions: readonly IpaQuestion[]): PartStep[] {
  return questions.flatMap((question, index) => {
    const pair = questions.slice(index, index + 2);
    const isPair = index % 2 === 0 && pair.length === 2 && pair.every(hasWord);
    return isPair ? [ask('Pair', ...pair)] : [];
  });
}

/**
 * Returns the steps of one part of a sound's lesson. A question that nobody could finish is skipped together
 * with its guide video. Otherwise the video could be the last step, which has to save a result.
 */
export function partSteps(part: IpaType, questions: readonly IpaQuestion[] = []): PartStep[] {
  if (part === IPA_TYPE.HOC_PHAT_AM) return questions.flatMap(guideSteps);
  if (part === IPA_TYPE.CAP_TU) return pairSteps(questions);
  return questions.flatMap(practiceSteps);
}

interface PartRequest {
  part: IpaType;
  lesson?: SelectedIpa;
}

/**
 * Requests the questions of a part. A mission has a request of its own, because only results for the
 * mission's own questions count for it.
 */
export function requestPart({ data, ...payload }: RequestPayload<PartRequest, IpaQuestionSet>) {
  const { id, level_mission_user_id } = data?.lesson ?? {};
  return level_mission_user_id
    ? getQuestionsIPAFromLearnFeed({
        ...payload,
        data: { level_mission_user_id },
        onSuccess: (reply) => payload.onSuccess?.(reply.data ?? {}),
      })
    : getQuestionsIPA({ ...payload, data: { lesson_id: id, type_learn: data?.part } });
}

/** Returns the part's steps, or undefined if there is nothing to play. */
export function shapePart(part: IpaType, { questions, turn_play }: IpaQuestionSet) {
  const steps = partSteps(part, questions);
  return steps.length ? { steps, turnPlay: turn_play } : undefined;
}
