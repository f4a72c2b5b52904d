/*
 * Tests the popups of the lesson sets as a learner meets them: opened through their refs over a
 * lesson route, operated by button and row names, and fed with prepared server replies. A test
 * arranges the reply before the step that sends the request, because an unprepared request stays
 * pending. Timers are fake, so the opening and closing of a sheet pass through `wait`. The saving
 * tests mostly check `useSaving`, whose guards against double taps, late replies and changed
 * screens depend on this timing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { modalRemoveRef, popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError, showSuccess } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { oneVoice } from '#/platform/playback/one-voice';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import type { RawReply } from '#/services/http/types';
import { navigate } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { lessonSets } from '../feature';
import Popups from '../Popups';
import type { LessonSetChoice } from '../records';

// Makes the sheet available at once instead of loading it lazily.
jest.mock('#/hooks/loaded-component', () => ({
  // The sheet is required inside the function, so it is loaded when the popup first renders and
  // not while the mock is being set up. `isFailed` stays undefined, which counts as no failure.
  useLoadedComponent: () => ({ Loaded: jest.requireActual('./ChoosePhraseSheet').default }),
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

/** Milliseconds until a new window accepts presses, and until a closed one has disappeared. */
const OPENING = 350;
const CLOSING = 500;
const LESSON = 'COMMUNICATE_OUTLINE_SCREEN';

/**
 * Neither set has `is_included`, so both start unticked unless a test adds it.
 */
const market = { bucket_id: 1, name: 'Đi chợ', quantity: 3, quantity_description: 'cụm từ' };
const school = { bucket_id: 2, name: 'Trường học', quantity: 1, quantity_description: 'cụm từ' };

const has = (text: string) => screen.queryByText(text) !== null;
const isOpen = () => has('Chọn bộ bài học của tôi');
/**
 * The first button with this name. For "Đóng", that is the backdrop, which has the same name as the close
 * icon.
 */
const button = (name: string) => screen.getAllByRole('button', { name })[0]!;
/**
 * A pattern, because the name of a row may contain more than this text. `getByRole` throws if
 * several rows match, so the names in a test must not contain one another.
 */
const row = (name: string) => screen.getByRole('checkbox', { name: new RegExp(name) });
/**
 * The bodies of the requests to this path. Other requests yield an empty list, which `flatMap`
 * drops.
 */
const posts = (path: string) =>
  sent().flatMap(({ what, body }) => (what.endsWith(path) ? [body] : []));

/**
 * All presses share one `act`, so React doesn't render between them. `press('Xong', 'Xong')` is
 * therefore a double tap whose second press arrives before the button can be disabled.
 */
async function press(...names: string[]) {
  await act(async () => names.forEach((name) => fireEvent.press(button(name))));
  await wait();
}

/**
 * Opens the sheet for a sentence, waits until it accepts presses, and returns the mock that is
 * told about a successful save.
 */
async function offer(
  sentence: string,
  sets: LessonSetChoice[],
  { isSaved = false, parts }: { isSaved?: boolean; parts?: string[] } = {},
) {
  const onDone = jest.fn();
  const action = isSaved ? 'REMOVE_SENTENCE' : 'ADD_SENTENCE';
  // Must come before `onShow`, which requests the sets at once.
  serve(sets);
  act(() =>
    popupAddWordRef.current!.onShow(sentence, action, 'Chào', 'a.mp3', 'QUIBO', onDone, parts),
  );
  await wait(OPENING);
  return onDone;
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, lessonSets]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps implementations, so the reset also drops one-time
  // answers left by an earlier test. The promise that never settles keeps unprepared requests
  // pending.
  jest
    .mocked(transmit)
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  renderRoute(LESSON, Popups);
});
afterEach(() => jest.useRealTimers());

it('adds a sentence once to every ticked set, and keeps the ticks if that fails', async () => {
  const onDone = await offer('Hello.', [{ ...market, is_included: true }, school]);
  // The first set arrives ticked and this press ticks the second, hence the ids 1 and 2 below.
  fireEvent.press(row('Trường học'));

  serveFailure(500, { message: 'Máy chủ đang bận' });
  await press('Xong', 'Xong');
  const body = {
    sentences: [{ sentence_en: 'Hello.', sentence_vi: 'Chào', audio: 'a.mp3' }],
    bucket_ids: [1, 2],
    source: 'QUIBO',
  };
  // `toMatchObject` also compares the length of a list, so this proves that the double tap sent
  // one request.
  expect(posts('add_sentence')).toMatchObject([body]);
  expect(showError).toHaveBeenCalledWith({ title: 'Máy chủ đang bận' });
  expect(row('Trường học')).toBeChecked();

  // The failure has cleared `hasSent`, without which this second attempt would be ignored.
  serve([{ sentence_id: 7 }]);
  await press('Xong');
  expect(posts('add_sentence')).toMatchObject([body, body]);
  expect(onDone).toHaveBeenCalledWith([{ sentence_id: 7 }]);
  expect(showSuccess).toHaveBeenCalledTimes(1);
  await wait(CLOSING);
  expect(isOpen()).toBe(false);
});

it('waits until the learner has finished speaking before it opens the sheet', async () => {
  let endListening = () => {};
  act(() => void (endListening = oneVoice.listen()));
  await offer('Hello.', [market]);
  // The sets have arrived, but the hook reports the sheet as hidden while the learner is speaking.
  // Once that ends it shows without another request.
  expect(isOpen()).toBe(false);
  act(() => endListening());
  expect(isOpen()).toBe(true);
});

it('applies a late reply only to the sentence that it belongs to', async () => {
  const onFirst = await offer('Hello.', [{ ...market, is_included: true }]);
  let answerFirst: ((reply: RawReply) => void) | undefined;
  // Holds back the reply to the first save, so that it can arrive after the sheet has been
  // reopened for another sentence.
  jest.mocked(transmit).mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)));
  await press('Xong');
  await press('Đóng');
  await wait(CLOSING);

  const onSecond = await offer('Bye.', [{ ...school, is_included: true }]);
  await act(async () =>
    answerFirst?.({ status: 200, data: { status: 200, data: [{}] }, headers: {} }),
  );
  await wait(CLOSING);
  // The first save did succeed, so its caller is told, although its opening is over. The second
  // opening is a different object, so the sheet stays open and can still send.
  expect(onFirst).toHaveBeenCalledTimes(1);
  expect(onSecond).not.toHaveBeenCalled();
  expect(isOpen()).toBe(true);
  serve([{}]);
  await press('Xong');
  expect(onSecond).toHaveBeenCalledTimes(1);
});

it('removes a sentence only from the unticked sets', async () => {
  const held = [
    { ...market, is_included: true, sentence_id: 11 },
    { ...school, is_included: true, sentence_id: 12 },
  ];
  const onDone = await offer('Hello.', held, { isSaved: true });
  expect(has('Tạo mới')).toBe(false);
  // Both sets are still ticked, so there is nothing to remove.
  expect(button('Xong')).toBeDisabled();
  fireEvent.press(row('Trường học'));

  serveFailure();
  await press('Xong');
  expect(posts('remove_sentence')).toMatchObject([{ sentence_ids: [12] }]);
  expect(showError).toHaveBeenCalledTimes(1);
  // Unlike a failed addition, a failed removal closes the sheet, and the caller isn't told.
  await wait(CLOSING);
  expect(isOpen()).toBe(false);
  expect(onDone).not.toHaveBeenCalled();
});

it.each([
  ['fail to load', () => serveFailure()],
  ['are not a list', () => serve({})],
])(
  "shows a retry button instead of the previous sentence's sets if the new ones %s",
  async (_, answer) => {
    // Leaves a set in the state of the popup, which would show up below if the failed request
    // didn't clear it.
    await offer('Hello.', [market]);
    await press('Đóng');
    await wait(CLOSING);

    answer();
    act(() => popupAddWordRef.current!.onShow('Bye.', 'ADD_SENTENCE', '', null, 'QUIBO'));
    await wait(OPENING);
    expect(showError).toHaveBeenCalledTimes(1);
    expect(has('Đi chợ')).toBe(false);
    expect(button('Xong')).toBeDisabled();

    serve([school]);
    // The popup remembers the new sentence even though its sets failed to load, so the retry asks
    // for "Bye." and not "Hello."
    await press('Thử lại');
    expect(lastSent().query).toMatchObject({ sentence: 'Bye.', action: 'ADD_SENTENCE' });
    expect(row('Trường học')).toBeTruthy();
  },
);

it("doesn't open the sheet if the learner closes it or leaves the screen while the sets are loading", async () => {
  await offer('Hello.', [market]);
  serveFailure();
  act(() => popupAddWordRef.current!.onShow('Bye.', 'ADD_SENTENCE', '', null, 'QUIBO'));
  await wait(OPENING);

  // Must be called before the request whose reply it holds back. The function it returns delivers
  // that reply and gives a sheet time to open.
  const late = () => {
    let answer: ((reply: RawReply) => void) | undefined;
    jest.mocked(transmit).mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    return async () => {
      const data = { status: 200, data: [school] };
      await act(async () => answer!({ status: 200, data, headers: {} }));
      await wait(OPENING);
    };
  };
  const answerRetry = late();
  await press('Thử lại');
  // Closing withdraws the wish for the sheet, so the reply to the retry is dropped.
  await press('Đóng');
  await wait(CLOSING);
  await answerRetry();
  expect(isOpen()).toBe(false);

  const answerFirst = late();
  act(() => popupAddWordRef.current!.onShow('Hi.', 'ADD_SENTENCE', '', null, 'QUIBO'));
  // Here nothing was closed. The reply is dropped because the learner is no longer on the screen
  // where the request began.
  act(() => navigate('CREATE_TOPIC_SCREEN'));
  await answerFirst();
  expect(isOpen()).toBe(false);
});

it('closes the sheet before it opens the screen for a new set, and reopens it with that set', async () => {
  const onDone = await offer('Hello. Bye.', [market], { parts: ['Bye.'] });
  await press('Tạo mới');
  // After 300 of the 500 milliseconds the sheet is still closing, so the new screen must not be
  // there yet. The next 300 go past the end.
  await wait(CLOSING - 200);
  expect(stack()).toEqual(['BOTTOM_TAB', LESSON]);
  await wait(300);
  expect(stack()).toEqual(['BOTTOM_TAB', LESSON, 'CREATE_TOPIC_SCREEN']);
  expect(frontParams()).toMatchObject({ from: 'popup', sentence: 'Hello. Bye.' });

  // No sets are served for this, because the new set is put, ticked, in front of those that the
  // popup still holds. The old one stays unticked, hence true and false below.
  act(() => popupAddWordRef.current!.onReload({ bucket_id: 3, name: 'Du lịch' }));
  await wait(OPENING);
  const rows = screen.getAllByRole('checkbox');
  expect(rows[0]).toBe(row('Du lịch'));
  expect(rows.map(({ props }) => props.accessibilityState.checked)).toEqual([true, false]);
  expect(has('0 cụm từ')).toBe(true);

  serve([{}]);
  await press('Xong');
  // Only the chosen part is sent. Its meaning and audio are null, because "Chào" and "a.mp3"
  // belong to the whole sentence.
  expect(posts('add_sentence')).toMatchObject([
    {
      sentences: [{ sentence_en: 'Bye.', sentence_vi: null, audio: null }],
      bucket_ids: [3],
      source: 'QUIBO',
    },
  ]);
  expect(onDone).toHaveBeenCalledTimes(1);
  await wait(CLOSING);
  // The wish for a new set was cleared, so this second closing doesn't open the creation screen
  // again.
  expect(stack()).toHaveLength(3);
});

it('returns the chosen sentences in the order of choice, once the sheet has closed', async () => {
  const handleNext = jest.fn();
  async function show() {
    act(() => popupChoosePhraseRef.current!.handleShow({ data: ['A', 'B', 'C'], handleNext }));
    await wait(OPENING);
  }
  await show();
  expect(button('Tiếp tục')).toBeDisabled();
  // The choice grows to A, C, B. The fourth press takes A out, and the fifth puts it back at the
  // end, which gives C, B, A.
  for (const name of ['A', 'C', 'B', 'A', 'A']) fireEvent.press(row(name));
  await press('Tiếp tục');
  expect(handleNext).not.toHaveBeenCalled();
  await wait(CLOSING);
  // One call with one argument, which is the list.
  expect(handleNext.mock.calls).toEqual([[['C', 'B', 'A']]]);

  // The same phrases are offered again, but the earlier choice must be gone.
  await show();
  expect(button('Tiếp tục')).toBeDisabled();
  fireEvent.press(row('A'));
  await press('Đóng');
  await wait(CLOSING);
  expect(handleNext).toHaveBeenCalledTimes(1);
});

it('deletes only after a confirmation, and only once', async () => {
  const handleNext = jest.fn();
  act(() => modalRemoveRef.current!.onShow({ handleNext, title: 'Cụm từ này' }));
  await wait(OPENING);
  expect(has('Cụm từ này')).toBe(true);
  await press('Huỷ');
  await wait(CLOSING);
  expect(handleNext).not.toHaveBeenCalled();

  act(() => modalRemoveRef.current!.onShow({ handleNext }));
  await wait(OPENING);
  expect(has('Bộ bài học này sẽ được xoá khỏi danh sách của bạn')).toBe(true);
  // A double tap. Unlike the phrase sheet, this popup calls its handler without waiting for the
  // window to close.
  await press('Xoá', 'Xoá');
  expect(handleNext).toHaveBeenCalledTimes(1);
});
