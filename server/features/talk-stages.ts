import type { StageListResponse } from '../../src/features/learn-feed/store/road';
import { talkStages, topicsOf } from '../course/topics';
import type { Asker } from '../media';
import { doneShare, isBegun, nextLesson, topicItem } from './communication-road';

declare module '../learners' {
  interface Learner {
    /** The topic that the learner chose to go on with. */
    situation?: number;
  }
}

/** The communication road as the list of stages has it. */
export function talkStageList(asker: Asker): StageListResponse {
  const { learner } = asker;
  const chosen = topicsOf(talkStages).find(({ id }) => id === learner.situation);
  const topic = chosen ?? nextLesson(learner)?.topic;
  const place = talkStages.findIndex(({ topics }) => topic && topics.includes(topic));
  return {
    branch_type: 'GIAO_TIEP',
    branch_name: 'Lộ trình giao tiếp',
    stages: talkStages.map((stage, index) => ({
      id: index + 1,
      stage_name: stage.name,
      description: `Trình độ ${stage.level}`,
      stage_order: index + 1,
      stage_progress: doneShare(learner, stage.topics),
      is_lock: false,
      situations: stage.topics.map((each) => ({
        ...topicItem(asker, each, stage),
        title: each.category,
        is_lock: each.status === 'UPCOMING',
        is_lock_register: each.lessons.every(({ access }) => access !== 'DEVICE'),
      })),
    })),
    // At the end of the road there is no current topic.
    ...(topic && {
      current_stage_id: place + 1,
      current_stage_index: place,
      current_situation_id: topic.id,
      current_situation_index: talkStages[place]?.topics.indexOf(topic),
      is_continue_current_situation: isBegun(learner, topic),
    }),
  };
}
