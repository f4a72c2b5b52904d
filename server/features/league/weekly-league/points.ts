import type {
  LeagueStanding,
  LearnResult,
} from '../../../../src/features/league/weekly-league/records';
import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { sum } from '../../../core/sum';
import { missionOfTurn } from '../../../core/turns';
import { findLesson, lastLessonOf } from '../../../course/topics';
import { DUB_ACTIVITY } from '../../films/dubbing/dubs';
import { REVIEW_ACTIVITY } from '../../gym/review-talk/talks';
import { TALK_ACTIVITY } from '../../talks/ai-tutor/outline';
import { hasSpoken } from '../../talks/voice-chat/written-talks';
import { badgeOf } from './board';
import { earnOnce, scores, worth, type Earning } from './earnings';
import { LEAGUES } from './leagues';
import { seasonOf } from './season';
import { placeAt, remainingDays, tableOf } from './table';

const POINTS = { first: 20, again: 10 };
/** Bonus points for a streak of right answers. `run` is the minimum length of the streak. */
const BONUSES = [
  { run: 8, bonus: 10 },
  { run: 3, bonus: 5 },
];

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
  const { league } = seasonOf(call.learner);
  const points = sum(scores(call.learner));
  return {
    ...tableOf(call, league, points),
    previous_position: placeAt(league, points - worth(earning)),
    rank_name: LEAGUES[league]!.name,
    rank_badge: badgeOf(call, league),
    remaining_days: remainingDays(),
  };
}

const isTalk = (activity?: string) => activity === TALK_ACTIVITY || activity === REVIEW_ACTIVITY;

function motivationFor({ activity_score, bonus_score }: Earning, activity?: string) {
  if (isTalk(activity)) {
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
  // Few steps of a study lesson report mistakes, so a learner without a bonus may have made none.
  if (activity === 'HOC_GIAO_TIEP') {
    return {
      header: 'Thêm một bước tiến!',
      description: 'Mỗi bài học là thêm một câu bạn nói được ngay.',
    };
  }
  return {
    header: 'Thêm một bước tiến!',
    description: 'Lần tới, hãy trả lời đúng 3 câu liên tiếp để nhận điểm cộng thêm nhé.',
  };
}

/**
 * Whether the reply contains the league, which the app then shows. The screen with the league leads straight
 * home, so it must not appear if another screen should follow, such as the summary of a study lesson.
 */
function showsPosition({ learner, query }: Call) {
  // Guests have no name that the league could show.
  if (isGuest(learner)) return false;
  // The league would replace the result of the talk.
  if (isTalk(query.activity)) return false;
  // Lessons of these courses lead back to their list. Only missions lead home, and so may show the league.
  if (query.activity === 'NGHE_HIEU' || query.activity === 'IPA') {
    return missionOfTurn(learner, query.activity_turn_play) !== undefined;
  }
  if (query.activity !== 'HOC_GIAO_TIEP') return true;
  const found = findLesson(Number(query.lesson_id));
  return found !== undefined && found.lesson === lastLessonOf(found.topic);
}

const NOTHING_SAID: LearnResult = {
  activity_score: 0,
  bonus_score: 0,
  motivation: {
    header: 'Chưa có điểm lần này',
    description: 'Quibo chưa nghe được câu nào. Lần sau bạn nói lại nhé!',
  },
};

export function learnResult(call: Call): LearnResult {
  const { activity, activity_turn_play, conversation_id = activity_turn_play } = call.query;
  if (isTalk(activity) && !hasSpoken(call.learner, conversation_id)) return NOTHING_SAID;
  const earning = earn(call);
  const standing = showsPosition(call) ? standingAfter(call, earning) : undefined;
  // After a dub, the league is shown only if the learner has climbed.
  const isShown =
    activity !== DUB_ACTIVITY || standing?.current_position !== standing?.previous_position;
  return {
    activity_score: earning.activity_score,
    bonus_score: earning.bonus_score,
    motivation: motivationFor(earning, activity),
    leaderboard: isShown ? standing : undefined,
  };
}
