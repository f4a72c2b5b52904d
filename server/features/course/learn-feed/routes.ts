import type {
  KnowledgeItem,
  LevelInfo,
  LevelItem,
  LevelListResponse,
  LevelMission,
} from '../../../../src/features/account/way-in/levels';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { pictureOf } from '../../../core/media';
import { flowOf, isOnboarded } from '../../../core/newcomers';
import { currentLevel, doneParts, isMissionDone, missionsOf } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { findMission, levels, stages, type Level, type Mission } from '../../../course/levels';
import { dueTerms } from '../../lessons/lesson-base/memory';
import { lessonOfLevel } from '../../study/study-outline/situation-levels';
import { needsAccount } from '../missions/open-mission';
import { endPopup } from './popups';

const has = ({ missions }: Level, type: Mission['type']) =>
  missions.some((mission) => mission.type === type);

const levelItem = (call: Call, level: Level): LevelItem => ({
  id: level.id,
  level_order: level.order,
  level_view_id: `LEVEL ${level.order}`,
  level_name: level.name,
  thumbnail: pictureOf(call, `level-${level.picture}`),
  stage_id: level.stageId,
  is_lock: level.order > currentLevel(call.learner).order,
  is_lock_register: needsAccount(level),
  is_prize: has(level, 'danh_gia_chang'),
  level_certification: has(level, 'chung_chi_hoan_thanh'),
});

function levelList(call: Call): LevelListResponse {
  const current = currentLevel(call.learner);
  const stage =
    stages.find(({ id }) => id === Number(call.query.stage_id)) ??
    stages.find(({ id }) => id === current.stageId);
  // The learner's own level or, in another stage, the stage's first level.
  const shown = stage && stage.id !== current.stageId ? stage.levels[0] : current;
  return {
    is_completed_on_board: isOnboarded(call.learner),
    communicate_onboard_ab_type: flowOf(call.learner)?.communicate ?? 'A',
    flexible_onboard_topic_ab_type: flowOf(call.learner)?.topic ?? 'A',
    retention_ab_type: call.learner.variant ?? 'A',
    // With "A", the Gym's course cards are small. Without this field, they are tall.
    ...(call.learner.variant && { course_combo_ab_type: 'A' }),
    ...(call.learner.plans && { learning_by_choice_ab_type: 'B', learning_energy_ab_type: 'B' }),
    levels: stage?.levels.map((level) => levelItem(call, level)),
    current_level_id: shown?.id,
    stage_id: stage?.id,
    number_practice_word_and_phrase: dueTerms(call.learner).length,
  };
}

/** What the learner can look forward to after this stage: the next stage or, at the end, the certificate. */
function knowledgeAfter(call: Call, { stageId, order }: Level): KnowledgeItem[] {
  const next = stages.find(({ id }) => id === stageId + 1);
  const ahead = next ? next.levels.filter((level) => level.words) : levels.slice(order);
  return ahead.map(({ name, words, picture }) => ({
    required: name,
    detail: words
      ? `${words.length} từ mới: ${words.join(', ')}`
      : 'Bạn đã đi hết lộ trình, hãy nhận thành quả của mình nhé',
    thubmnail: pictureOf(call, `level-${picture}`),
  }));
}

const isHidden = (learner: Learner, { opensAfter }: Mission) => {
  const first = findMission(opensAfter)?.mission;
  return !!first && !isMissionDone(learner, first);
};

const missionItem = (call: Call, level: Level, mission: Mission): LevelMission => ({
  type_learn: mission.label,
  type_learn_symbol: mission.type,
  level_mission_user_id: mission.id,
  is_done_mission: isMissionDone(call.learner, mission),
  current_quantity: doneParts(call.learner, mission),
  total_quantity: mission.parts,
  ...(mission.lesson && { lesson_id: mission.lesson }),
  ...(isHidden(call.learner, mission) && { is_hidden: true }),
  ...(mission.type === 'danh_gia_chang' && { knowledge_next_stage: knowledgeAfter(call, level) }),
});

function levelInfo(call: Call): LevelInfo {
  const id = Number(call.params.id);
  const lesson = lessonOfLevel(id);
  if (lesson) {
    return {
      is_first_situation: true,
      mission: [{ type_learn_symbol: 'giao_tiep', level_mission_user_id: id }],
    };
  }
  const level = levels.find((each) => each.id === id);
  if (!level) throw new Refusal(100, 'Không tìm thấy level này.');
  return {
    ...levelItem(call, level),
    intro_title: level.intro?.title,
    intro_content: level.intro?.text,
    intro_image: level.intro && pictureOf(call, `intro-${level.intro.picture}`),
    is_first_situation: level === levels.find((each) => has(each, 'giao_tiep')),
    mission: missionsOf(call.learner, level).map((mission) => missionItem(call, level, mission)),
  };
}

export const learnFeed: Routes = {
  'GET /kivo/api/v1/learnfeed/level': levelList,
  'GET /kivo/api/v1/learnfeed/level/:id': levelInfo,

  'POST /kivo/api/v1/communicate/save_popup': (call) => {
    endPopup(call, String(call.body.popup_type));
    return {};
  },
};
