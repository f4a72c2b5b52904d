import type { TopicSearchReply } from '../../../../src/features/roads/communication-road/requests';
import type { Call } from '../../../core/call';
import { holds, keywordIn } from '../../../core/search';
import { talkStages, topicsOf, type TalkStage, type Topic } from '../../../course/topics';
import { nextLesson } from '../../study/study-lessons/next-lesson';
import { topicItem } from './road';

/** The number of topics that are suggested before the learner has searched for anything. */
const SUGGESTIONS = 10;

const wordsOf = ({ lessons }: Topic, stage: TalkStage) =>
  [stage.name, ...lessons.flatMap(({ english, vietnamese }) => [english, vietnamese])].join(' ');

/** Finds topics by their names, followed by those whose stage or lessons contain the words. */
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
