import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { missions } from '../feature';
import type { DiscoveryMission, DiscoveryMissionList } from '../records';
import MyLearnScreen from './MyLearnScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/components/windows/popup-facade');

beforeAll(() => startStore([{ slices: flagSlices }, missions]));
beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 8, 0, 30) });
  jest.clearAllMocks();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

const mission = (fields: Partial<DiscoveryMission>): DiscoveryMission => ({
  mission_user_id: 4,
  name: 'Chào hỏi',
  mission_score: 20,
  current_quantity: 1,
  total_quantity: 1,
  ...fields,
});
const open = async (list: DiscoveryMissionList) => {
  serve(list);
  renderRoute('MY_LEARN_SCREEN', MyLearnScreen);
  await wait();
};
const press = async (label: string) => {
  const button = screen.getByLabelText(label);
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await wait();
};

it.each([
  ['LEARN', true, 'COMMUNICATE_OUTLINE_SCREEN'],
  ['PRODUCE', undefined, 'COMMUNICATE_STUDY_SCREEN'],
  ['GPT_PRODUCE', undefined, 'SITUATION_OUTLINE_FROM_LEARNFEED'],
  ['SOMETHING_NEW', true, undefined],
])(
  'leads from a mission to its lesson, unless the lesson’s type is unknown (type: %s, outline: %s, screen: %s)',
  async (type, has_outline, route) => {
    const learn_data = { type, has_outline, lesson_id: 101 };
    await open({ missions: [mission({ status: 'PENDING', learn_data })] });
    await press('Làm: Chào hỏi');
    expect(stack()!.slice(2)).toEqual(route ? [route] : []);
  },
);

it.each(['LEARN', 'GPT_PRODUCE'])(
  'invites a guest to sign up each time they press a lesson that needs an account (%s)',
  async (type) => {
    const learn_data = { type, lesson_id: 1001, access_type: 'USER' as const };
    await open({ missions: [mission({ status: 'PENDING', learn_data })] });
    await press('Làm: Chào hỏi');
    await press('Làm: Chào hỏi');
    expect(stack()).toHaveLength(2);
    expect(handleShowPopupRegister).toHaveBeenCalledTimes(2);
  },
);

it('collects a mission’s points once if the learner presses twice, and lets them try again after a failure', async () => {
  const done = mission({ status: 'RECEIVE_SCORE' });
  const before = { current_score: 0, total_score: 100, missions: [done] };
  await open(before);

  serveFailure();
  serve(before);
  await press('Nhận: Chào hỏi');
  expect(showError).toHaveBeenCalledTimes(1);

  serve();
  serve({ ...before, current_score: 20, missions: [{ ...done, status: 'COMPLETED' }] });
  await press('Nhận: Chào hỏi');
  expect(screen.getByText('20/100')).toBeTruthy();
  expect(screen.getByLabelText('Đã hoàn thành')).toBeTruthy();
  expect(sent().filter(({ what }) => what.startsWith('PUT'))).toHaveLength(2);
});

it('doesn’t offer collected points again, even if the list fails to reload', async () => {
  await open({ missions: [mission({ status: 'RECEIVE_SCORE' })] });
  serve();
  serveFailure();
  await press('Nhận: Chào hỏi');
  expect(screen.getByLabelText('Đã hoàn thành')).toBeTruthy();
  expect(screen.queryByLabelText('Nhận: Chào hỏi')).toBeNull();
});

it('reloads when the learner comes back from a lesson, and stays silent if that fails', async () => {
  await open({ missions: [mission({ status: 'PENDING', learn_data: { type: 'LEARN' } })] });
  await press('Làm: Chào hỏi');
  serveFailure();
  act(goBack);
  await wait();
  expect(sent()).toHaveLength(2);
  expect(showError).not.toHaveBeenCalled();
  expect(screen.getByText('Chào hỏi')).toBeTruthy();
});

it.each([
  ['2026-03-12 09:01:45', 'Chương trình kết thúc sau 02:01:00:30'],
  ['2026-03-10 08:00:59', null],
  [undefined, null],
])('shows the right countdown for an end at %s: %s', async (expired_date, line) => {
  await open({ expired_date, total_score: 0 });
  expect(screen.queryByText(/kết thúc sau/)?.props.children ?? null).toBe(line);
  expect(screen.getByText('0/0')).toBeTruthy();
});
