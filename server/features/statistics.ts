import type { Call } from '../call';
import type { Learner, Learners } from '../learners';
import { Refusal, type Routes } from '../routes';
import { pictureAddress } from './accounts';

const DAY = 86_400_000;
const LEAGUE = 'Giải đấu khởi động';

/** Midnight of this week's Monday. */
function weekStart() {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() - ((now.getDay() + 6) % 7));
}

/** This week's days so far, written "YYYY-MM-DD". */
function weekDays() {
  const start = weekStart();
  const count = Math.floor((Date.now() - start.getTime()) / DAY) + 1;
  return Array.from({ length: count }, (_, index) => {
    const day = new Date(start.getFullYear(), start.getMonth(), start.getDate() + index, 12);
    return day.toISOString().slice(0, 10);
  });
}

/** A minute with the app is a point: that is all this server sees of anybody's learning. */
const scores = ({ secondsByDay = {} }: Learner) =>
  weekDays().map((day) => Math.floor((secondsByDay[day] ?? 0) / 60));

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

const ranking = (learners: Learners) =>
  learners.all
    .filter(({ deviceId }) => deviceId === undefined)
    .map((learner) => ({ learner, user_score: sum(scores(learner)) }))
    .filter(({ user_score }) => user_score > 0)
    .sort((a, b) => b.user_score - a.user_score);

function league(call: Call) {
  const rows = ranking(call.learners).map(({ learner, user_score }, index) => ({
    user_id: learner.id,
    user_position: index + 1,
    user_name: learner.profile.username,
    avatar: pictureAddress(call, learner.profile.avatar) ?? null,
    user_score,
  }));
  const mine = rows.find(({ user_id }) => user_id === call.learner.id);
  return {
    header: {
      rank_name: mine && LEAGUE,
      expired_time: new Date(weekStart().getTime() + 7 * DAY).toISOString(),
      rank_badges: [],
    },
    detail: {
      up_rank_users: [],
      remain_rank_users: rows,
      down_rank_users: [],
      current_position: mine?.user_position,
    },
    move_rank_popup: {},
  };
}

function leagueProfile(call: Call) {
  const partner = call.learners.all.find(({ id }) => id === Number(call.query.user_id));
  if (!partner) throw new Refusal(100, 'Không tìm thấy học viên này.');
  const partner_scores = scores(partner);
  return {
    partner_name: partner.profile.username,
    partner_avatar: pictureAddress(call, partner.profile.avatar),
    classifies: [],
    week_days: ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'],
    partner_scores,
    user_scores: scores(call.learner),
    statistics: [
      {
        type: 'STATISTIC_LEADERBOARD_SCORE',
        quantity: sum(partner_scores),
        description: 'điểm KN tuần này',
      },
    ],
  };
}

export const statistics: Routes = {
  // Which words and sounds a learner knows is not kept here.
  'GET /kivo/api/v1/personal/statistic': ({ learner }) => ({
    statistics: [],
    leaderboard_info: {
      rank_block: { rank_name: LEAGUE, remaining_days: 7 - weekDays().length },
      score_block: { total_score: sum(scores(learner)) },
      on_top_block: { on_top_times: 0 },
    },
  }),

  'GET /kivo/api/v1/personal/word_statistic': () => ({
    new_vocab: [],
    practice_vocab: [],
    close_memorize_vocab: [],
    memorize_vocab: [],
  }),

  'GET /kivo/api/v1/personal/structure_statistic': () => ({
    new_structure: [],
    practice_structure: [],
    close_memorize_structure: [],
    memorize_structure: [],
  }),

  'GET /kivo/api/v1/leaderboard': league,
  'GET /kivo/api/v1/leaderboard/profile': leagueProfile,

  'GET /kivo/api/v1/leaderboard/mechanism': () => [
    {
      title: 'Bảng xếp hạng tuần',
      description: 'Mỗi phút học là một điểm KN. Bảng xếp hạng bắt đầu lại vào thứ Hai.',
    },
  ],
};
