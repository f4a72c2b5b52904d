import type { SituationOutline } from '../../../../src/features/talks/ai-tutor/situations';
import type { Learner } from '../../../core/learner';
import type { CourseMedia } from '../../../course/media-for';
import { talkStages } from '../../../course/topics';
import { extensionId, type Situation } from './situations';

declare module '../../../core/learner' {
  interface Learner {
    /** Whether the learner has signed up for the announced talks. */
    hasJoined?: boolean;
  }
}

/**
 * The activity under which talks earn league points. Study lessons have another one, because the app may
 * show the league after them. After a talk, it shows the talk's result instead.
 */
export const TALK_ACTIVITY = 'QUIBO_GPT';

export const EXCUSES = [
  { type: 'GPT', text: ['Mình bị mất tập trung một chút. Bạn nói lại giúp mình nhé!'] },
  { type: 'WHISPER', text: ['Đường truyền hơi chập chờn, bạn thử nói lại nhé!'] },
  {
    type: 'FINISH',
    text: [
      'Hôm nay mạng không chiều lòng mình rồi. Bạn nghỉ tay xem kết quả, lát nữa nói tiếp nhé!',
    ],
  },
];

/** How difficult a situation is, from 1 to 5. Situations get harder along the road. */
export const difficultyOf = ({ stage }: Situation) =>
  1 + Math.round((talkStages.indexOf(stage) * 4) / (talkStages.length - 1));

/** The record of a situation, for the screen before its talk and for the talk itself. */
export function outlineOf(situation: Situation, media: CourseMedia): SituationOutline {
  const { character, samples, ambience, isExplained, asksWhy, isActed } = situation;
  return {
    id: situation.id,
    title: situation.title,
    thumbnail: media.scene(situation.scene),
    situation: situation.situation,
    tasks: situation.tasks.map((text) => ({ text })),
    note: situation.note,
    character: {
      name: character.name,
      attribute: Object.entries(character.traits).map(([text, value]) => ({ text, value })),
      avatar: media.picture(`lesson-${character.face}`),
    },
    difficult_point: difficultyOf(situation),
    max_difficult_point: 5,
    has_sample: Boolean(samples),
    // An animated figure has a background of its own.
    background_image: isActed ? undefined : media.backdrop(situation.scene, character.face),
    ...(ambience && {
      intro_audio: media.greeting(ambience),
      background_audio: media.ambience(ambience),
    }),
    config: { is_enable_suggest: true, is_enable_summary: true, is_enable_check_grammar: true },
    bot_error_response: EXCUSES,
    ...(asksWhy && { gpt_survey: { screen: 'AI_TALKING_SCREEN', survey_type: 'quibo_gpt_drop' } }),
    extend_paragraph_topic_id: extensionId(situation),
    show_instruction_tooltip: isExplained,
    is_show_translate_tooltip: isExplained,
    is_show_translate_button: Boolean(samples),
    leaderboard_activity: TALK_ACTIVITY,
  };
}

/**
 * The reason why the learner can't begin the talk yet. Those who have signed up are asked to wait for it.
 */
export function lockOf({ lock }: Situation, learner: Learner): Partial<SituationOutline> {
  if (!lock) return {};
  if (lock !== 'SYSTEM_DOWNTIME') return { popup: learner.hasJoined ? 'JOIN_SUCCESS' : 'JOIN' };
  return {
    popup: lock,
    popup_title: 'Max đang bận phá án',
    popup_description: 'Đông người tìm Max quá! Bạn quay lại sau vài phút nhé.',
  };
}
