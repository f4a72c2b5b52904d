import type {
  CompleteStageData,
  StageSummaryEntry,
} from '../../../../src/features/course/learn-feed/store/road';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { advanceMission } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { sum } from '../../../core/sum';
import { stages } from '../../../course/levels';
import { mediaFor } from '../../../course/media-for';
import { openMission } from '../../course/missions/open-mission';
import { soundScores, soundStatistic } from '../../profile/profile-tab/sounds';
import { timeSpent } from './time-spent';

/** The lowest score that counts as good pronunciation, in percent. */
const WELL_SAID = 75;

/** The summary's pages about pronunciation. There are none if the learner hasn't spoken yet. */
function soundPages({ learner }: Call): StageSummaryEntry[] {
  const sounds = soundScores(learner);
  const good = sounds.filter(({ score }) => score >= WELL_SAID).reverse();
  const weak = sounds.filter(({ score }) => score < WELL_SAID);
  const { average_score: score = 0 } = soundStatistic(learner);
  return [
    // This page says that the learner sounds like a native speaker, so their average must be good as well.
    ...(good.length && score >= WELL_SAID
      ? [{ type: 'ipa_reward', data: { score, ipa_reward_data: good } } as const]
      : []),
    ...(weak.length ? [{ type: 'ipa_improve', data: weak } as const] : []),
  ];
}

/** This stage has no video, so that we can also try how the app continues without one. */
const STAGE_WITHOUT_VIDEO = 2;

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
    stage_summary_video: stage.id === STAGE_WITHOUT_VIDEO ? undefined : mediaFor(call).stageEnd(),
  };
}

export const stageEnd: Routes = {
  'GET /kivo/api/v1/learnfeed/stage/:id/review-stage': stageReview,

  // Rating a stage completes the mission that reviews it.
  'POST /kivo/api/v1/learnfeed/stage/stage-rating': (call) => {
    const { mission } = openMission(call, call.body.level_mission_user_id);
    if (mission.type === 'danh_gia_chang') advanceMission(call.learner, mission.id);
    return {};
  },
};
