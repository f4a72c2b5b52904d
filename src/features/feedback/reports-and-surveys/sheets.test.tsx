/*
 * Runs the report sheet and the survey sheet from the first press to the request and the message
 * that follows. The store is started with the feedback feature, while the transport, the error
 * toast and the safe area are mocked. Time is faked, so a test has to call `pass` before it can
 * see a reply or the end of a movement. What has left the app is read from `sent` and from the
 * calls of `transmit`, and what the learner is told from `thank` and `showError`.
 */
import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { Provider } from 'react-redux';

import { smallToastRef } from '#/components/overlay-refs';
import type { GlobalSmallToastHandle } from '#/components/toasts/GlobalSmallToast';
import { showError } from '#/components/toasts/toast-facade';
import { WindowHost } from '#/components/windows/WindowHost';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import type { RawReply } from '#/services/http/types';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';
import { ratioH } from '#/theme/scale';

import { feedback } from './feature';
import { GlobalReport, type GlobalReportHandle, type GlobalReportProps } from './GlobalReport';
import { ModalServey, type ModalServeyHandle, type ModalServeyProps } from './ModalServey';
import { updateShowReportFirstLearn, updateShowReportFirstLearnSpeak } from './store/slice';

jest.mock('#/services/http/transport');
jest.mock('#/components/toasts/toast-facade');
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

/**
 * Registered as the small toast's `handleShow`, it records each text of thanks.
 */
const thank = jest.fn();
smallToastRef({ handleShow: thank } as unknown as GlobalSmallToastHandle);

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <WindowHost>{children}</WindowHost>
  </Provider>
);
/** Waits for replies, and for sheets to finish moving. */
const pass = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * Matches any placeholder, and fails unless there is exactly one such box.
 */
const box = () => screen.getByPlaceholderText(/./);
/**
 * `queryByRole` returns null instead of throwing, so an option without a tick gives false.
 */
const ticked = (role: string, name: string) =>
  screen.queryByRole(role, { name, checked: true }) !== null;
const asked = () => sent().filter(({ what }) => what.startsWith('GET'));
/**
 * Reads the `issue_user` JSON of each form given to `transmit`, in the order of the calls. Failed
 * attempts count too, so a report that is sent three times appears three times. A request without
 * a form gives `[]`, which `flatMap` drops.
 */
const posted = () =>
  jest
    .mocked(transmit)
    .mock.calls.flatMap(([{ body }]) =>
      body instanceof FormData ? Object.fromEntries(body as never).issue_user : [],
    )
    .map((text) => JSON.parse(text));

beforeAll(() => {
  void startStore([{ slices: flagSlices }, feedback]);
  // Tells the listener at once that there is a connection, and returns a function, as the real one
  // does for unsubscribing.
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true } as never);
    return () => {};
  });
});
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // `clearAllMocks` forgets the calls but keeps the implementations. `mockReset` also drops
  // answers that an earlier test has queued and not used, which would otherwise reach this test.
  jest.mocked(transmit).mockReset();
  // A request without an answer of its own gets this one. It serves as a list of three options,
  // and also lets a posted report succeed.
  jest.mocked(transmit).mockResolvedValue({
    status: 200,
    headers: {},
    data: { status: 200, data: { issue: ['A', 'B', 'Lý do khác'] } },
  });
});
afterEach(() => jest.useRealTimers());

describe('GlobalReport', () => {
  const sheet = createRef<GlobalReportHandle>();
  // `props` come last, so a test can override the screen or the step.
  const report = (props?: GlobalReportProps) => (
    <GlobalReport ref={sheet} feature="f" screenName="ONE" step={1} {...props} />
  );
  const collapse = async () => {
    act(() => sheet.current?.collapse());
    await pass();
    await pass(1);
  };
  const sendA = async () => {
    press('A');
    press('Gửi');
    await pass();
  };
  const sendButton = () => screen.getByRole('button', { name: 'Gửi' });

  it('ticks the last option if the learner only writes, and sends nothing without a tick', async () => {
    render(report(), { wrapper });
    await collapse();
    fireEvent.changeText(box(), 'x');
    expect(ticked('radio', 'Lý do khác')).toBe(true);
    press('A');
    // Writing more after an explicit choice must not move the tick to the last option.
    fireEvent.changeText(box(), 'xy');
    expect([ticked('radio', 'A'), ticked('radio', 'Lý do khác')]).toEqual([true, false]);
    // A second press on the same option takes its tick away. The text is still there, but isn't
    // enough to send.
    press('A');
    expect(sendButton()).toBeDisabled();
  });

  it('keeps an unsent report until the learner is at another step', async () => {
    const { rerender } = render(report(), { wrapper });
    await collapse();
    fireEvent.changeText(box(), 'x');
    act(() => sheet.current?.handleClose());
    await collapse();
    // One GET after two openings shows that the options were used again, along with the text.
    expect([asked().length, box().props.value]).toEqual([1, 'x']);

    act(() => sheet.current?.handleClose());
    rerender(report({ step: 2 }));
    await collapse();
    // The new step brings a second GET and an empty box.
    expect([asked().length, box().props.value]).toEqual([2, '']);
    expect(sendButton()).toBeDisabled();
  });

  it('reports the step at which it was opened, and only adds a take of that step', async () => {
    const { rerender } = render(report(), { wrapper });
    sheet.current?.handleSetDataFromOutside({ user_audio: 'one.wav' });
    // A call without a take must leave the earlier one in place, so `one.wav` is still expected
    // below.
    sheet.current?.handleSetDataFromOutside({});
    await collapse();
    // The screen changes while the sheet is open, yet the report must still name `ONE`.
    rerender(report({ screenName: 'TWO' }));
    await sendA();
    // The learner is back on the first screen, but at another exercise, so the take must not be sent.
    rerender(report({ step: 2 }));
    await collapse();
    await sendA();
    expect(posted()).toMatchObject([
      { screen: 'ONE', issue: 'A', addon_audio: 'one.wav' },
      { screen: 'ONE', addon_audio: null },
    ]);
  });

  it('loads the options again after a failure, and keeps what the learner has written', async () => {
    // The first request fails, and the press on the link below gets the default answer.
    serveFailure();
    render(report(), { wrapper });
    await collapse();
    fireEvent.changeText(box(), 'x');
    // Without options there is nothing to tick, so the written text can't be sent yet.
    expect(sendButton()).toBeDisabled();
    press('Thử lại');
    await pass();
    await sendA();
    expect(posted()).toMatchObject([{ description: 'x', issue: 'A' }]);
  });

  it('closes at once, and says whether each report has arrived, even if the screen has closed', async () => {
    const { unmount } = render(report(), { wrapper });
    // Keeps the function that settles each post, so that the test decides when a reply comes.
    const replies: ((reply: RawReply) => void)[] = [];
    for (const _ of ['older', 'newer']) {
      await collapse();
      // Set after the sheet has opened, so that the post takes this open promise and the request
      // for the options doesn't.
      jest.mocked(transmit).mockReturnValueOnce(new Promise((reply) => replies.push(reply)));
      await sendA();
      expect(screen.queryByText('Gửi')).toBeNull();
    }
    unmount();
    expect(thank).not.toHaveBeenCalled();

    // The HTTP status is 200, but the status in the body is 100: the server has answered without
    // accepting the report.
    const refusal = { status: 200, headers: {}, data: { status: 100 } };
    // If the older report is tried again, that attempt is refused too. Otherwise the default
    // answer would let it succeed.
    jest.mocked(transmit).mockResolvedValueOnce(refusal);
    replies[0]?.(refusal);
    await pass(2000);
    // One error for the older report, and no thanks yet, because the newer one is still waiting
    // for its reply.
    expect([jest.mocked(showError).mock.calls.length, thank.mock.calls.length]).toEqual([1, 0]);
    replies[1]?.({ status: 200, headers: {}, data: { status: 200 } });
    await pass();
    expect([jest.mocked(showError).mock.calls.length, thank.mock.calls.length]).toEqual([1, 1]);
  });

  it('says that a lost report will be sent again, and thanks the learner when it has arrived', async () => {
    render(report(), { wrapper });
    await collapse();
    // A second attempt follows the first, so both have to fail before the error is shown.
    serveFailure();
    serveFailure();
    await sendA();
    await pass();
    expect(jest.mocked(showError).mock.calls).toEqual([
      [{ title: expect.stringContaining('sẽ tự gửi lại') }],
    ]);
    expect(thank).not.toHaveBeenCalled();
    serve({});
    await pass(5000);
    // Two posts that failed and a later one that arrived make three, with one message of thanks.
    expect([posted().length, thank.mock.calls.length]).toEqual([3, 1]);
  });

  // The limit lies between these two distances: a drag of 359 scaled units leaves the sheet open,
  // one of 360 closes it.
  it.each([
    [ratioH(359), true],
    [ratioH(360), false],
  ])('stays open after a drag of %i: %s', async (translationY, stays) => {
    render(report(), { wrapper });
    await collapse();
    act(() =>
      fireGestureHandler(getByGestureTestId('sheet-drag'), [{ state: State.END, translationY }]),
    );
    await pass(1);
    await pass();
    expect(screen.queryByText('Gửi') !== null).toBe(stays);
  });
});

describe('ModalServey', () => {
  const sheet = createRef<ModalServeyHandle>();
  // Lists the endings in order, so a test also notices if a survey ends twice.
  const endings: string[] = [];
  const collapse = async (leaving?: boolean) => {
    act(() => sheet.current?.collapse(leaving));
    await pass();
  };
  function open(props?: ModalServeyProps, leaving?: boolean) {
    // The tests share this array, so the endings of the one before must go first.
    endings.length = 0;
    render(
      <ModalServey
        ref={sheet}
        screenName="DROP"
        feature="learn_feed_drop"
        handleCloseModal={() => endings.push('leave')}
        onStay={() => endings.push('stay')}
        {...props}
      />,
      { wrapper },
    );
    return collapse(leaving);
  }
  const touchOutside = () => fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));

  it('sends the ticked options once, in the order of the ticks, and lets the learner leave even if that fails', async () => {
    await open();
    // The second press on `A` takes its tick away, so the answer starts with `B`.
    ['A', 'B', 'A', 'Lý do khác'].forEach(press);
    expect(screen.getByText('Bạn có thể nêu rõ lý do cho chúng mình không?')).toBeOnTheScreen();
    serveFailure();
    serveFailure();
    press('Gửi và thoát');
    // This press must not send another answer. The two posts expected below are the two failed
    // attempts at sending the same one.
    press('Gửi và thoát');
    await pass(499);
    // The learner doesn't leave within the first 499 ms, but does so later, although both attempts
    // have failed.
    expect(endings).toEqual([]);
    await pass();
    expect(endings).toEqual(['leave']);
    const answer = { issues: ['B', 'Lý do khác'], description: '' };
    expect(posted()).toMatchObject([answer, answer]);
    expect(showError).toHaveBeenCalledTimes(1);
    expect(thank).not.toHaveBeenCalled();
    // By now the answer has been sent once more and has arrived, so the thanks come after the
    // error.
    await pass(5000);
    expect(thank).toHaveBeenCalledTimes(1);
  });

  // `leaving` changes what the link does, but not a press outside: there the learner stays even if
  // it is true.
  it.each([
    ['a press on its link', false, 'stay', () => press('Tiếp tục học')],
    ['a press on its link', true, 'leave', () => press('Tiếp tục học')],
    ['a press outside', true, 'stay', touchOutside],
  ])('after %s, with `leaving` %s, lets the learner %s', async (_, leaving, ending, closeIt) => {
    await open({}, leaving);
    closeIt();
    await pass();
    expect(endings).toEqual([ending]);
  });

  it('opens again with the same options, but without the last answer', async () => {
    await open();
    press('Lý do khác');
    fireEvent.changeText(box(), 'x');
    touchOutside();
    await pass();
    await collapse();
    press('Lý do khác');
    // The single GET shows that the options were kept. Unlike a report, which keeps its unsent
    // text, the survey starts with an empty box.
    expect([asked().length, box().props.value]).toEqual([1, '']);
  });

  // The promise of the last row never settles, which keeps the sheet in its loading state.
  it.each([
    ['fail to load', serveFailure],
    ['are missing', () => serve({})],
    ['are still loading', () => jest.mocked(transmit).mockReturnValue(new Promise(() => {}))],
  ])('lets the learner leave if the options %s', async (_, answer) => {
    answer();
    await open();
    press('Bỏ qua và thoát');
    await pass();
    expect(endings).toEqual(['leave']);
    // Leaving this way sends no answer at all.
    expect(posted()).toEqual([]);
  });

  // Parts of the titles and the texts of thanks, just long enough to tell them apart.
  const WHY = /vì sao bạn muốn dừng học/;
  const FEELINGS = /để lại cảm nhận/;
  const WILL_MEND = /sẽ khắc phục/;
  const THANKS = /đã phản hồi/;

  // A row holds the props, the title, the save requests, the two flags after sending, and the
  // thanks. A save request is given as the last part of its path and its type. Both flags start as
  // true: `learn_feed_drop`, the default, and `sale_produce` clear the first, and
  // `learn_feed_communicate_drop` clears the second. The two rows for `quibo_ca_nhan_hoa` differ
  // in `popupName`, without which nothing is saved.
  it.each([
    [{}, WHY, [], [false, true], WILL_MEND],
    [
      { feature: 'learn_feed_communicate_drop' },
      WHY,
      [['save_popup', 'DROP_SURVEY']],
      [true, false],
      WILL_MEND,
    ],
    [
      { feature: 'f', screenName: 'AI_TALKING_SCREEN' },
      FEELINGS,
      [['save_action', 'f']],
      [true, true],
      THANKS,
    ],
    [
      { feature: 'quibo_ca_nhan_hoa', popupName: 'P' },
      FEELINGS,
      [['save_action', 'P']],
      [true, true],
      WILL_MEND,
    ],
    [{ feature: 'quibo_ca_nhan_hoa' }, FEELINGS, [], [true, true], WILL_MEND],
    [{ feature: 'sale_produce' }, /Chatbot hỏi đáp tư vấn/, [], [false, true], THANKS],
  ])(
    'picks the title, the requests and the thank-you text for %j',
    async (props, title, saves, flags, thanks) => {
      // The rows share one store, so both flags are set again here. Otherwise a flag cleared by
      // one row would still be false in the next.
      store.dispatch(updateShowReportFirstLearn({ data: { isShowReportFirstLearn: true } }));
      store.dispatch(
        updateShowReportFirstLearnSpeak({ data: { isShowReportFirstLearnSpeak: true } }),
      );
      await open(props);
      expect(screen.getByText(title)).toBeOnTheScreen();
      press('A');
      press('Gửi khảo sát');
      await pass();

      // Leaves out the request for the options and the posted answer.
      const saved = sent().filter(({ what }) => what.includes('/save_'));
      // Takes whichever of the two type fields the body has, so that one value is enough for
      // either request.
      expect(
        saved.map(({ what, body }) => [
          what.split('/').at(-1),
          body.popup_type ?? body.action_type,
        ]),
      ).toEqual(saves);
      const { isShowReportFirstLearn, isShowReportFirstLearnSpeak } = store.getState().setting;
      expect([isShowReportFirstLearn, isShowReportFirstLearnSpeak]).toEqual(flags);
      // The whole list of calls is compared, so the thanks must come exactly once.
      expect(thank.mock.calls).toEqual([[expect.stringMatching(thanks)]]);
    },
  );
});
