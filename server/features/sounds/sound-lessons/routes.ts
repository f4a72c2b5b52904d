import type {
  IpaLessonList,
  IpaQuestionSet,
} from '../../../../src/features/sounds/pronunciation/course';
import type {
  IpaLessonDetail,
  IpaLessonSummary,
} from '../../../../src/features/sounds/pronunciation/newer-course';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { accountNeeded, Refusal } from '../../../core/refusal';
import { forAnyone, type Routes } from '../../../core/routes';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import { soundCourse } from './course';
import { currentSoundLesson, lessonItem, needsSoundAccount } from './list';
import { NEWER_LESSON, NEWER_TITLE, newerItems, newerOutline } from './newer-lesson';
import { saveSoundResult } from './progress';
import { questionSet } from './question-set';
import { partOf } from './questions';

declare module '../../../core/learner' {
  interface Learner {
    hasSoundSurvey?: true;
  }
}

const lessonList = (call: Call): IpaLessonList => ({
  ipa_lessons: soundCourse.map((lesson) => lessonItem(call.learner, lesson)),
  extend_ipa: {
    lesson_id: NEWER_LESSON,
    description: 'BÀI HỌC MỚI',
    title: NEWER_TITLE,
    button_text: 'Học thử',
    background_avatar: pictureOf(call, 'quibo-speaking'),
  },
  current_lesson_id: currentSoundLesson(call.learner).id,
});

function questions(call: Call): IpaQuestionSet {
  const { learner, query } = call;
  const lesson = soundCourse.find(({ id }) => id === Number(query.lesson_id));
  const part = partOf(query.type_learn);
  if (!lesson || !part) throw new Refusal(100, 'Không tìm thấy bài học này.');
  if (needsSoundAccount(learner, lesson)) throw accountNeeded();
  return questionSet(call, lesson, part);
}

/** Makes a route of the newer course. That course has only one lesson, so any other id is refused. */
const newer = <Data>(answer: (call: Call) => Data) =>
  forAnyone((call) => {
    const id = call.query.lesson_id ?? call.body.lesson_id;
    if (Number(id) !== NEWER_LESSON) throw new Refusal(100, 'Không tìm thấy bài học này.');
    return answer(call);
  });

const detail = (call: Call): IpaLessonDetail => ({
  lesson_id: NEWER_LESSON,
  turn_play: nextTurn(call.learner),
  data: newerItems(mediaFor(call)),
  drop_survey: { type: 'IPA_DROP_SURVEY', screen: 'IPA_STACK', feature: 'ipa_course_extend_drop' },
});

function saveItem({ learner, body }: Call) {
  learner.soundItems = [...new Set([...(learner.soundItems ?? []), Number(body.lesson_detail_id)])];
  return {};
}

function summary(call: Call): IpaLessonSummary {
  const isFirst = !call.learner.hasSoundSurvey;
  call.learner.hasSoundSurvey = true;
  return {
    title: 'Xong bài về hai âm “i” rồi!',
    description: 'Gặp từ mới, hãy thử đoán xem đó là /iː/ dài hay /ɪ/ ngắn nhé.',
    ...(isFirst && { survey: { url: mediaFor(call).survey(), type: 'IPA_SURVEY' } }),
  };
}

export const soundLessons: Routes = {
  'GET /kivo/api/v1/gym/ipa/lesson': lessonList,
  'GET /kivo/api/v1/gym/ipa/question': questions,
  'POST /kivo/api/v1/gym/ipa/save-result': ({ learner, body }) => {
    saveSoundResult(learner, body);
    return {};
  },

  'GET /kivo/api/v2/ipa/outline': newer((call) => newerOutline(call.learner, mediaFor(call))),
  'GET /kivo/api/v2/ipa/detail_data': newer(detail),
  'POST /kivo/api/v2/ipa/save_detail_result': newer(saveItem),
  'GET /kivo/api/v2/ipa/lesson_summary': newer(summary),
};
