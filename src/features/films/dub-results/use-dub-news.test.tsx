import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { pass } from '#/components/testing/render-in-host';
import { WindowHost } from '#/components/windows/WindowHost';
import { accounts } from '#/features/account/accounts/feature';
import { PopupNotifiPermissionV2 } from '#/features/account/notifications/components/PopupNotifiPermissionV2';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { actionCheckExternalMissionVoiceoverLearnfeed } from '#/features/course/learn-feed/store/hand-overs';
import PopupCompleteMission from '#/features/course/missions/components/PopupCompleteMission';
import { flagSlices } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import { useDubNews } from './use-dub-news';

jest.mock('#/platform/push/notification-permission', () => ({
  readNotificationPermission: async () => 'denied',
}));
jest.mock('#/platform/push/push-token', () => ({ readPushToken: async () => undefined }));

const AppAround = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <WindowHost>
      <PopupCompleteMission />
      <PopupNotifiPermissionV2 />
      {children}
    </WindowHost>
  </Provider>
);

const MISSION = /^Bạn đã hoàn thành nhiệm vụ/;
const PROMPT = /^Lo lắng vì bỏ lỡ/;

const shown = () =>
  Object.entries({ mission: MISSION, prompt: PROMPT }).flatMap(([name, text]) =>
    screen.queryByText(text) ? name : [],
  );
async function wait(ms: number) {
  pass(ms);
  await act(async () => {});
  pass(500);
}

beforeAll(() => startStore([accounts, learnFeed, { slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(logoutUser());
});
afterEach(() => jest.useRealTimers());

function open({ isMission, isPast }: { isMission: boolean; isPast?: boolean }) {
  store.dispatch(
    actionCheckExternalMissionVoiceoverLearnfeed({
      data: { isExternalMissionVoiceoverLearnfeed: isMission },
    }),
  );
  return renderHook(() => useDubNews(isPast), { wrapper: AppAround }).result;
}

it('announces the completed mission first, then asks once for notifications', async () => {
  const news = open({ isMission: true });
  await wait(5000);
  expect(shown()).toEqual(['mission']);
  expect(news.current.isHeld).toBe(true);

  fireEvent.press(screen.getByText('Để sau'));
  await wait(1000);
  expect(shown()).toEqual([]);
  await wait(2000);
  expect(shown()).toEqual(['prompt']);

  fireEvent.press(screen.getByText('Để sau'));
  await wait(5000);
  expect(shown()).toEqual([]);
});

it('announces no mission for a past dub', async () => {
  open({ isMission: true, isPast: true });
  await wait(5000);
  expect(shown()).toEqual(['prompt']);
});

it('does not ask for notifications if the learner has been asked for a rating', async () => {
  open({ isMission: false }).current.noteQuestion();
  await wait(5000);
  expect(shown()).toEqual([]);
});
