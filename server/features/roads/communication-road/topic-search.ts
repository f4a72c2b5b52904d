import type { TopicSearchReply } from '../../../../src/features/study/study-requests/actions';
import type { Call } from '../../../core/call';
import { talkStages, topicsOf, type TalkStage, type Topic } from '../../../course/topics';
import { nextLesson, topicItem } from './road';

/** How many topics are offered to somebody who hasn't said what to look for. */
const SUGGESTIONS = 10;

/** Without capitals, accents and signs, as people type in a hurry. */
const plain = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/đ/g, 'd')
    .replace(/[^a-z0-9 ]/g, '');

/** Whether a word of the text begins so, and those after it follow. */
export const holds = (text: string, keyword: string) => ` ${plain(text)}`.includes(` ${keyword}`);

/** The app writes four signs in the way of an address, and then all of them once more. */
export const keywordIn = ({ query }: Call) =>
  plain((query.keyword ?? '').replace(/%(5F|5B|5D|25)/gi, decodeURIComponent)).trim();

const wordsOf = ({ lessons }: Topic, stage: TalkStage) =>
  [stage.name, ...lessons.flatMap(({ english, vietnamese }) => [english, vietnamese])].join(' ');

/** Finds topics by their names, and after those the ones whose lessons hold the words. */
export function searchTopics(call: Call): TopicSearchReply {
  const { category } = call.query;
  const keyword = keywordIn(call);
  const all = talkStages.flatMap((stage) => stage.topics.map((topic) => ({ stage, topic })));
  const offered = all.filter(({ topic }) => !category || topic.category === category);
  const named = offered.filter(({ topic }) => holds(topic.name, keyword));
  const holding = offered.filter(
    (each) => !named.includes(each) && holds(wordsOf(each.topic, each.stage), keyword),
  );
  const current = nextLesson(call.learner)?.topic;
  const start = Math.max(
    0,
    all.findIndex(({ topic }) => topic === current),
  );
  const found =
    keyword || category ? [...named, ...holding] : all.slice(start, start + SUGGESTIONS);
  return {
    topics: found.map(({ topic, stage }) => ({
      ...topicItem(call, topic, stage),
      stage_name: stage.name,
    })),
    categories: [...new Set(topicsOf(talkStages).map((topic) => topic.category))].map((name) => ({
      name,
    })),
  };
}
