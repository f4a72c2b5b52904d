import type {
  PracticeExerciseSet,
  PracticeExerciseSummary,
  PracticeSearchResult,
  PracticeTopic,
  PracticeTopicDetail,
  PracticeTopicList,
} from '../../../../src/features/gym/topic-review/requests';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { holds, keywordIn } from '../../../core/search';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import type { Topic } from '../../../course/topics';
import { earnOnce } from '../../league/weekly-league/earnings';
import { EXERCISES, exercisesOf, topicOfExercise } from './exercises';
import {
  finishReview,
  isAllReviewed,
  isReviewed,
  listedTopics,
  openTopic,
  otherTopics,
  reviewOf,
  studiedTopics,
} from './list';

const topicItem = (call: Call, topic: Topic): PracticeTopic => ({
  topic_id: topic.id,
  title: topic.category,
  topic_name: topic.name,
  topic_thumbnail: pictureOf(call, `topic-${topic.picture}`),
});

function currentTopic(call: Call): PracticeTopicDetail {
  const topic = openTopic(call.learner, call.query.topic_id);
  return {
    current_topic: topicItem(call, topic),
    question: 'Bạn muốn <b>ôn lại</b> tình huống này thế nào?',
    practice_types: [
      {
        type: 'CONVERSATION',
        title: 'Trò chuyện với Quibo',
        description: 'Dùng những câu đã học trong một cuộc trò chuyện',
        icon: pictureOf(call, 'quibo-speaking'),
      },
      {
        type: 'EXERCISE',
        title: 'Làm bài tập',
        description: 'Sáu bài ngắn: nghĩa của câu, nghe và sắp xếp',
        icon: pictureOf(call, 'quibo-thinking'),
        is_current_type: true,
      },
    ],
    button_text: 'Bắt đầu',
    flexible_practice_ab_type: 'B',
  };
}

const exercises = (call: Call): PracticeExerciseSet => ({
  practice_details: exercisesOf(openTopic(call.learner, call.query.topic_id), mediaFor(call)),
  turn_play: nextTurn(call.learner),
});

/** Saves an exercise. The last one of a run completes the review of its topic. */
function saveExercise({ learner, body }: Call) {
  const id = Number(body.practice_detail_id);
  const topic = listedTopics(learner).find((each) => each.id === topicOfExercise(id));
  if (!topic) return {};
  const run = (reviewOf(learner).runs[Number(body.turn_play)] ??= []);
  if (!run.includes(id)) run.push(id);
  if (run.length >= EXERCISES) finishReview(learner, topic.id);
  return {};
}

/** The points for one run. */
const POINTS = 15;

function summary({ learner, query }: Call): PracticeExerciseSummary {
  const { activity_score } = earnOnce(learner, `topic-review/${query.turn_play}`, POINTS);
  return {
    activity_score,
    bonus_score: 0,
    motivation: {
      header: 'Ôn đâu nhớ đó!',
      description: 'Những câu này sẽ bật ra thật nhanh khi bạn cần đến chúng.',
    },
    buttons: [
      isAllReviewed(learner)
        ? { type: 'END_FLOW', button_text: 'Hoàn thành' }
        : { type: 'NEXT_TOPIC', button_text: 'Ôn tình huống tiếp theo' },
    ],
  };
}

function topicList(call: Call): PracticeTopicList {
  const { learner } = call;
  const canAdd = otherTopics(learner).length > 0;
  const review = reviewOf(learner);
  const isNew = canAdd && !review.hasSeenTooltip;
  if (isNew) review.hasSeenTooltip = true;
  return {
    title: 'Danh sách ôn tập',
    description: 'Ôn lại tình huống đã học để nói trôi chảy hơn.',
    topics: listedTopics(learner).map((topic) => ({
      ...topicItem(call, topic),
      is_done: isReviewed(learner, topic),
    })),
    is_show_add_topic_button: canAdd,
    ...(isNew && { add_topic_tooltip: { text: 'Thêm tình huống bạn muốn ôn ở đây nhé!' } }),
  };
}

function search(call: Call): PracticeSearchResult {
  const keyword = keywordIn(call);
  return {
    communicate_topic: otherTopics(call.learner)
      .filter(({ name, category }) => holds(`${name} ${category}`, keyword))
      .map((topic) => topicItem(call, topic)),
  };
}

export const topicReview: Routes = {
  'GET /kivo/api/v1/communicate/practice_structure/current_topic': currentTopic,
  'GET /kivo/api/v1/communicate/practice_structure/exercise': exercises,
  'POST /kivo/api/v1/communicate/practice_structure/exercise_result': saveExercise,
  'GET /kivo/api/v1/communicate/practice_structure/exercise_summary': summary,
  'GET /kivo/api/v1/communicate/practice_structure/topics': topicList,
  'GET /kivo/api/v1/communicate/practice_structure/topics/search': search,

  'POST /kivo/api/v1/communicate/practice_structure/add_topic': (call) => {
    const topic = studiedTopics(call.learner).find(({ id }) => id === Number(call.body.topic_id));
    if (!topic) throw new Refusal(100, 'Bạn chưa học tình huống này.');
    const { topics } = reviewOf(call.learner);
    if (!topics.includes(topic.id)) topics.push(topic.id);
    return {};
  },
};
