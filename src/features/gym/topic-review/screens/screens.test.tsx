/*
 * Tests the choice of how to review a topic and the page with the points, both against a fake
 * server. A test lines up replies with `serve` or `serveFailure` before the screen asks for them,
 * and `wait` gives them time to arrive. Then it checks the query that was sent, what is on the
 * screen, and the navigation stack. The store is started once for the whole file, while timers and
 * mocks are set up anew for each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { lastSent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import ChooseOptionsPracticeScreen from './ChooseOptionsPracticeScreen';
import UserPracticeAddExp from './UserPracticeAddExp';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Clearing the mocks forgets their calls but keeps what they would answer. The reset also drops
  // replies that a test has lined up and not used, so they can't reach the next test.
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

describe('the choice of how to review a topic', () => {
  const TYPES = [
    { type: 'CONVERSATION', title: 'Nói' },
    { type: 'SOMETHING_NEW', title: 'Mới' },
  ];
  const topic = (topic_id: number) => ({
    current_topic: { topic_id, topic_name: `Bài ${topic_id}` },
  });
  // Without data the route gets no params at all, instead of an empty `data`.
  const open = (data?: object) =>
    renderRoute('CHOOSE_OPTIONS_PRACTICE_SCREEN', ChooseOptionsPracticeScreen, data && { data });

  it("opens the talk with the previous screen's data and the topic that the server has picked", async () => {
    serve({ ...topic(7), practice_types: TYPES });
    const origin = { avatar: 'a.png', dataPractice: { id: 1 } };
    open(origin);
    await wait();
    // The previous screen named no topic, so the query leaves it out and the server picks topic 7.
    expect(lastSent().query).not.toHaveProperty('topic_id');
    // Neither type is marked as the current one, so nothing is chosen yet and there is nothing to
    // start.
    expect(screen.getByRole('button', { name: 'Bắt đầu' })).toBeDisabled();
    // The app doesn't know the type of "Mới". Starting it does nothing, and the next choice still works.
    for (const name of ['Mới', 'Nói']) {
      fireEvent.press(screen.getByRole('radio', { name }));
      press('Bắt đầu');
    }
    expect(stack()).toEqual(['BOTTOM_TAB', 'PRACTICE_GPT_TAB']);
    // The talk gets both parts: the topic from the reply, and the data that the previous screen
    // handed over.
    expect(frontParams()).toEqual({ data: { topic_id: 7, ...origin } });
  });

  it("can't be confirmed while another topic is loading, and keeps the old topic if the new one fails to load", async () => {
    // The marked type is chosen from the start, so this test can press the button without choosing
    // first.
    serve({ ...topic(7), practice_types: [{ type: 'EXERCISE', is_current_type: true }] });
    open();
    await wait();
    // Lined up before the navigation, because the new topic is requested as soon as the params
    // change.
    serveFailure();
    act(() => navigate('CHOOSE_OPTIONS_PRACTICE_SCREEN', { data: { topicId: 8 } }));
    expect(screen.getByRole('button', { name: 'Bắt đầu' })).toBeDisabled();
    await wait();
    expect(lastSent().query).toMatchObject({ topic_id: '8' });
    expect(showError).toHaveBeenCalledWith({ title: 'Đã có lỗi xảy ra, bạn thử lại sau nha!' });
    // `getByText` throws if it finds nothing, so this line is a check: topic 7 is still shown
    // after topic 8 has failed.
    screen.getByText('Bài 7');
    press('Bắt đầu');
    expect(frontParams()).toMatchObject({ data: { topic_id: 7 } });
  });

  it('keeps what the learner chooses while another topic is loading', async () => {
    // Both replies mark "Nói" as the current type. The learner picks "Mới" before the second reply
    // arrives, and that reply must not set the choice back.
    const practice_types = [{ ...TYPES[0], is_current_type: true }, TYPES[1]];
    serve({ ...topic(7), practice_types });
    open();
    await wait();
    serve({ ...topic(8), practice_types });
    act(() => navigate('CHOOSE_OPTIONS_PRACTICE_SCREEN', { data: { topicId: 8 } }));
    fireEvent.press(screen.getByRole('radio', { name: 'Mới' }));
    await wait();
    screen.getByText('Bài 8');
    expect(screen.getByRole('radio', { name: 'Mới' })).toBeChecked();
  });
});

describe('the points of a review', () => {
  const open = () =>
    renderRoute('USER_PRACTICE_ADD_EXP_SCREEN', UserPracticeAddExp, { topicId: 7, turnPlay: 4 });

  it('shows no "+0" if the points fail to load, and can load them again', async () => {
    // Two failures are lined up, so a second request during the wait would fail as well.
    serveFailure();
    serveFailure();
    open();
    await wait(1000);
    expect(screen.queryByText(/\+/)).toBeNull();
    // The bonus of 5 must not show up. The screen passes on the score and the motivation, so a
    // single group with 15 is expected.
    serve({ activity_score: 15, bonus_score: 5 });
    press('Thử lại');
    await wait();
    // The route has the ids as numbers, but in the query they are strings.
    expect(lastSent().query).toMatchObject({ topic_id: '7', turn_play: '4' });
    expect(screen.getAllByRole('group').map(({ props }) => props['aria-label'])).toEqual([
      'Điểm nhận được: 15',
    ]);
  });

  // Each row has the server's buttons, the expected label and the screen it leads to. The screen
  // has no case for "END_FLOW", so it leads home like an empty list. The empty list also shows the
  // default label.
  it.each([
    [[{ type: 'NEXT_TOPIC', button_text: 'Tiếp' }], 'Tiếp', 'CHOOSE_OPTIONS_PRACTICE_SCREEN'],
    [[{ type: 'CONVERSATION_FLOW', button_text: 'Nói' }], 'Nói', 'PRACTICE_GPT_TAB'],
    [[{ type: 'END_FLOW', button_text: 'Xong' }], 'Xong', 'BOTTOM_TAB'],
    [[], 'Tiếp tục', 'BOTTOM_TAB'],
  ])(
    'turns the buttons %j into a single one, "%s", which leads to %s',
    async (buttons, name, route) => {
      serve({ buttons });
      open();
      await wait(1000);
      press(name);
      expect(stack()?.at(-1)).toBe(route);
    },
  );
});
