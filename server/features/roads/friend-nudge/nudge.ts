import type { HomePopup } from '../../../../src/features/course/learn-feed/topics';
import type { NudgePopup } from '../../../../src/features/roads/friend-nudge/records';
import type { Call } from '../../../core/call';
import { daysAgo, today } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { sum } from '../../../core/sum';
import { seasonOf } from '../../league/weekly-league/season';
import { ownOf, rivalsOf } from '../../league/weekly-league/table';
import { minutesOn, TARGET } from '../../profile/daily-profile/habits';
import { lessonCard, nextLesson } from '../../study/study-lessons/next-lesson';

declare module '../../../core/learner' {
  interface Learner {
    /**
     * Whether a friend from the league competes with the learner, and invites them to a lesson once a day.
     */
    hasRival?: true;
    /** The day of the friend's latest invitation. */
    nudgedOn?: string;
  }
}

/** How much of their daily goals the friend has reached in the last seven days, in percent. */
const FRIEND_SCORE = 92;

function scoreOf(learner: Learner) {
  const week = Array.from({ length: 7 }, (_, index) => minutesOn(learner, daysAgo(index + 1)));
  const reached = sum(week.map((minutes) => Math.min(minutes, TARGET)));
  return Math.round((reached / (week.length * TARGET)) * 100);
}

/** The lesson to which the friend invites the learner. There is none if guided practice comes next. */
function suggestedLesson(learner: Learner) {
  const lesson = nextLesson(learner)?.lesson;
  return lesson?.type === 'DELIBERATE_PRACTICE' ? undefined : lesson;
}

export const isNudgeDue = (learner: Learner) =>
  !!learner.hasRival && learner.nudgedOn !== today() && !!suggestedLesson(learner);

/** The scores of the learner and the friend, who is the best rival in the learner's league. */
export function duel(call: Call, score: number, friendScore: number) {
  const own = ownOf(call);
  const friend = rivalsOf(call, seasonOf(call.learner).league)[0]!;
  return {
    user: { username: own.user_name, avatar: own.avatar, score },
    partner: { username: friend.user_name, avatar: friend.avatar, score: friendScore },
  };
}

function lastDays(call: Call) {
  const score = scoreOf(call.learner);
  const both = duel(call, score, FRIEND_SCORE);
  const friend = both.partner.username;
  return {
    title:
      score > FRIEND_SCORE
        ? `Bảy ngày qua bạn học đều hơn ${friend}. Giữ vững phong độ nhé!`
        : `Bảy ngày qua ${friend} học đều hơn bạn. Mình đuổi kịp nhé!`,
    ...both,
  };
}

/** The friend's invitation for today, unless the learner has already seen it. */
export function meetNudge(call: Call): (HomePopup & NudgePopup) | undefined {
  const { learner } = call;
  const lesson = isNudgeDue(learner) && suggestedLesson(learner);
  if (!lesson) return undefined;
  learner.nudgedOn = today();
  const { lesson_id, type, access_type, has_outline, thumbnail } = lessonCard(call, lesson);
  return {
    type: 'NUDGE_PARTNER_SUGGEST_LESSON',
    lesson_id,
    access_type,
    thumbnail,
    data: {
      lesson: {
        lesson_id,
        lesson_type: type,
        has_outline,
        lesson_name: lesson.english,
        lesson_description: lesson.vietnamese,
      },
      detail: lastDays(call),
    },
  };
}
