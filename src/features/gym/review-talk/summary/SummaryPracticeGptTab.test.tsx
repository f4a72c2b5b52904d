/*
 * Runs the summary screen as a route, with only the transport mocked, so requests, store and
 * navigation take part. Each test queues its reply before it opens the screen, because opening is
 * what sends the request. Time is faked: replies with a delay and the filling of the bar advance
 * only through `wait`. What the learner would see, and the stack of screens, are then checked.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { lastSent, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import type { PracticeSummary } from '../requests';
import SummaryPracticeGptTab from './SummaryPracticeGptTab';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const TALK = {
  conversation_id: 3,
  is_active_ending: true,
  topic_id: 17,
  data: { conversation_id: 3, avatar: 'a.png' },
};
const WAITING = 'Đang tổng hợp kết quả ôn tập của bạn';
const TITLE = 'Các cụm bạn đã ôn xong';

/**
 * Every test starts from the same talk, so the ids that are expected in queries and in the next
 * screen's params come from `TALK`.
 */
const open = () => renderRoute('SUMMARY_PRACTICE_GPT_SCREEN', SummaryPracticeGptTab, TALK);

/**
 * Queues a reply for one request only. The delay is itself a fake timer, so the reply comes once
 * `wait` has moved the clock by `ms`. Without `data`, the reply succeeds but is empty.
 */
const serveAfter = (ms: number, data?: PracticeSummary) =>
  jest.mocked(transmit).mockImplementationOnce(async () => {
    await new Promise((go) => setTimeout(go, ms));
    return { status: 200, headers: {}, data: { status: 200, data } };
  });

const phrase = (question_en: string, rest: object = {}) => ({ question_en, ...rest });

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  // Also drops replies that an earlier test queued but never used, which would otherwise answer
  // the next test's request.
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

// The longer the loading takes, the less filling is left. Each row is checked 200 ms before and
// 200 ms after the expected end: with 10,000 and 2,400, the waiting text must be there at 12,200
// ms and gone at 12,600 ms.
it.each([
  [0, 3000],
  [10_000, 2400],
  [20_000, 1200],
  [31_000, 0],
])(
  'shows the summary after %d ms of loading and another %d ms of filling the bar',
  async (delay, rest) => {
    serveAfter(delay, { questions: [phrase('Thank you')] });
    open();
    await wait(delay + rest - 200);
    screen.getByText(WAITING);
    await wait(400);
    expect(screen.queryByText(WAITING)).toBeNull();
    screen.getByText(TITLE);
  },
);

it('shows which phrases are known and when the others are due, and a close button if there is no next step', async () => {
  // The first phrase is known and also has a number of days, to show that the days are left out
  // for known phrases. The only button has a type that `waysOn` doesn't list, so no way on remains
  // and the header gets its close button.
  serveAfter(0, {
    questions: [
      phrase('Thank you', { is_remember: true, practice_after: 4 }),
      phrase('You are welcome', { practice_after: 2 }),
    ],
    buttons: [{ type: 'SOMETHING_NEW', button_text: 'Mới' }],
  });
  open();
  await wait(3500);
  expect(lastSent().query).toMatchObject({
    conversation_id: '3',
    is_active_ending: 'true',
    topic_id: '17',
  });
  expect(screen.getAllByLabelText('Đã thuộc')).toHaveLength(1);
  // The number and its unit are separate children of one text, so they are joined before
  // comparing. Just the second phrase may show days, hence a single entry.
  expect(screen.getAllByText(/ngày$/).map(({ props }) => props.children.join(''))).toEqual([
    '2 ngày',
  ]);
  expect(screen.queryByText('Mới')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

// The columns are the button's type, the screen that replaces the summary, and the params it must
// get. Without a screen, the button only leaves the summary.
it.each([
  ['NEXT_TOPIC', 'CHOOSE_OPTIONS_PRACTICE_SCREEN', undefined],
  ['CURRENT_TOPIC', 'CHOOSE_OPTIONS_PRACTICE_SCREEN', undefined],
  ['CONVERSATION_FLOW', 'PRACTICE_GPT_TAB', { data: { avatar: 'a.png', topic_id: 17 } }],
  ['EXERCISE_FLOW', 'PRACTICE_SCREEN', { data: { topic_id: 17 } }],
  ['END_FLOW', undefined, undefined],
])(
  'gives a %s button a default text, and reacts only to its first press (next screen: %s)',
  async (type, route, params) => {
    serveAfter(0, { buttons: [{ type }] });
    open();
    await wait(3500);
    expect(screen.queryByRole('button', { name: 'Đóng' })).toBeNull();
    const button = screen.getByRole('button', { name: 'Tiếp tục' });
    fireEvent.press(button);
    // Pressed again before any time passes, while the button is still at hand. A second reaction
    // would leave or replace one more screen.
    fireEvent.press(button);
    await wait();
    // `filter` removes the missing route of `END_FLOW`, so that row expects the bottom tabs alone.
    expect(stack()).toEqual(['BOTTOM_TAB', route].filter(Boolean));
    if (params) expect(frontParams()).toMatchObject(params);
  },
);

it('opens a survey above the summary if the server sends one', async () => {
  serveAfter(0, { popup: { survey_url: 'https://form.test' } });
  open();
  // 100 ms is far less than the bar needs, so the survey has to open while the waiting page is
  // still showing.
  await wait(100);
  expect(stack()).toEqual(['BOTTOM_TAB', 'SUMMARY_PRACTICE_GPT_SCREEN', 'SURVEY_LEARN_SCREEN']);
  expect(frontParams()).toEqual({ link: 'https://form.test' });
});

it('shows no praise if it fails to load, and can load again', async () => {
  serveFailure();
  open();
  await wait(100);
  expect(screen.queryByText('Làm tốt lắm bạn ơi')).toBeNull();
  screen.getByRole('button', { name: 'Quay lại' });
  // Queued only now, so that the first request gets the failure and the reload gets this reply. An
  // empty summary still counts as loaded, so the praise appears even without phrases.
  serveAfter(0, {});
  fireEvent.press(screen.getByText(/Bạn ấn thử lại nha/));
  await wait(3500);
  screen.getByText('Làm tốt lắm bạn ơi');
});
