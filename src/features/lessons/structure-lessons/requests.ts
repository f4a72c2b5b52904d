import { getLesson, getResult, lessonShape } from '#/features/lessons/lesson-base/requests';
import { request } from '#/store/request';

import type { LearnedStructure, StructLessonData } from './step';

export const createPhrase = request('CREATE_PHRASE', {
  send: getLesson<StructLessonData>,
  shape: lessonShape(),
});

export const requestResultStruct = request('REQUEST_RESULT_STRUCT', {
  send: getResult<LearnedStructure>,
});
