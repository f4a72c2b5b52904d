import type { DailyReport, ReportedSound } from '../../../../src/features/course/retention/records';
import { today } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import {
  dateInWords,
  header,
  learnedSoFar,
  speakCount,
  weeklyProgress,
} from '../../profile/daily-profile/habits';
import { soundScores, soundStatistic } from '../../profile/profile-tab/sounds';
import { soundCourse } from '../../sounds/sound-lessons/course';
import { lessonItem } from '../../sounds/sound-lessons/list';

/** The report has room for three. */
const WEAK_SOUNDS = 3;

/** Of the weakest sounds, those that a lesson helps with. */
function soundsToPractise(learner: Learner, good: ReportedSound[]): ReportedSound[] {
  return soundScores(learner)
    .filter(({ phone_ipa }) => !good.some(({ ipa }) => ipa === phone_ipa))
    .flatMap(({ phone_ipa: ipa, score }) => {
      const lesson = soundCourse.find(({ sound }) => sound === ipa);
      return lesson ? { ipa, score, lesson_ipa_data: lessonItem(learner, lesson) } : [];
    })
    .slice(0, WEAK_SOUNDS);
}

/** What lies in the bottle: how today goes, or how the last day went on which somebody spoke. */
export function report(learner: Learner, day = today()): DailyReport {
  const { good_ipa: good = [] } = soundStatistic(learner);
  return {
    ...(day === today()
      ? header(learner)
      : { title: 'Nhìn lại lần học trước nhé!', date: dateInWords(day) }),
    summary_speak_count_data: speakCount(learner, day),
    cumulative_retention: learnedSoFar(learner),
    weekly_progress: weeklyProgress(learner),
    good_ipa: { title: 'Những âm bạn nói hay nhất', ipas: good },
    bad_ipa: { title: 'Những âm cần luyện thêm', ipas: soundsToPractise(learner, good) },
  };
}

/** Before the day's first lesson. */
export const lastReport = (learner: Learner) =>
  report(
    learner,
    Object.keys(learner.spokenDays ?? {}).findLast((day) => day !== today()),
  );
