import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupLookRef } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { accounts } from '#/features/account/accounts/feature';
import { retention } from '#/features/course/retention/feature';
import { updateLearnWithModal } from '#/features/course/retention/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve } from '#/services/http/fake-server';
import { goBack, navigate } from '#/services/navigation';
import { startStore, store } from '#/store/store';

import ModalReminderFriend from './ModalReminderFriend';
import type { NudgePopup } from './records';
import { startNudgedLesson } from './start-nudged-lesson';
import { useNudgeEnd } from './use-nudge-end';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/windows/popup-facade');

const POPUP = 'MODAL_REMINDER_FRIEND';

const showLocked = jest.fn();
popupLookRef({ onShow: showLocked });

beforeAll(() => startStore([accounts, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(updateLearnWithModal({ data: { isLearnWithModal: false } }));
  GlobalVariable.accessToken = 'token';
});
afterEach(() => jest.useRealTimers());

async function open({ data, ...popup }: Partial<NudgePopup> = {}) {
  serve();
  const lesson = { lesson_id: 7, ...data?.lesson };
  const record = { lesson_id: 7, access_type: 'USER', ...popup, data: { ...data, lesson } };
  renderRoute(POPUP, ModalReminderFriend, { data: record });
  await wait();
}

/** Presses the button twice, as an impatient learner does. */
async function press(name: string) {
  const [button] = screen.getAllByRole('button', { name });
  act(() => [button, button].forEach((each) => fireEvent.press(each!)));
  await wait();
}

const isNudged = () => store.getState().reminder.isLearnWithModal;

it.each([
  ['COMMUNICATE_STUDY_SCREEN', {}],
  ['COMMUNICATE_OUTLINE_SCREEN', { has_outline: true }],
  ['SITUATION_OUTLINE_FROM_LEARNFEED', { lesson_type: 'GPT_PRODUCE' }],
])('closes the popup and opens the lesson in %s', async (route, lesson) => {
  await open({ data: { lesson } });
  await press('Vào học ngay');
  expect(stack()).toEqual(['BOTTOM_TAB', route]);
  expect(frontParams()).toMatchObject('lesson_type' in lesson ? { lessonId: 7 } : { lesson_id: 7 });
  expect(isNudged()).toBe(true);
  expect(sent()).toMatchObject([{ body: { action: 'OPEN_LESSON' } }]);
});

it('ends the nudge when the learner is back home, not when the popup closes', async () => {
  serve();
  renderRoute('BOTTOM_TAB', function Home() {
    useNudgeEnd();
    return null;
  });
  act(() => navigate(POPUP, { data: { lesson_id: 7 } }));
  await wait();
  act(() => {
    goBack();
    startNudgedLesson({ lesson_id: 7, data: { lesson: { lesson_id: 7 } } });
  });
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB', 'BOTTOM_TAB', 'COMMUNICATE_STUDY_SCREEN']);
  expect(isNudged()).toBe(true);
  act(() => goBack());
  expect(isNudged()).toBe(false);
});

it.each([
  ['a guest', undefined, {}, handleShowPopupRegister],
  ['a learner for whom the lesson is locked', 'token', { status: 'LOCK' as const }, showLocked],
])("explains to %s why the lesson can't be opened", async (_, accessToken, popup, explain) => {
  GlobalVariable.accessToken = accessToken;
  await open(popup);
  await press('Vào học ngay');
  expect(explain).toHaveBeenCalledTimes(1);
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(isNudged()).toBe(false);
});

it.each([
  [80, 45, ['80%', '45%']],
  [45, 80, ['80%', '45%']],
  [60, 60, ['60%', '60%']],
  [0, 0, ['0%', '0%']],
])('shows the better score first: %s to %s', async (own, friends, scores) => {
  const user = { username: 'Bạn', score: own };
  const partner = { username: 'Trang', score: friends };
  await open({ data: { detail: { user, partner } } });
  await wait(10_000);
  expect(screen.getAllByText(/%$/).map(({ props }) => props.children)).toEqual(scores);
  const [first] = screen.getAllByText(/^(Bạn|Trang)$/);
  // If the scores are equal, the friend comes first.
  expect(first!.props.children).toBe(own > friends ? 'Bạn' : 'Trang');
  await press('Đóng');
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
