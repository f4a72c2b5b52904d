import { isGuest, type Learner } from '../../../core/learner';
import { doneLessons } from '../../../core/progress';
import { openTopicsOf, talkStages, type Topic } from '../../../course/topics';
import {
  passOf,
  resultsOf,
  spokenTests,
  type SpokenTest,
  type TestLevel,
} from '../spoken-test/tests';

export type LevelTest = SpokenTest & { level: TestLevel };

export const levelTests = spokenTests.filter((test): test is LevelTest => !!test.level);

/** The topics of a level, without those that the course doesn't contain yet. */
export const topicsOfLevel = (level: TestLevel) =>
  openTopicsOf(talkStages.filter((stage) => stage.level === level));

/** The lessons that a learner has to complete before the level's test. Talks with the tutor are optional. */
export const neededLessons = (topics: Topic[]) =>
  topics.flatMap(({ lessons }) => lessons).filter(({ type }) => type !== 'GPT_PRODUCE');

export function openTopics(learner: Learner, level: TestLevel) {
  const done = doneLessons(learner);
  return topicsOfLevel(level).filter((topic) =>
    neededLessons([topic]).some(({ id }) => !done.has(id)),
  );
}

const isNext = (learner: Learner, { id }: LevelTest) =>
  levelTests.find((test) => !passOf(learner, test.id) && openTopics(learner, test.level).length)
    ?.id === id;

export function testStatus(learner: Learner, test: LevelTest) {
  if (isGuest(learner)) return 'DISABLED';
  if (passOf(learner, test.id)) return 'COMPLETED';
  if (!openTopics(learner, test.level).length) {
    return resultsOf(learner, test.id).length ? 'RE_TEST' : 'ENABLE';
  }
  return isNext(learner, test) ? 'DISABLED_PROGRESS' : 'DISABLED';
}
