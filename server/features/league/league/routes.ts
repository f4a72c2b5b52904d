import type {
  LearnResult,
  LeagueStanding,
} from '../../../../src/features/league/league/store/actions';
import type { Call } from '../../../core/call';
import { today, weekDays } from '../../../core/days';
import { isGuest, type Learner } from '../../../core/learners';
import { pictureOf } from '../../../core/media';
import type { Routes } from '../../../core/routes';
import { missionOfTurn } from '../../../core/turns';
import { findLesson, situationOf } from '../../../course/topics';
import { pictureAddress } from '../../account/accounts/routes';
import { DUB_ACTIVITY } from '../../films/dubbing/dubs';
import { TALK_ACTIVITY } from '../../talks/ai-tutor/outline';
import { hasSpoken } from '../../talks/ai-tutor/talks';

interface Earning {
  /** Written "YYYY-MM-DD". */
  day: string;
  activity_score: number;
  bonus_score: number;
}

declare module '../../../core/learners' {
  interface Learner {
    /** By the activity and its turn, so that asking twice earns nothing more. */
    earnings?: Record<string, Earning>;
  }
}

export const LEAGUE = 'Giải đấu khởi động';

/** How many go up at the end of the week, and how many down. */
const PROMOTED = 5;
const RELEGATED = 4;

const POINTS = { first: 20, again: 10 };
/** For a run of right first tries: the longer the run, the more. */
const BONUSES = [
  { run: 8, bonus: 10 },
  { run: 3, bonus: 5 },
];

/** Everybody plays against these: a name, a face of the course, and the points of a day. */
const RIVALS = [
  ['Thu Trang', 'girl', 96],
  ['Quốc Bảo', 'boy', 71],
  ['Ngọc Hân', 'barista', 54],
  ['Đức Thắng', 'colleague', 42],
  ['Phương Linh', 'attendant', 33],
  ['Hoàng Nam', 'doctor', 27],
  ['Mai Chi', 'teacher', 22],
  ['Tuấn Kiệt', 'waiter', 18],
  ['Hải Yến', 'receptionist', 14],
  ['Văn Hùng', 'driver', 11],
  ['Khánh Vy', 'interviewer', 7],
  ['Thanh Tùng', 'guide', 4],
  ['Kim Oanh', 'grandmother', 2],
  ['Gia Huy', 'seller', 1],
  ['Bích Ngọc', 'neighbour', 1],
  ['Trọng Nghĩa', 'boss', 0],
] as const;

/** Beyond the ids of this server's learners. */
const FIRST_RIVAL_ID = 1_000_001;

/** Today is one of them. */
export const remainingDays = () => 8 - weekDays().length;

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

const worth = ({ activity_score, bonus_score }: Earning) => activity_score + bonus_score;

/** The points of each day of this week: what lessons have earned, and one for each minute. */
export const scores = ({ secondsByDay = {}, earnings = {} }: Learner) =>
  weekDays().map(
    (day) =>
      Math.floor((secondsByDay[day] ?? 0) / 60) +
      sum(Object.values(earnings).map((earning) => (earning.day === day ? worth(earning) : 0))),
  );

export const rivalsOf = (call: Call) =>
  RIVALS.map(([user_name, face, pace], index) => ({
    user_id: FIRST_RIVAL_ID + index,
    user_name,
    avatar: pictureOf(call, `lesson-${face}`),
    // Not quite the same on every day.
    scores: weekDays().map((_, day) => pace + ((index + day) % 3)),
  }));

export function ownOf(call: Call) {
  const { id, profile } = call.learner;
  return {
    user_id: id,
    user_name: profile.username,
    avatar: pictureAddress(call, profile.avatar) ?? pictureOf(call, 'league-learner'),
  };
}

/** The league with the learner at these points. Who has got there first stays ahead. */
export function tableOf(call: Call, points: number) {
  const own = { ...ownOf(call), user_score: points };
  const rivals = rivalsOf(call).map(({ scores: days, ...rival }) => ({
    ...rival,
    user_score: sum(days),
  }));
  const rows = [...rivals, own]
    .sort((a, b) => b.user_score - a.user_score)
    .map((row, index) => ({ ...row, user_position: index + 1 }));
  return {
    current_position: rows.findIndex(({ user_id }) => user_id === own.user_id) + 1,
    up_rank_users: rows.slice(0, PROMOTED),
    remain_rank_users: rows.slice(PROMOTED, -RELEGATED),
    down_rank_users: rows.slice(-RELEGATED),
  };
}

/** Whoever asks again for the same thing gets the same answer. */
export const earnOnce = (
  learner: Learner,
  what: string,
  activity_score: number,
  bonus_score = 0,
): Earning => ((learner.earnings ??= {})[what] ??= { day: today(), activity_score, bonus_score });

function earn({ learner, query }: Call): Earning {
  const { activity, activity_turn_play: turn, conversation_id } = query;
  const run = learner.lastRun?.turn === Number(turn) ? learner.lastRun : undefined;
  const isAgain = run?.isRelearn || activity === 'ON_TU';
  return earnOnce(
    learner,
    [activity, turn, conversation_id].join('/'),
    isAgain ? POINTS.again : POINTS.first,
    BONUSES.find((step) => (run?.longestRun ?? 0) >= step.run)?.bonus,
  );
}

function standingAfter(call: Call, earning: Earning): LeagueStanding {
  const points = sum(scores(call.learner));
  return {
    ...tableOf(call, points),
    previous_position: tableOf(call, points - worth(earning)).current_position,
    rank_name: LEAGUE,
    rank_badge: pictureOf(call, 'league-badge'),
    remaining_days: remainingDays(),
  };
}

function motivationFor({ activity_score, bonus_score }: Earning, activity?: string) {
  if (activity === TALK_ACTIVITY) {
    return {
      header: 'Bạn đã mở lời!',
      description: 'Mỗi lần trò chuyện là một lần bạn nói tự nhiên hơn.',
    };
  }
  if (bonus_score) {
    return {
      header: 'Phong độ tuyệt vời!',
      description: `Bạn được cộng thêm ${bonus_score} điểm nhờ trả lời đúng liên tiếp. Giữ vững nhé!`,
    };
  }
  if (activity_score === POINTS.again) {
    return {
      header: 'Văn ôn võ luyện!',
      description: 'Mỗi lần ôn lại là một lần bạn nhớ lâu hơn.',
    };
  }
  return {
    header: 'Thêm một bước tiến!',
    description: 'Lần tới, hãy trả lời đúng 3 câu liên tiếp để nhận điểm cộng thêm nhé.',
  };
}

/** The position ends a run of lessons: after a study lesson it would keep the summary away. */
function showsPosition({ learner, query }: Call) {
  // A league needs a name to show.
  if (isGuest(learner)) return false;
  // Behind it, a talk with the tutor would never show its result.
  if (query.activity === TALK_ACTIVITY) return false;
  // A lesson of these courses leads back to its list, and only a mission's leads home.
  if (query.activity === 'NGHE_HIEU' || query.activity === 'IPA') {
    return missionOfTurn(learner, query.activity_turn_play) !== undefined;
  }
  if (query.activity !== 'HOC_GIAO_TIEP') return true;
  const found = findLesson(Number(query.lesson_id));
  return found !== undefined && found.lesson === situationOf(found.topic);
}

const NOTHING_SAID: LearnResult = {
  activity_score: 0,
  bonus_score: 0,
  motivation: {
    header: 'Chưa có điểm lần này',
    description: 'Quibo chưa nghe được câu nào. Lần sau bạn nói lại nhé!',
  },
};

function learnResult(call: Call): LearnResult {
  const { activity, activity_turn_play } = call.query;
  if (activity === TALK_ACTIVITY && !hasSpoken(call.learner, activity_turn_play)) {
    return NOTHING_SAID;
  }
  const earning = earn(call);
  const standing = showsPosition(call) ? standingAfter(call, earning) : undefined;
  // After a dub the league shows only where the learner has climbed.
  const isShown =
    activity !== DUB_ACTIVITY || standing?.current_position !== standing?.previous_position;
  return {
    activity_score: earning.activity_score,
    bonus_score: earning.bonus_score,
    motivation: motivationFor(earning, activity),
    leaderboard: isShown ? standing : undefined,
  };
}

export const league: Routes = {
  'GET /kivo/api/v1/leaderboard/learn_result': learnResult,
};
