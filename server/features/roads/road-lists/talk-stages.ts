import type { StageListResponse } from '../../../../src/features/course/learn-feed/store/road';
import type { Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { openTopicsOf, talkStages, topicsOf } from '../../../course/topics';
import { nextLesson } from '../../study/study-lessons/next-lesson';
import { doneShare, isBegun, topicItem } from '../communication-road/road';

declare module '../../../core/learner' {
  interface Learner {
    /** The id of the topic with which the learner has chosen to continue. */
    situation?: number;
  }
}

/** A stage is unlocked when more than this share of the previous one is done, in percent. */
const OPENS_AFTER = 50;

/** Whether a stage is locked. A stage that the learner has already begun is never locked. */
function isClosed(learner: Learner, index: number) {
  const before = talkStages[index - 1];
  return (
    !!before &&
    doneShare(learner, openTopicsOf([before])) <= OPENS_AFTER &&
    !talkStages[index]?.topics.some((topic) => isBegun(learner, topic))
  );
}

/** The communication road in the format of the list of stages. */
export function talkStageList(asker: Asker): StageListResponse {
  const { learner } = asker;
  const chosen = topicsOf(talkStages).find(({ id }) => id === learner.situation);
  const topic = chosen ?? nextLesson(learner)?.topic;
  const place = talkStages.findIndex(({ topics }) => topic && topics.includes(topic));
  return {
    branch_type: 'GIAO_TIEP',
    branch_name: 'Lộ trình giao tiếp',
    stages: talkStages.map((stage, index) => {
      // The stage with the current topic is always open, because the home screen leads to that topic.
      const is_lock = index !== place && isClosed(learner, index);
      return {
        id: index + 1,
        stage_name: stage.name,
        description: `Trình độ ${stage.level}`,
        stage_order: index + 1,
        stage_progress: doneShare(learner, openTopicsOf([stage])),
        is_lock,
        situations: openTopicsOf([stage]).map((each) => ({
          ...topicItem(asker, each, stage),
          title: each.category,
          is_lock,
          is_lock_register: each.lessons.every(({ access }) => access !== 'DEVICE'),
        })),
      };
    }),
    // At the end of the road, there may be no current topic.
    ...(topic && {
      current_stage_id: place + 1,
      current_stage_index: place,
      current_situation_id: topic.id,
      current_situation_index: openTopicsOf([talkStages[place]!]).indexOf(topic),
      is_continue_current_situation: isBegun(learner, topic),
    }),
  };
}
