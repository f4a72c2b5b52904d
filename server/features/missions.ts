/*
 * Looks up the mission a request names, checks that the learner may open it, and builds the
 * content for its type. `openMission` does the lookup and the check, and `missionContent` goes
 * through it before it chooses between a conversation lesson, a sound lesson and a video.
 */
import type { Call } from '../call';
import { findMission, type Level, type Mission } from '../course/levels';
import dictionary from '../course/words.json';
import { isGuest } from '../learners';
import { isMissionDone } from '../progress';
import { accountNeeded, Refusal } from '../routes';
import { MISSION_LESSON } from '../study/course/lesson';
import { lessonRecord } from '../study/records';

/** So far a guest can go. */
const LAST_FREE_LEVEL = 2;

/**
 * Compares the position of the level, not its id, so guests can open orders 1 and 2.
 */
export const needsAccount = ({ order }: Level) => order > LAST_FREE_LEVEL;

/** The mission that a lesson is asked for. Everything that hands out a lesson's content begins so. */
export function openMission({ learner }: Call, id: unknown) {
  const found = findMission(Number(id));
  if (!found) throw new Refusal(100, 'Không tìm thấy nhiệm vụ này.');
  if (needsAccount(found.level) && isGuest(learner)) throw accountNeeded();
  return found;
}

function soundLesson({ learner }: Call, { id, sound }: Level, mission: Mission) {
  return {
    course_ipa_id: id,
    turn_play: isMissionDone(learner, mission) ? 2 : 1,
    questions: sound?.words.map((word, index) => {
      // A word that isn't in the dictionary keeps its question, only without pronunciation and
      // meaning. Detail ids come from the mission and the position: the third word of mission 7
      // gets 703.
      const entry = dictionary.find((each) => each.word === word);
      return {
        course_ipa_detail_id: mission.id * 100 + index + 1,
        type_learn: 'HOC_PHAT_AM',
        data: {
          word,
          word_pronoun: entry?.pronunciation,
          meaning_vn: entry?.info[0]?.meaning[0],
          check_ipa: `/${sound.ipa}/`,
        },
      };
    }),
  };
}

/** What a mission opens that has no words or phrases to learn. */
export function missionContent(call: Call) {
  const { level, mission } = openMission(call, call.query.level_mission_user_id);
  const { video } = level;
  if (mission.type === 'giao_tiep') return lessonRecord(call, MISSION_LESSON);
  if (mission.type === 'ipa_learn_pair') return soundLesson(call, level, mission);
  // A video mission whose level has no video falls through to the empty object.
  if (mission.type === 'xem_video' && video) return { id: video };
  if (mission.type === 'long_tieng' && video) return { video: { id: video } };
  return {};
}
