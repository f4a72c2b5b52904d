import { fieldAction } from '#/store/fields';
import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { ListeningCourseReply, ListeningLessonEntry, ListeningStage } from '../course';
import type {
  ListenFinish,
  ListenFinishResult,
  ListeningLesson,
  ListenStepResult,
} from '../lesson';

export interface ListenState {
  /** Of the stage that was greeted last as newly opened, in the list of stages. */
  lastIndex: number | null;
}

export const onUpdateLastIndex = fieldAction<ListenState, 'lastIndex'>('UPDATE_LAST_INDEX');

export const onRequestGetListen = requestAction<{ lessonId?: Id }, ListeningLesson>(
  'REQUEST_GET_LISTEN',
);

export const onRequestGetListening = requestAction<{ stage_id?: Id }, ListeningCourseReply>(
  'REQUEST_GET_LISTENING',
);

export const onRequestGetListeningDetail = requestAction<
  { stage_id?: Id },
  { lessons?: ListeningLessonEntry[] }
>('REQUEST_GET_LISTENING_DETAIL');

export const onRequestGetListLevel = requestAction<
  { course_id: number },
  { stage_data?: ListeningStage[] }
>('REQUEST_GET_LIST_LEVEL');

export const onSaveResultLearnListen = requestAction<ListenStepResult>('SAVE_RESULT_LEARN_LISTEN');

/** Goes out when the saves of the steps have ended. */
export const onRequestResultFinishLearn = requestAction<ListenFinish, ListenFinishResult>(
  'REQUEST_RESULT_FINISH_LEARN',
);

/** The content of a mission, whatever its kind; the caller reads what that kind has. */
export const requestDataFromLearnFeed = requestAction<
  { level_mission_user_id: Id; learn_type?: string },
  ListeningLesson & Record<string, unknown>
>('REQUEST_DATA_FROM_LEARN_FEED');
