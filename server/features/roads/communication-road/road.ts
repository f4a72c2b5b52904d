import type { SuggestLesson, TopicLesson } from '../../../../src/features/course/learn-feed/topics';
import type {
  SituationHomeReply,
  TopicRecord,
} from '../../../../src/features/roads/communication-road/road';
import type { Learner } from '../../../core/learner';
import { pictureOf, type Asker } from '../../../core/media';
import { doneLessons, progressOf } from '../../../core/progress';
import {
  LEVEL_NAMES,
  talkStages,
  type Lesson,
  type LessonType,
  type TalkStage,
  type Topic,
} from '../../../course/topics';
import { studiedTopics } from '../../gym/topic-review/list';
import { hasOutline } from '../../study/study-lessons/coffee/lessons';
import {
  lessonCard,
  lessonsBefore,
  levelAhead,
  nextLesson,
} from '../../study/study-lessons/next-lesson';
import { EXCUSES } from '../../talks/ai-tutor/outline';
import { levelProgress } from '../../tests/certificates/level-certificates';
import { levelTests } from '../../tests/certificates/levels';

export const LABELS: Record<LessonType, string> = {
  LEARN: 'Học câu mới',
  VIDEO: 'Xem video',
  PRODUCE: 'Nói thành câu',
  PRACTICE: 'Ôn tập',
  GPT_PRODUCE: 'Trò chuyện với AI',
  SALE_PRODUCE: 'Mua bán với AI',
  DELIBERATE_PRACTICE: 'Luyện sâu với AI',
};

const isExercise = ({ type }: Lesson) => type !== 'LEARN' && type !== 'VIDEO';

/** How much of these topics is done, in percent. */
export function doneShare(learner: Learner, topics: Topic[]) {
  const done = doneLessons(learner);
  const lessons = topics.flatMap((topic) => topic.lessons);
  return Math.round((lessons.filter(({ id }) => done.has(id)).length / lessons.length) * 100);
}

export const isBegun = (learner: Learner, topic: Topic) => doneShare(learner, [topic]) > 0;

function suggestLesson(asker: Asker, road = talkStages): SuggestLesson | undefined {
  const { learner } = asker;
  const next = nextLesson(learner, road);
  if (!next) return undefined;
  const { topic, lesson } = next;
  const is_continue = isBegun(learner, topic);
  return {
    lesson_id: lesson.id,
    lesson_name: lesson.english,
    lesson_name_vi: lesson.vietnamese,
    thumbnail: pictureOf(asker, `lesson-${lesson.picture}`),
    topic_id: topic.id,
    access_type: lesson.access,
    lesson_type: lesson.type,
    has_outline: hasOutline(lesson),
    is_continue,
    is_first_lesson: !progressOf(learner).lessons.length,
    button_text: is_continue ? 'Học tiếp' : 'Bắt đầu học',
  };
}

export function topicItem(asker: Asker, topic: Topic, stage: TalkStage): TopicRecord {
  const done = doneLessons(asker.learner);
  return {
    id: topic.id,
    name: topic.name,
    thumbnail: pictureOf(asker, `topic-${topic.picture}`),
    level: stage.level,
    progress: topic.lessons.map(({ id }) => done.has(id)),
    status: topic.status,
  };
}

function targetLevel(asker: Asker, road: TalkStage[]) {
  const ahead = levelAhead(asker.learner, road);
  const test = levelTests.find(({ level }) => level === ahead);
  if (!test) return undefined;
  const { level } = test;
  return {
    level_badge: pictureOf(asker, `badge-${level.toLowerCase()}`),
    level,
    level_description: LEVEL_NAMES[level],
    progress: levelProgress(asker, test),
  };
}

/**
 * The entry to a review of sentence patterns, once the learner has studied a topic. It has no `background`
 * or `avatar`, because the talk of each topic sends its own.
 */
const structurePractice = ({ learner }: Asker) =>
  studiedTopics(learner).length ? { bot_error_response: EXCUSES } : undefined;

/** The reply with the whole road, as the road's home screen shows it. */
export const homeReply = (asker: Asker, road = talkStages): SituationHomeReply => ({
  stages: road.map((stage, index) => ({
    name: stage.name,
    stage_order_view: `Chặng ${index + 1}`,
    topics: stage.topics.map((topic) => topicItem(asker, topic, stage)),
  })),
  suggest_lesson: suggestLesson(asker, road),
  structure_practice: structurePractice(asker),
  popups: [],
  target_level_progress: targetLevel(asker, road),
  is_show_switch_classify_button: true,
  is_show_button_search_topic: true,
  is_show_support_chat_box: true,
  is_show_year_end_review_signal: !!asker.learner.yearReview?.is_show_year_end_review_signal,
  is_show_learning_energy_entry: false,
  is_show_learning_by_choice_entry: false,
});

export function lessonItems(asker: Asker, topic: Topic, road = talkStages): TopicLesson[] {
  const done = doneLessons(asker.learner);
  const current = nextLesson(asker.learner, road)?.lesson;
  const statusOf = (lesson: Lesson) => {
    if (done.has(lesson.id)) return 'DONE';
    if (lesson.id === current?.id) return 'CURRENT';
    return lessonsBefore(asker.learner, topic, lesson).length ? 'LOCK' : 'OPEN';
  };
  const firstExercise = topic.lessons.find(isExercise);
  const group = {
    group_title: 'Luyện tập',
    group_icon: pictureOf(asker, 'lesson-chat'),
  };
  return topic.lessons.map((lesson, index) => ({
    ...lessonCard(asker, lesson),
    status: statusOf(lesson),
    lesson_number: index + 1,
    description: LABELS[lesson.type],
    ...(lesson === firstExercise && group),
  }));
}
