import { fireEvent, screen } from '@testing-library/react-native';

import { registerRef, toastRef } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import type { TopicSummary } from '../records';
import FinishStudyRolePlayingScreen from './FinishStudyRolePlayingScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/push/notification-permission', () => ({
  readNotificationPermission: async () => 'denied',
}));

const FINISH = 'FINISH_STUDY_ROLE_PLAYING_SCREEN';
const SUMMARY: TopicSummary = {
  done_lesson_number: 1,
  total_lesson_number: 4,
  situation_lesson: { lesson_id: 9, stage_id: 2 },
};
const NEXT = { lesson_id: 3, stage_id: 1, name_en: 'At the door' };

const onError = jest.fn();
const onRegister = jest.fn();
toastRef({ onShow: onError });
registerRef({ onShow: onRegister, onShowTitle: jest.fn() });

async function open(summary: TopicSummary) {
  serve(summary);
  renderRoute(FINISH, FinishStudyRolePlayingScreen);
  await wait();
}

async function start() {
  fireEvent.press(screen.getByText('Học ngay'));
  await wait();
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  GlobalVariable.accessToken = 'token';
});
afterEach(() => jest.useRealTimers());

it.each([
  ['suggested lesson', { ...SUMMARY, suggest_lesson: NEXT }, { level: '3', stage_id: '1' }],
  ['role-play if no lesson is suggested', SUMMARY, { level: '9', stage_id: '2' }],
])('starts the first mission of the %s', async (_, summary, { level, stage_id }) => {
  await open(summary);
  expect(screen.getByText('Còn 3 bài bạn sẽ tới')).toBeTruthy();

  // The screen stays open when the request fails, and when the level has no mission.
  serveFailure();
  await start();
  serve({ mission: [] });
  await start();
  expect(onError).toHaveBeenCalledTimes(2);
  expect(stack()).toEqual(['BOTTOM_TAB', FINISH]);

  serve({ mission: [{ level_mission_user_id: 77, type_learn_symbol: 'giao_tiep' }] });
  await start();
  expect(sent().at(-1)).toMatchObject({
    what: expect.stringMatching(new RegExp(`/level/${level}$`)),
    query: { stage_id },
  });
  expect(stack()).toEqual(['BOTTOM_TAB', 'COMMUNICATE_STUDY_SCREEN']);
  expect(frontParams()).toEqual({ data: { level_mission_user_id: 77 } });
});

it('asks a guest to sign up, and sends no request', async () => {
  GlobalVariable.accessToken = undefined;
  await open(SUMMARY);
  jest.mocked(transmit).mockClear();
  await start();
  expect(onRegister).toHaveBeenCalledWith('REGISTER', undefined, undefined);
  expect(transmit).not.toHaveBeenCalled();
});
