import type { LockState } from '../../../../src/features/roads/communication-road/topics/lock-state';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { flowOf } from '../../../core/newcomers';
import { progressOf } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { findLesson, talkStages, topicsOf } from '../../../course/topics';
import { leaveMissions, missionsEntry } from '../../course/missions/discovery';
import { firstSuggestion, firstTopic } from '../../onboarding/onboarding-lesson/first-lesson';
import { lessonCard, lessonsBefore } from '../../study/study-lessons/next-lesson';
import { firstTalkPopup } from '../../talks/video-talk/first-talk';
import { greeting, isOwnLessonsOffered } from './popups';
import { homeReply, lessonItems } from './road';
import { searchTopics } from './topic-search';

/**
 * The lesson to which the onboarding leads. Only the request of the onboarding, which has no `is_open_app`,
 * gets it. As long as a reply contains this lesson, the app locks all others.
 *
 * Undefined if the learner has already done a lesson, or if their onboarding leads to the other road.
 */
function onboardTopic(call: Call) {
  const [stage] = talkStages;
  const [topic] = stage?.topics ?? [];
  if (call.query.is_open_app || !topic || progressOf(call.learner).lessons.length) return undefined;
  if (flowOf(call.learner)?.road === 'TU_VUNG') return undefined;
  return {
    stage_name: stage?.name,
    name: topic.name,
    button_text: 'Học ngay',
    thumbnail: pictureOf(call, `topic-${topic.picture}`),
    current_lesson: { lesson_id: topic.lessons[0]?.id },
  };
}

function lockState(call: Call): LockState {
  const found = findLesson(Number(call.query.lesson_id));
  if (!found) throw new Refusal(100, 'Không tìm thấy bài học này.');
  const { topic, lesson } = found;
  const before = lessonsBefore(call.learner, topic, lesson);
  return {
    number_of_remaining_lesson: before.length,
    suggest_lesson: lessonCard(call, before[0] ?? lesson),
  };
}

export const communicationRoad: Routes = {
  'GET /kivo/api/v1/communicate/topics': (call) => {
    leaveMissions(call.learner);
    const home = homeReply(call);
    const first = firstTopic(call);
    const popup = first ? firstTalkPopup(call) : greeting(call);
    return {
      ...home,
      onboard_topic: first ?? onboardTopic(call),
      popups: popup ? [popup] : [],
      // Newcomers are led to the first lesson of their onboarding.
      suggest_lesson: first ? firstSuggestion(call) : home.suggest_lesson,
      // Absent until a newcomer has begun their first lesson. Also absent when the onboarding requests the
      // road, because the learner doesn't see it yet.
      discovery_mission_entry_button_type:
        first || !call.query.is_open_app ? undefined : missionsEntry(call.learner),
      is_show_learning_by_choice_entry: isOwnLessonsOffered(call.learner),
    };
  },

  // The app also sends this request without a topic, and then gets an empty list.
  'GET /kivo/api/v1/communicate/lessons': (call) => {
    leaveMissions(call.learner);
    const topic = topicsOf(talkStages).find(({ id }) => id === Number(call.query.topic_id));
    return { lessons: topic ? lessonItems(call, topic) : [] };
  },

  'GET /kivo/api/v1/communicate/topics/search': searchTopics,
  'GET /kivo/api/v1/communicate/practice_lesson_lock_state': lockState,
};
