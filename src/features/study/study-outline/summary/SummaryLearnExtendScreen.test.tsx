import { fireEvent, screen } from '@testing-library/react-native';

import { toastRef } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import { playSound } from '#/platform/playback/sound';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import type { ExtendedLessonResult } from '../records';
import SummaryLearnExtendScreen from './SummaryLearnExtendScreen';

jest.mock('#/platform/playback/sound');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const EXTENDED = 'SUMMARY_LEARN_EXTEND_SCREEN';
const LESSON = { lesson_id: 5, turn_play: 3 };

async function open(plan: OfPlan = {}) {
  renderRoute(EXTENDED, SummaryLearnExtendScreen, { ...LESSON, ...plan });
  await wait();
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

const guided = { type: 'DELIBERATE_PRACTICE', lesson_id: 6, has_outline: true };
it.each<[ExtendedLessonResult['next_lesson'], string[], object]>([
  [guided, ['BOTTOM_TAB', 'PRACTICE_STACK'], { data: guided }],
  [
    { type: 'LEARN', lesson_id: 6, has_outline: true },
    ['BOTTOM_TAB', 'COMMUNICATE_OUTLINE_SCREEN'],
    { lesson_id: 6 },
  ],
  [{ lesson_id: 6 }, ['BOTTOM_TAB', 'COMMUNICATE_STUDY_SCREEN'], { lesson_id: 6 }],
  [undefined, ['BOTTOM_TAB'], { screen: 'HOME_STACK' }],
])('with %j as the next lesson, leads to %j', async (next_lesson, routes, params) => {
  serve({ phrases: [{ word_data: { word: 'take away', word_vi: 'mang đi' } }, {}], next_lesson });
  await open();
  expect(sent()[0]?.query).toMatchObject({ lesson_id: '5', turn_play: '3' });
  expect(screen.getByText('Các cụm bạn đã học xong')).toBeTruthy();
  expect(screen.getByText('mang đi')).toBeTruthy();

  fireEvent.press(screen.getByText('Tiếp tục'));
  await wait();
  expect(stack()).toEqual(routes);
  expect(frontParams()).toMatchObject(params);
});

it('leads back to the plan that the lesson belongs to', async () => {
  serve({ next_lesson: guided });
  await open({ fromLearningPlan: true });
  fireEvent.press(screen.getByText('Tiếp tục'));
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB', 'FINISH_PLAN_SCREEN']);
});

it('praises the learner if the reply contains no phrases, but not if the request fails', async () => {
  serveFailure();
  await open();
  expect(screen.queryByText('Làm tốt lắm bạn ơi')).toBeNull();

  serve({});
  fireEvent.press(screen.getByText(/Bạn ấn thử lại nha/));
  await wait();
  expect(screen.getByText('Làm tốt lắm bạn ơi')).toBeTruthy();
  expect(screen.queryByText('Các cụm bạn đã học xong')).toBeNull();
});

it('plays a phrase until the learner leaves, and shows a message if it has no audio', async () => {
  const stop = jest.fn();
  jest.mocked(playSound).mockReturnValue({ stop });
  const onShow = jest.fn();
  toastRef({ onShow });
  const phrases = [{ word: 'take away', audio: 'a.mp3' }, { word: 'eat in' }];
  serve({ phrases: phrases.map((word_data) => ({ word_data })) });
  await open();
  fireEvent.press(screen.getByText('eat in'));
  expect(playSound).not.toHaveBeenCalled();
  expect(onShow).toHaveBeenCalledTimes(1);

  fireEvent.press(screen.getByText('take away'));
  expect(playSound).toHaveBeenCalledWith({ uri: 'a.mp3' }, expect.anything());
  expect(stop).not.toHaveBeenCalled();

  navigate('STORY_SCREEN');
  await wait();
  expect(stop).toHaveBeenCalled();
});
