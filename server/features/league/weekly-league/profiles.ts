import type { RoadType } from '../../../../src/features/account/way-in/levels';
import type { LeaderboardProfileReply } from '../../../../src/features/league/weekly-league/records';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { progressOf } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import { sum } from '../../../core/sum';
import { roadOf } from '../../course/learn-feed/road';
import { memoryCounts } from '../../profile/books/books';
import { WEEK_DAYS } from '../../profile/daily-profile/habits';
import { soundStatistic } from '../../profile/profile-tab/sounds';
import { learningDays, scores, totalScore } from './earnings';
import { LEAGUES } from './leagues';
import { seasonOf } from './season';
import { ownOf, rivalsOf } from './table';

const ROADS: Record<RoadType, string> = {
  GIAO_TIEP: 'Lộ trình giao tiếp',
  TU_VUNG: 'Lộ trình từ vựng',
};

interface Figures {
  start?: Date;
  roads: RoadType[];
  words: number;
  total: number;
  pronunciation: number;
  topPlaces: number;
}

function figuresOf(learner: Learner): Figures {
  const [firstDay] = learningDays(learner);
  const { missions, lessons } = progressOf(learner);
  const roads: RoadType[] = [
    ...(lessons.length ? (['GIAO_TIEP'] as const) : []),
    ...(Object.keys(missions).length ? (['TU_VUNG'] as const) : []),
  ];
  return {
    start: firstDay ? new Date(`${firstDay}T12:00`) : undefined,
    roads: roads.length ? roads : [roadOf(learner)],
    words: sum(Object.values(memoryCounts(learner, 'vocab'))),
    total: totalScore(learner),
    pronunciation: soundStatistic(learner).average_score ?? 0,
    topPlaces: seasonOf(learner).topPlaces,
  };
}

const DAY = 24 * 60 * 60 * 1000;

const FIRST_YEAR = 2025;

/**
 * The figures of a rival. They are made up as if the rival had learned since some day in `FIRST_YEAR`, with
 * as many points every day as on this week's Monday.
 */
function figuresOfRival(league: number, place: number, week: number[]): Figures {
  const start = new Date(FIRST_YEAR, (5 * place + 3 * league) % 12, 1 + place);
  const days = Math.max(0, Math.floor((Date.now() - start.getTime()) / DAY) - week.length);
  const total = days * week[0]! + sum(week);
  const followed: RoadType[][] = [['GIAO_TIEP', 'TU_VUNG'], ['GIAO_TIEP'], ['TU_VUNG']];
  return {
    start,
    roads: followed[place % followed.length]!,
    words: Math.floor(total / 30),
    total,
    pronunciation: 94 - 2 * place,
    topPlaces: Math.floor(days / 14 / (1 + place) ** 2),
  };
}

function partnerOf(call: Call) {
  const { learner } = call;
  const id = Number(call.query.user_id);
  if (id === learner.id) {
    return { ...ownOf(call), scores: scores(learner), figures: figuresOf(learner) };
  }
  // Searches all leagues, because the learner may have opened the table last week, in another league.
  for (const league of LEAGUES.keys()) {
    const rivals = rivalsOf(call, league);
    const place = rivals.findIndex(({ user_id }) => user_id === id);
    const rival = rivals[place];
    if (rival) return { ...rival, figures: figuresOfRival(league, place, rival.scores) };
  }
  throw new Refusal(100, 'Không tìm thấy học viên này.');
}

/** The profile of a person in the league, compared with the learner who asks. */
export function leagueProfile(call: Call): LeaderboardProfileReply {
  const { user_name, avatar, scores: partner_scores, figures } = partnerOf(call);
  const { start, roads, words, total, pronunciation, topPlaces } = figures;
  return {
    partner_name: user_name,
    partner_avatar: avatar,
    start_learning_time: start?.toISOString(),
    classifies: roads.map((type) => ({ type, name: ROADS[type] })),
    week_days: WEEK_DAYS,
    partner_scores,
    user_scores: scores(call.learner),
    statistics: [
      { type: 'STATISTIC_VOCAB', quantity: words, description: 'từ & cụm từ đã thu nạp' },
      { type: 'STATISTIC_LEADERBOARD_SCORE', quantity: total, description: 'tổng điểm KN' },
      { type: 'STATISTIC_PRONOUNCE_SCORE', quantity: pronunciation, description: 'điểm phát âm' },
      { type: 'STATISTIC_ON_TOP', quantity: topPlaces, description: 'số lần vào top 3' },
    ],
  };
}
