import type {
  CompleteStageData,
  StageListResponse,
  StageSummaryEntry,
} from '../../../../src/features/course/learn-feed/store/road';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learners';
import { mediaAddress, pictureOf } from '../../../core/media';
import { advanceMission, currentLevel, doneParts, isLevelDone } from '../../../core/progress';
import { Refusal, type Routes } from '../../../core/routes';
import { levels, stages, type Stage } from '../../../course/levels';
import { openMission } from '../../course/missions/missions';
import { soundScores, soundStatistic } from '../../profile/profile/sounds';
import { roadOf } from '../../roads/road-lists/routes';
import { talkStageList } from '../../roads/road-lists/talk-stages';

declare module '../../../core/learners' {
  interface Learner {
    /** The day that stands on the certificate. */
    completionDate?: string;
  }
}

const sum = (numbers: number[]) => numbers.reduce((total, each) => total + each, 0);

const missionsOf = (list: Stage['levels']) => list.flatMap(({ missions }) => missions);

const doneOf = (learner: Learner, { levels: own }: Stage) =>
  sum(missionsOf(own).map((mission) => doneParts(learner, mission)));

function wordStageList({ learner }: Call): StageListResponse {
  const { stageId } = currentLevel(learner);
  const place = stages.findIndex(({ id }) => id === stageId);
  return {
    branch_type: 'TU_VUNG',
    branch_name: 'Lộ trình nền tảng',
    stages: stages.map((stage, index) => ({
      id: stage.id,
      name: stage.name,
      description: stage.description,
      stage_instruction: stage.description,
      content: stage.levels.filter(({ words }) => words).map(({ name }) => name),
      stage_order: index + 1,
      stage_progress: Math.round(
        (doneOf(learner, stage) / sum(missionsOf(stage.levels).map(({ parts }) => parts))) * 100,
      ),
      is_lock: index > place,
    })),
    current_stage_id: stageId,
    current_stage_index: place,
  };
}

const learntWords = (learner: Learner, list: Stage['levels']) =>
  sum(
    missionsOf(list)
      .filter(({ type }) => type === 'hoc_tu')
      .map((mission) => doneParts(learner, mission)),
  );

/** From this score on, in percent, a sound is said well. */
const WELL_SAID = 75;

/** Nothing for who has hardly spoken. */
function soundPages({ learner }: Call): StageSummaryEntry[] {
  const sounds = soundScores(learner);
  const good = sounds.filter(({ score }) => score >= WELL_SAID).reverse();
  const weak = sounds.filter(({ score }) => score < WELL_SAID);
  const { average_score: score } = soundStatistic(learner);
  return [
    ...(good.length
      ? [{ type: 'ipa_reward', data: { score, ipa_reward_data: good } } as const]
      : []),
    ...(weak.length ? [{ type: 'ipa_improve', data: weak } as const] : []),
  ];
}

/** So that the rating leads on without one, too. */
const STAGE_WITHOUT_VIDEO = 2;

/** How long the app has been in use. */
function timeSpent({ learner }: Call) {
  const days = Object.values(learner.secondsByDay ?? {});
  const minutes = Math.round(sum(days) / 60);
  return { days: days.length, minutes, minutesPerDay: Math.round(minutes / (days.length || 1)) };
}

function stageReview(call: Call): CompleteStageData {
  const stage = stages.find(({ id }) => id === Number(call.params.id));
  if (!stage) throw new Refusal(100, 'Không tìm thấy chặng này.');
  const { days, minutes, minutesPerDay } = timeSpent(call);
  const words = stages.map(({ id, levels: own }, index) => ({
    stage_id: id,
    stage_order: index + 1,
    vocab_quantity: sum(own.map((level) => level.words?.length ?? 0)),
  }));
  const time = {
    completion_time: days,
    time_per_day: minutesPerDay,
    most_used_feature_type: 'LEARN_FEED',
    most_used_feature_thumbnail: pictureOf(call, 'branch-words'),
    most_used_feature_time: minutes,
  };
  return {
    stage_name: stage.name,
    stage_summary_data: [
      { type: 'vocab_reward', data: words },
      ...soundPages(call),
      { type: 'stage_completion_time', data: time },
    ],
    stage_summary_video:
      stage.id === STAGE_WITHOUT_VIDEO ? undefined : mediaAddress(call, 'good-morning.mp4'),
  };
}

/** The end of the road: whoever has seen the certificate has done its mission. */
function certificate(call: Call) {
  const { learner, query } = call;
  const { level, mission } = openMission(call, query.mission_id);
  const isEarned = levels.every((each) => each === level || isLevelDone(learner, each));
  if (!isEarned) throw new Refusal(100, 'Bạn hoàn thành các level trước đã nhé.');
  advanceMission(learner, mission.id);
  learner.completionDate ??= new Date().toISOString().slice(0, 10).split('-').reverse().join('-');
  return {
    vocab_quantity: learntWords(learner, levels),
    average_ipa_score: soundStatistic(learner).average_score,
    total_duration: timeSpent(call).days,
    completion_date: learner.completionDate,
    ability: stages.map(({ description }) => description),
  };
}

export const roadStages: Routes = {
  'GET /kivo/api/v1/learnfeed/stage': (call) =>
    call.query.branch_type === 'TU_VUNG' || roadOf(call.learner) === 'TU_VUNG'
      ? wordStageList(call)
      : talkStageList(call),

  'GET /kivo/api/v1/learnfeed/stage/:id/review-stage': stageReview,

  // The review is the last thing to do on a stage, and the rating ends it.
  'POST /kivo/api/v1/learnfeed/stage/stage-rating': (call) => {
    const { mission } = openMission(call, call.body.level_mission_user_id);
    if (mission.type === 'danh_gia_chang') advanceMission(call.learner, mission.id);
    return {};
  },

  'PUT /kivo/api/v1/learnfeed/situation': ({ learner, body }) => {
    learner.situation = Number(body.situation_id) || undefined;
    return {};
  },

  'GET /kivo/api/v1/learnfeed/certificate': certificate,
};
