import type { Learner } from '../../../core/learner';
import { doneLessons } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import { talkStages, topicsOf, type Lesson, type Topic } from '../../../course/topics';
import { learnLessonsOf } from '../../study/study-lessons/course/taught';

interface ReviewList {
  /** The ids of the topics on the learner's list. */
  topics: number[];
  /** The reviewed topics, the latest one last. */
  done: number[];
  /** The ids of the exercises that are done in each run, by the run's `turn_play`. */
  runs: Record<number, number[]>;
  hasSeenTooltip?: true;
}

declare module '../../../core/learner' {
  interface Learner {
    review?: ReviewList;
  }
}

/** The number of topics that are on the list at first. The learner can add others. */
const PROPOSED = 3;

const all = topicsOf(talkStages);

/** The topics in which the learner has been taught every sentence. The last one on the road comes first. */
export function studiedTopics(learner: Learner) {
  const done = doneLessons(learner);
  const isTaught = (lessons: Lesson[]) =>
    lessons.length > 0 && lessons.every(({ id }) => done.has(id));
  return all.filter((topic) => isTaught(learnLessonsOf(topic))).reverse();
}

export function reviewOf(learner: Learner) {
  const review = (learner.review ??= { topics: [], done: [], runs: {} });
  if (!review.topics.length) {
    review.topics = studiedTopics(learner)
      .slice(0, PROPOSED)
      .map(({ id }) => id);
  }
  return review;
}

export const listedTopics = (learner: Learner) =>
  reviewOf(learner).topics.flatMap((id) => all.find((topic) => topic.id === id) ?? []);

export const otherTopics = (learner: Learner) => {
  const { topics } = reviewOf(learner);
  return studiedTopics(learner).filter(({ id }) => !topics.includes(id));
};

export const isReviewed = (learner: Learner, { id }: Topic) => reviewOf(learner).done.includes(id);

/**
 * The first topic that is still to be reviewed, or else the one that was reviewed longest ago. Once all are
 * reviewed, topics that the learner has studied since join the list.
 */
function nextTopic(learner: Learner) {
  const { topics, done } = reviewOf(learner);
  const others = otherTopics(learner).slice(0, PROPOSED);
  if (isAllReviewed(learner)) topics.push(...others.map(({ id }) => id));
  return listedTopics(learner).toSorted((a, b) => done.indexOf(a.id) - done.indexOf(b.id))[0];
}

/** The topic with this id or, if the learner hasn't studied it, the next one to review. */
export function openTopic(learner: Learner, id: unknown) {
  const topic = id ? studiedTopics(learner).find((each) => each.id === Number(id)) : undefined;
  const found = topic ?? nextTopic(learner);
  if (!found) throw new Refusal(100, 'Bạn học xong một bài rồi mình ôn lại nhé.');
  return found;
}

export function finishReview(learner: Learner, topicId: number) {
  const review = reviewOf(learner);
  review.done = [...review.done.filter((id) => id !== topicId), topicId];
}

export const isAllReviewed = (learner: Learner) =>
  listedTopics(learner).every((topic) => isReviewed(learner, topic));
