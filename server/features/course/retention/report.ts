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

/** The number of weak sounds that the report has room for. */
const WEAK_SOUNDS = 3;

/** The learner's weakest sounds, as far as the pronunciation course has lessons for them. */
function soundsToPractise(learner: Learner, good: ReportedSound[]): ReportedSound[] {
  return soundScores(learner)
    .filter(({ phone_ipa }) => !good.some(({ ipa }) => ipa === phone_ipa))
    .flatMap(({ phone_ipa: ipa, score }) => {
      const lesson = soundCourse.find(({ sound }) => sound === ipa);
      return lesson ? { ipa, score, lesson_ipa_data: lessonItem(learner, lesson) } : [];
    })
    .slice(0, WEAK_SOUNDS);
}

/**
 * The daily report, which the learner finds in a bottle. It is about today, or about an earlier day on which
 * they spoke.
 */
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

/** The report that welcomes a learner back. It is about the last day before today on which they spoke. */
export const lastReport = (learner: Learner) =>
  report(
    learner,
    Object.keys(learner.spokenDays ?? {}).findLast((day) => day !== today()),
  );
