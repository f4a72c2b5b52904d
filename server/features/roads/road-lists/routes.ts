import type { RoadReply } from '../../../../src/features/course/learn-feed/requests';
import type { Branch } from '../../../../src/features/course/learn-feed/store/branches';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { isLevelDone, progressOf } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { levels } from '../../../course/levels';
import { openTopicsOf, talkStages } from '../../../course/topics';
import { roadOf } from '../../course/learn-feed/road';
import { talkStageList } from './talk-stages';
import { wordStageList } from './word-stages';
import { wordsOfLevel } from './words-of-level';

function branchesOf(call: Call): Branch[] {
  const { learner } = call;
  const doneLevels = levels.filter((level) => isLevelDone(learner, level)).length;
  const doneLessons = progressOf(learner).lessons.length;
  return [
    {
      branch_id: 1,
      branch_type: 'TU_VUNG',
      name: 'Lộ trình nền tảng',
      description: 'Từ vựng, phát âm và nghe hiểu theo từng chủ đề, bắt đầu từ những từ đầu tiên.',
      thumbnail: pictureOf(call, 'branch-words'),
      total_level: levels.length,
      completed_level: doneLevels,
      is_continue: Object.keys(progressOf(learner).missions).length > 0,
    },
    {
      branch_id: 2,
      branch_type: 'GIAO_TIEP',
      name: 'Lộ trình giao tiếp',
      description: 'Những tình huống thật ngoài đời, mỗi bài là vài câu dùng được ngay.',
      thumbnail: pictureOf(call, 'branch-talks'),
      total_level: openTopicsOf(talkStages).flatMap(({ lessons }) => lessons).length,
      completed_level: doneLessons,
      is_continue: doneLessons > 0,
    },
  ];
}

export const roadLists: Routes = {
  'GET /kivo/api/v1/learnfeed/branches': (call): RoadReply => {
    const all = branchesOf(call);
    const current = all.find(({ branch_type }) => branch_type === roadOf(call.learner));
    return {
      branches: all,
      cur_branch_id: current?.branch_id,
      // An experiment: some drills score the speech of group B after the recording, and everybody else's
      // live.
      is_use_socket: !call.learner.variant,
      is_use_asr_offline: true,
    };
  },

  'PUT /kivo/api/v1/learnfeed/branch': (call) => {
    const chosen = branchesOf(call).find(
      ({ branch_id }) => branch_id === Number(call.body.branch_id),
    );
    if (!chosen) throw new Refusal(100, 'Không tìm thấy lộ trình này.');
    call.learner.road = chosen.branch_type;
    return { current_branch_type: chosen.branch_type };
  },

  'GET /kivo/api/v1/learnfeed/stage': (call) =>
    call.query.branch_type === 'TU_VUNG' || roadOf(call.learner) === 'TU_VUNG'
      ? wordStageList(call)
      : talkStageList(call),

  'PUT /kivo/api/v1/learnfeed/situation': ({ learner, body }) => {
    learner.situation = Number(body.situation_id) || undefined;
    return {};
  },

  'GET /kivo/api/v1/learnfeed/level/vocab_outline': wordsOfLevel,
};
