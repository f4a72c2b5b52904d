import type {
  DailyPoint,
  IpaLearnData,
  SoundStatistic,
} from '../../../../src/features/account/accounts/store/statistic';
import type { Learner } from '../../../core/learner';
import type { SpokenDay } from '../../../speech/spoken';
import { soundCourse } from '../../sounds/sound-lessons/course';
import { lessonItem } from '../../sounds/sound-lessons/list';

/** A card names at most this many of the best sounds, and of the weakest. */
const NAMED = 3;

const toPercent = ({ count, total }: SpokenDay['takes']) => Math.round((total / count) * 100);

/** The average score of a day, in percent. 0 for a day without a take. */
export const scoreOf = ({ takes }: SpokenDay) => (takes.count ? toPercent(takes) : 0);

/** How a value has changed. Empty without an earlier value, or if both are equal. */
export const changeSince = (now: number, before?: number): DailyPoint =>
  before && now !== before
    ? { change_direction: now > before ? 'up' : 'down', score_change: Math.abs(now - before) }
    : {};

/** The learner's sounds with their scores on each day, the weakest sound first. */
function soundsOf({ spokenDays = {} }: Learner) {
  const days = Object.values(spokenDays);
  const signs = new Set(days.flatMap(({ sounds }) => Object.keys(sounds)));
  return [...signs]
    .map((ipa) => {
      const tries = days.flatMap(({ sounds }) => sounds[ipa] ?? []);
      const count = tries.reduce((sum, day) => sum + day.count, 0);
      const total = tries.reduce((sum, day) => sum + day.total, 0);
      return { ipa, score: toPercent({ count, total }), byDay: tries.map(toPercent) };
    })
    .sort((a, b) => a.score - b.score);
}

/** The overall score of each sound, and by how much it has improved since the first day. */
export const soundScores = (learner: Learner) =>
  soundsOf(learner).map(({ ipa, score, byDay }) => ({
    phone_ipa: ipa,
    score,
    better_percent: Math.max(0, (byDay.at(-1) ?? 0) - (byDay[0] ?? 0)),
  }));

export function soundStatistic(learner: Learner): SoundStatistic {
  const sounds = soundsOf(learner).map(({ ipa, score }) => ({ ipa, score }));
  // No sound is in both lists, even if there are only a few.
  const weak = Math.min(NAMED, Math.floor(sounds.length / 2));
  const takes = Object.values(learner.spokenDays ?? {}).filter((day) => day.takes.count);
  const scores = takes.map(scoreOf);
  return {
    average_score: Math.round(scores.reduce((sum, score) => sum + score, 0) / (scores.length || 1)),
    good_ipa: sounds.slice(weak).slice(-NAMED).reverse(),
    bad_ipa: sounds.slice(0, weak),
  };
}

/**
 * The weakest sounds, each compared with the previous day on which the learner said it. Also suggests a
 * lesson, for the weakest sound that has one.
 */
export function soundProgress(learner: Learner): {
  [Key in keyof IpaLearnData]: IpaLearnData[Key] | null;
} {
  const sounds = soundsOf(learner);
  const weakest = sounds.slice(0, NAMED);
  if (!weakest[0]) return { data: null, lesson_ipa_data: null };
  const [lesson] = sounds.flatMap(
    ({ ipa }) => soundCourse.find(({ sound }) => sound === ipa) ?? [],
  );
  return {
    data: weakest.map(({ ipa, byDay }) => {
      const [before, now = 0] = [byDay.at(-2), byDay.at(-1)];
      return { text: ipa, score: now, ...changeSince(now, before) };
    }),
    lesson_ipa_data: lesson ? lessonItem(learner, lesson) : null,
  };
}
