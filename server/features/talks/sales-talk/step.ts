import type { SaleConversationData } from '../../../../src/features/talks/sales-talk/content';
import type { SaleOpening } from '../../../../src/features/talks/sales-talk/requests';
import type { Learner } from '../../../core/learner';
import type { CourseMedia } from '../../../course/media-for';
import type { Lesson } from '../../../course/topics';
import type { Draft, StudyStep } from '../../study/study-lessons/course/types';
import type { TutorLine } from '../ai-tutor/content/types';
import { salesTalks, type SaleQuestion } from './content';

declare module '../../study/study-lessons/course/types' {
  interface StudyStep {
    /** For the server only: the talk of a SALE_CONVERSATION step. */
    saleTalk?: SaleTalk;
  }
}

interface SaleMessage {
  content: string;
  audio: string;
  /** Whether the voice is ready only a moment after the message. */
  isLate: boolean;
}

/** A talk with a seller: the scenery that the app shows, and what the seller says. */
interface SaleTalk {
  place: Pick<SaleOpening, 'avatar' | 'background_image' | 'background_audio'>;
  /** The seller's messages, each with the likely answers to it. The last one says goodbye. */
  messages: (SaleMessage & Partial<SaleQuestion>)[];
}

/**
 * The steps of a lesson in which the learner buys something. The bot that plays the seller has the lesson's
 * id.
 */
export function saleSteps({ id, english }: Lesson, media: CourseMedia): Draft[] {
  const entry = salesTalks[english];
  if (!entry) return [];
  const { scene, ambience, character, questions, goodbye } = entry;
  const say = ([content, , voice]: TutorLine) => ({
    content,
    audio: media.line(content, character.voice),
    isLate: voice === 'late',
  });
  const saleTalk: SaleTalk = {
    place: {
      avatar: media.picture(`lesson-${character.face}`),
      background_image: media.backdrop(scene, character.face),
      background_audio: media.ambience(ambience),
    },
    messages: [...questions.map(({ ask, answers }) => ({ ...say(ask), answers })), say(goodbye)],
  };
  return [
    { type: 'SALE_CONVERSATION', data: { bot_id: id } satisfies SaleConversationData, saleTalk },
  ];
}

/** The step's data for the app. The talk ends with a survey, unless the learner has already seen it. */
export const withSurvey = ({ donePopups = [] }: Learner, { data, saleTalk }: StudyStep) =>
  saleTalk ? { ...data, is_show_survey: !donePopups.includes('SALE_PRODUCE_SURVEY') } : data;
