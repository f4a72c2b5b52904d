import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learners';
import { accountNeeded, Refusal } from '../../../core/routes';
import { findMission, type Level } from '../../../course/levels';
import { listeningMission } from '../../listening/listening-lessons/records';
import { isSoundMission, soundMission } from '../../sounds/sound-lessons/missions';
import { lessonOfLevel } from '../../study/study-outline/situation-levels';
import { lessonOfMission, mediaFor } from '../../study/study/course/lesson';
import { lessonRecord } from '../../study/study/records';
import { outlineOf } from '../../talks/ai-tutor/outline';
import { findSituation } from '../../talks/ai-tutor/situations';

/** So far a guest can go. */
const LAST_FREE_LEVEL = 2;

export const needsAccount = ({ order }: Level) => order > LAST_FREE_LEVEL;

/** The mission that a lesson is asked for. Everything that hands out a lesson's content begins so. */
export function openMission({ learner }: Call, id: unknown) {
  const found = findMission(Number(id));
  if (!found) throw new Refusal(100, 'Không tìm thấy nhiệm vụ này.');
  if (needsAccount(found.level) && isGuest(learner)) throw accountNeeded();
  return found;
}

/** What a mission opens that has no words or phrases to learn. */
export function missionContent(call: Call) {
  const id = call.query.level_mission_user_id;
  const situation = lessonOfLevel(Number(id));
  if (situation) return lessonRecord(call, situation.id);
  const { level, mission } = openMission(call, id);
  const { video } = level;
  if (mission.type === 'giao_tiep') return lessonRecord(call, lessonOfMission(mission.id));
  if (isSoundMission(mission.type)) return soundMission(call, level, mission);
  if (mission.type === 'nghe_hieu') return listeningMission(call, level, mission);
  if (mission.type === 'ai_lumora')
    return outlineOf(findSituation(mission.lesson)!, mediaFor(call));
  if (mission.type === 'xem_video' && video) return { id: video };
  if (mission.type === 'long_tieng' && video) return { video: { id: video } };
  return {};
}
