import type {
  IpaDetailResult,
  IpaLessonDetail,
  IpaLessonSummary,
  IpaOutline,
} from '#/features/sounds/pronunciation/newer-course';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

const COURSE = '/kivo/api/v2/ipa';
const SAVE = `${COURSE}/save_detail_result`;

interface LessonId {
  lesson_id?: Id;
}

export const getOutlineIpa = request('GET_OUTLINE_IPA', {
  send: afterSaves((data: LessonId) => api.getLearn<IpaOutline>(`${COURSE}/outline`, data)),
  shape: (v) => v.object({ groups: records(v) }),
});

export const getDetailLessonIpa = request('GET_DETAIL_LESSON_IPA', {
  send: afterSaves((data: LessonId) =>
    api.getLearn<IpaLessonDetail>(`${COURSE}/detail_data`, data),
  ),
  shape: (v) => v.object({ data: records(v) }),
});

export const saveResultIpa = progressRequest('SAVE_RESULT_IPA', (result: IpaDetailResult) =>
  GlobalVariable.accessToken ? api.authPostLearn(SAVE, result) : api.postLearn(SAVE, result),
);

export const getSummaryIpaExtend = request('SUMMARY_IPA_EXTEND', {
  send: afterSaves((data: LessonId) =>
    api.getLearn<IpaLessonSummary>(`${COURSE}/lesson_summary`, data),
  ),
  shape: (v) => v.object({}),
});
