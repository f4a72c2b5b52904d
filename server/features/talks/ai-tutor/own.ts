/*
 * Opens talks in situations that learners describe themselves, and suggests some to start from. A
 * chosen suggestion is looked up by its id, while a described situation is matched to a written
 * talk and counted towards a daily limit kept on the learner. Either way, the talk itself runs
 * through `openTalk`, as the tutor's other talks do.
 */
import type { SuggestionReply } from '../../../../src/features/talks/ai-tutor/own-situation/requests';
import type {
  OwnSituationOpening,
  SituationRequest,
} from '../../../../src/features/talks/ai-tutor/situations';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { Refusal } from '../../../core/refusal';
import { mediaFor } from '../../../course/media-for';
import { EXCUSES } from './outline';
import { nearestSituation } from './nearest';
import { findSituation, ownSituations, suggestedSituations } from './situations';
import { openTalk } from './talks';

declare module '../../../core/learner' {
  interface Learner {
    /** The number of situations that the learner has made up on this day. */
    madeSituations?: { day: string; count: number };
  }
}

const A_DAY = 5;

/**
 * The stored day stands in for a reset: a count from another day is read as 0. With 4 made today,
 * the next call stores 5, and the one after that throws before anything is written. The day
 * changes at midnight in the server's time zone.
 */
function countNewOne(learner: Learner) {
  const day = new Date().toDateString();
  const made = learner.madeSituations?.day === day ? learner.madeSituations.count : 0;
  if (made >= A_DAY) {
    throw new Refusal(408, 'Hôm nay bạn đã tạo đủ 5 tình huống rồi.', 200, {
      title: 'Hôm nay bạn chăm quá!',
      content: 'Bạn đã tạo đủ 5 tình huống của ngày hôm nay. Mai mình nghĩ thêm chuyện mới nhé!',
      button: 'Hẹn ngày mai',
    });
  }
  learner.madeSituations = { day, count: made + 1 };
}

/** Finds a talk for a situation that a learner has made up: the closest written one, or else small talk. */
function ownSituation(request: Partial<SituationRequest>) {
  // This relies on the order of the entries in `ownTalks`: the woman's talk first, then the man's.
  const [woman, man] = ownSituations;
  // Without a chosen gender, the nearest talk may have either voice, but the small talk falls back
  // to the man.
  return nearestSituation(request) ?? (request.ai_character_gender === 'FEMALE' ? woman : man);
}

export function openOwnTalk(call: Call): OwnSituationOpening {
  const request = call.body as Partial<SituationRequest>;
  const { topic_id, is_default_topic } = request;
  const situation = is_default_topic ? findSituation(topic_id) : ownSituation(request);
  if (!situation) throw new Refusal(100, 'Không tìm thấy tình huống này.');
  // Counting waits until a situation is found, so a refusal above costs the learner nothing, and
  // comes before `openTalk`, so no talk opens past the limit. Suggested topics aren't counted.
  if (!is_default_topic) countNewOne(call.learner);
  const media = mediaFor(call);
  // The fields after the spread win over any of the same name from `openTalk`. For a made-up
  // situation, `situation` is an empty text, because `asOwn` clears it.
  return {
    ...openTalk(call, situation.id),
    situation: situation.situation,
    tasks: situation.tasks.map((text) => ({ text })),
    bot_error_response: EXCUSES,
    avatar: media.picture(`lesson-${situation.character.face}`),
    background: media.backdrop(situation.scene, situation.character.face),
  };
}

export function suggestions(call: Call): SuggestionReply {
  const media = mediaFor(call);
  // `topic_id` is the id that `openOwnTalk` expects back, together with `is_default_topic`.
  // Without that flag, the id is ignored and the request is matched by its words.
  return {
    topics: suggestedSituations.map(({ id, title, roles: [mine, theirs], character, scene }) => ({
      topic_id: id,
      elements: [
        { title: 'Tình huống', description: title, icon: media.scene(scene) },
        { title: 'Nhân vật của bạn', description: mine, icon: media.picture('lesson-chat') },
        {
          title: 'Nhân vật AI',
          description: theirs,
          icon: media.picture(`lesson-${character.face}`),
        },
      ],
    })),
    input: {
      title: 'Tạo tình huống của riêng bạn',
      element: [
        'Người dân địa phương',
        'Khách du lịch',
        '',
        'Một vị khách bị lạc và nhờ tôi chỉ đường ra ga',
      ].map((place_holder) => ({ place_holder })),
    },
  };
}
