import { act, renderHook } from '@testing-library/react-native';
import { Alert, type AlertButton } from 'react-native';

import { isReviewAvailable, openReviewPage, startReview } from '#/platform/sharing/store-review';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { RESTORED } from '#/store/persistence';
import { logoutUser, startStore, store } from '#/store/store';

import { ratings } from './feature';
import { handleUpLeveledSkipp, useRatingApp } from './finished-activities';
import type { RatingKind, RatingState } from './logic/rules';
import { handleRatingApp } from './prompt';
import { recommendRating } from './recommend-rating';
import { getRecommendRating, storeRating } from './requests';

jest.mock('#/platform/sharing/store-review', () => ({
  hasStore: true,
  isReviewAvailable: jest.fn(async () => true),
  startReview: jest.fn(async () => {}),
  openReviewPage: jest.fn(async () => true),
}));

// Opens all windows at once. How they wait for each other has a test of its own.
jest.mock('#/components/windows/turns', () => ({
  takeTurn: (open: () => void, applies: () => boolean) => applies() && open(),
  takeTurnAnywhere: (open: () => void) => open(),
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const NOW = Date.parse('2026-03-10T08:00:00Z');
const DAY = 24 * 60 * 60 * 1000;
const daysAgo = (days: number) => new Date(NOW - days * DAY).toISOString();

const alert = jest.spyOn(Alert, 'alert').mockImplementation();
const rating = () => store.getState().rating;
const start = (state: Partial<RatingState>) =>
  store.dispatch({ type: RESTORED, payload: { rating: state } });

/** Presses a button of the alert that was shown last. */
const press = (text: string) =>
  (alert.mock.lastCall![2] as AlertButton[]).find((button) => button.text === text)!.onPress!();

async function finish(kind: RatingKind, isCounted = true) {
  const onShow = jest.fn();
  const { unmount } = renderHook(() => useRatingApp(kind, isCounted, onShow));
  await act(async () => {});
  unmount();
  return onShow.mock.calls.length;
}

beforeAll(() => startStore([ratings]));
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  store.dispatch(logoutUser());
  alert.mockClear();
  jest.mocked(transmit).mockReset().mockResolvedValue({ status: 200, data: {}, headers: {} });
  GlobalVariable.accessToken = 'token';
});
afterEach(() => jest.useRealTimers());

it('asks for a rating after the second finished activity of a kind, but not after the third', async () => {
  expect([await finish('OT'), rating().countOT]).toEqual([0, 1]);
  expect([await finish('OT'), rating().countOT]).toEqual([1, 3]);
  expect(rating().lastDateShow).toBe(new Date(NOW).toISOString());
  expect([await finish('OT'), rating().countOT]).toEqual([0, 4]);
  expect(alert).toHaveBeenCalledTimes(1);
});

it.each([
  [
    "doesn't ask for a rating within three days of the last prompt",
    { countLT: 1, lastDateShow: daysAgo(2.9) },
    true,
    0,
    2,
  ],
  [
    'asks for a rating that was put off, once three days have passed',
    { countLT: 2, lastDateShow: daysAgo(3) },
    false,
    1,
    3,
  ],
  [
    "doesn't ask for a rating again after an answer",
    { countLT: 2, isShowRating: true },
    true,
    0,
    2,
  ],
  [
    "doesn't ask for a rating if the prompt is switched off",
    { countLT: 1, isDisableShowRating: true },
    true,
    0,
    2,
  ],
])('%s', async (_, state, isCounted, asked, count) => {
  start(state);
  expect(await finish('LT', isCounted)).toBe(asked);
  expect(rating().countLT).toBe(count);
});

it('counts an activity at once, but asks for a rating only when `isHeld` has become false', async () => {
  start({ countLT: 1 });
  const { rerender } = renderHook(
    ({ isHeld }: { isHeld: boolean }) => useRatingApp('LT', true, undefined, isHeld),
    { initialProps: { isHeld: true } },
  );
  for (const [isHeld, asked] of [
    [true, 0],
    [false, 1],
    [true, 1],
    [false, 1],
  ] as const) {
    rerender({ isHeld });
    await act(async () => {});
    expect(alert).toHaveBeenCalledTimes(asked);
    expect(rating().countLT).toBe(2 + asked);
  }
});

it("counts an activity, but doesn't ask for a rating if the store's review dialog isn't available", async () => {
  jest.mocked(isReviewAvailable).mockResolvedValueOnce(false);
  start({ countPA: 1 });
  expect([await finish('PA'), rating().countPA]).toEqual([0, 2]);
});

it.each([
  [8, 9, 0],
  [8, 10, 1],
  [6, 10, 0],
])('after %p days and %p started levels, asks again %p times', async (days, levels, asked) => {
  const counts = { countOT: 3, countLT: 3, countNH: 3, countPA: 3 };
  start({ ...counts, lastDateShow: daysAgo(days) });
  for (let id = 1; id <= levels; id++) handleUpLeveledSkipp(id);
  handleUpLeveledSkipp(1);
  expect(rating().levelLearned).toHaveLength(levels);

  expect(await finish('NH')).toBe(asked);
  expect(rating().levelLearned).toHaveLength(asked ? 0 : levels);
  expect(rating().lastDateShow).toBe(daysAgo(asked ? 0 : days));
});

it('ignores started levels until every kind of activity has led to a prompt', () => {
  start({ countOT: 3, countLT: 3, countNH: 3, countPA: 2 });
  handleUpLeveledSkipp(1);
  expect(rating().levelLearned).toEqual([]);
});

describe('the prompt', () => {
  /** Requests the prompt today and on the next three days. Returns the days on which it opens. */
  const opensOn = () =>
    [0, 1, 2, 3].filter((day) => {
      jest.setSystemTime(NOW + day * DAY);
      alert.mockClear();
      handleRatingApp();
      return alert.mock.calls.length > 0;
    });

  beforeEach(() => handleRatingApp());

  it("leads to the store, and doesn't open again, even if the server can't be reached", async () => {
    serveFailure();
    press('Cực Thích');
    press('Đương nhiên rồi');
    expect(startReview).toHaveBeenCalledTimes(1);
    await act(async () => {});
    expect(opensOn()).toEqual([]);
  });

  it.each([
    ['Đương nhiên rồi', true],
    ['Không, cảm ơn', false],
    ['Nhắc lại sau', null],
  ])('sends the answer "%s" to the server', async (text, has_rated_app) => {
    press('Cực Thích');
    press(text);
    expect(sent()).toMatchObject([
      { what: 'PUT /kivo/api/v1/personal/in_app_rating_success', body: { has_rated_app } },
    ]);
    await act(async () => {});
  });

  it('waits three days for a learner who wants to try the app first', () => {
    press('Trải nghiệm thêm');
    expect(opensOn()).toEqual([3]);
  });

  it('opens again the next day if the learner wants to be reminded', () => {
    press('Cực Thích');
    press('Nhắc lại sau');
    expect(opensOn()).toEqual([1, 2, 3]);
  });

  it("doesn't open for guests", () => {
    GlobalVariable.accessToken = undefined;
    expect(opensOn()).toEqual([]);
  });
});

describe('the prompt that the server asks for', () => {
  const dispatch = jest.spyOn(store, 'dispatch');
  const onShow = jest.fn();
  const onDislike = jest.fn();

  function ask(reply: { is_show_rating?: boolean }, meanwhile = () => {}) {
    recommendRating('flow_dub', onShow, onDislike);
    meanwhile();
    const request = dispatch.mock.calls.map(([action]) => action).find(getRecommendRating.match);
    request!.payload.onSuccess!(reply);
  }
  const given = () =>
    dispatch.mock.calls.flatMap(([action]) =>
      storeRating.match(action) ? [action.payload.data] : [],
    );
  const answer = (action_rating: string) => ({ action_rating, screen: 'flow_dub' });

  beforeEach(() => {
    dispatch.mockClear();
    onShow.mockClear();
    onDislike.mockClear();
  });

  it.each([
    [['Cực thích', 'Đương nhiên rồi'], ['like', 'sent'], 1],
    [['Cực thích', 'Nhắc lại sau'], ['like', 'ask_later'], 0],
    [['Không hẳn'], ['dislike'], 0],
  ])('sends the answers %j as %j', (buttons, answers, opened) => {
    jest.mocked(openReviewPage).mockClear();
    ask({ is_show_rating: true });
    expect(onShow).toHaveBeenCalledTimes(1);
    buttons.forEach(press);
    expect(given()).toEqual(answers.map(answer));
    expect(onDislike).toHaveBeenCalledTimes(Number(answers.includes('dislike')));
    expect(openReviewPage).toHaveBeenCalledTimes(opened);
  });

  it("doesn't open if the app's own prompt came first", () => {
    ask({ is_show_rating: true }, handleRatingApp);
    expect(alert).toHaveBeenCalledTimes(1);
    expect(onShow).not.toHaveBeenCalled();
  });

  it("doesn't open if the server doesn't ask for it", () => {
    ask({});
    expect(onShow).not.toHaveBeenCalled();
    expect(alert).not.toHaveBeenCalled();
  });
});
