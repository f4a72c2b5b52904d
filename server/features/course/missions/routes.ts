import type { Call } from '../../../core/call';
import type { Routes } from '../../../core/routes';
import { mediaFor } from '../../../course/media-for';
import { listeningMission } from '../../listening/listening-lessons/records';
import { isSoundMission, soundMission } from '../../sounds/sound-lessons/missions';
import { lessonOfLevel } from '../../study/study-outline/situation-levels';
import { lessonOfMission } from '../../study/study-lessons/course/lesson';
import { lessonRecord } from '../../study/study-lessons/records';
import { outlineOf } from '../../talks/ai-tutor/outline';
import { findSituation } from '../../talks/ai-tutor/situations';
import { claimPoints, missionList } from './discovery';
import { openMission } from './open-mission';

/** The content of a mission that isn't about words, phrases or sentence patterns. */
function missionContent(call: Call) {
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

export const missions: Routes = {
  'GET /kivo/api/v1/learnfeed/level/learn-extend': missionContent,

  'GET /kivo/api/v1/discovery_mission/missions': missionList,
  'PUT /kivo/api/v1/discovery_mission/receive_score': claimPoints,
};
