import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { sum } from '../../../core/sum';
import { scores } from './earnings';
import { learnResult } from './points';
import { LEAGUE, ownOf, remainingDays, rivalsOf, tableOf } from './table';

/** Midnight before next Monday. */
function weekEnd() {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + remainingDays());
}

const board = (call: Call) => ({
  header: {
    rank_name: LEAGUE,
    expired_time: weekEnd().toISOString(),
    rank_badges: [pictureOf(call, 'league-badge')],
    current_rank_index: 0,
  },
  detail: tableOf(call, sum(scores(call.learner))),
  move_rank_popup: {},
});

function leagueProfile(call: Call) {
  const partner = [...rivalsOf(call), { ...ownOf(call), scores: scores(call.learner) }].find(
    ({ user_id }) => user_id === Number(call.query.user_id),
  );
  if (!partner) throw new Refusal(100, 'Không tìm thấy học viên này.');
  return {
    partner_name: partner.user_name,
    partner_avatar: partner.avatar,
    classifies: [],
    week_days: ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'],
    partner_scores: partner.scores,
    user_scores: scores(call.learner),
    statistics: [
      {
        type: 'STATISTIC_LEADERBOARD_SCORE',
        quantity: sum(partner.scores),
        description: 'điểm KN tuần này',
      },
    ],
  };
}

export const league: Routes = {
  'GET /kivo/api/v1/leaderboard': board,
  'GET /kivo/api/v1/leaderboard/profile': leagueProfile,

  'GET /kivo/api/v1/leaderboard/mechanism': () => [
    {
      title: 'Bảng xếp hạng tuần',
      description:
        'Mỗi bài học và mỗi phút học đều cho bạn điểm KN. Bảng xếp hạng bắt đầu lại vào thứ Hai.',
    },
  ],

  'GET /kivo/api/v1/leaderboard/learn_result': learnResult,
};
