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
    /** For the server only: of SALE_CONVERSATION. */
    saleTalk?: SaleTalk;
  }
}

export interface SaleMessage {
  content: string;
  audio: string;
  /** The voice is ready a little after the message. */
  isLate: boolean;
}

/** What the bot's interfaces answer with. */
export interface SaleTalk {
  place: Pick<SaleOpening, 'avatar' | 'background_image' | 'background_audio'>;
  /** Each with what is likely to be said to it. The last one says goodbye. */
  messages: (SaleMessage & Partial<SaleQuestion>)[];
}

/** The lesson's own id is the bot's. */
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

/** The talk ends with a survey until the learner has seen that. */
export const withSurvey = ({ donePopups = [] }: Learner, { data, saleTalk }: StudyStep) =>
  saleTalk ? { ...data, is_show_survey: !donePopups.includes('SALE_PRODUCE_SURVEY') } : data;
