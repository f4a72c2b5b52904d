import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { reportProblem } from '#/services/problems';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import {
  onRequestGetListen,
  onRequestResultFinishLearn,
  onSaveResultLearnListen,
} from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/problems');
jest.mock('#/components/toasts/toast-facade');

beforeAll(() => startStore([{ slices: flagSlices }]));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});
afterEach(() => jest.useRealTimers());

const STEP = 'POST /kivo/api/v1/gym/course/listening/lesson-detail';
const END = 'POST /kivo/api/v1/gym/course/listening/lesson/lesson-complete';

const saveStep = (course_lesson_detail_id: number) =>
  store.dispatch(
    onSaveResultLearnListen({
      data: { score: 100, type_learn: 'NGHE_HIEU_2', course_lesson_detail_id },
    }),
  );

const endLesson = (level_mission_user_id: number | null = null) => {
  const onSuccess = jest.fn();
  const data = { level_mission_user_id, consecutive_correct_answers: 1 };
  store.dispatch(onRequestResultFinishLearn({ data, onSuccess }));
  return onSuccess;
};

const paths = () => sent().map(({ what }) => what);

it.each([
  ['comes through at last', () => serve()],
  ['is lost for good', () => serveFailure()],
])('ends a lesson only when its last save %s', async (_, answerAgain) => {
  serve();
  serveFailure();
  answerAgain();
  serve({ score: 80 });
  saveStep(1);
  saveStep(2);
  const onSuccess = endLesson();

  await jest.advanceTimersByTimeAsync(999);
  expect(paths()).toEqual([STEP, STEP]);
  await jest.advanceTimersByTimeAsync(1);
  expect(paths()).toEqual([STEP, STEP, STEP, END]);
  expect(onSuccess).toHaveBeenCalledWith({ score: 80 });
});

it('tells the road of a mission that is done, and of no other lesson', async () => {
  for (const mission of [null, 9]) {
    serve({ score: 80 });
    endLesson(mission);
    await jest.advanceTimersByTimeAsync(0);
    expect(store.getState().render.isRenderLearnFeed).toBe(!!mission);
  }
});

it('reports no fault of the app where a campaign opens the player without a lesson', async () => {
  serveFailure(404);
  await expect(ask(onRequestGetListen, {})).rejects.toMatchObject({ status: 404 });
  expect(reportProblem).not.toHaveBeenCalled();
});
