import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import type { DailyReport } from '#/features/course/retention/records';
import { fetchSummarySuccess } from '#/features/course/retention/store/actions';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import DailyReportScreen from './DailyReportScreen';
import WaveScreen from './WaveScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/drawing/animation-player');

const onNext = jest.fn();

beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, retention]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  onNext.mockReset();
});
afterEach(() => jest.useRealTimers());

it('opens the bottle once it has drifted near', async () => {
  renderRoute('WAVE_SCREEN', WaveScreen, { onNext });
  const sea = screen.getByLabelText('Mở chai thư');
  await wait(4800);
  fireEvent.press(sea);
  expect(stack()).toEqual(['BOTTOM_TAB', 'WAVE_SCREEN']);

  await wait(300);
  fireEvent.press(sea);
  fireEvent.press(sea);
  expect(stack()).toEqual(['BOTTOM_TAB', 'DAILY_REPORT_SCREEN']);
  expect(frontParams()).toEqual({ onNext });
});

describe('the report', () => {
  const lesson = { id: 7 };
  const weak = (scores: Record<string, number>): DailyReport => ({
    bad_ipa: {
      ipas: Object.entries(scores).map(([ipa, score]) => ({ ipa, score, lesson_ipa_data: lesson })),
    },
  });

  const reply = (status: number) => ({
    status,
    data: { status, data: { is_completed_on_board: true } },
    headers: {},
  });

  /** Answers the request that records the opening of the report, with the given status. */
  let answerOpening: (status: number) => void;

  async function open(retentionSummaryBottle: DailyReport) {
    const opening = new Promise<ReturnType<typeof reply>>((resolve) => {
      answerOpening = (status) => resolve(reply(status));
    });
    const answers = (url: string) => (url.includes('screen_interaction') ? opening : reply(200));
    jest.mocked(transmit).mockReset();
    jest.mocked(transmit).mockImplementation(async ({ url }) => answers(url));
    store.dispatch(fetchSummarySuccess({ retentionSummaryBottle }));
    renderRoute('DAILY_REPORT_SCREEN', DailyReportScreen, { onNext });
    await wait();
  }

  const sounds = () =>
    screen.queryAllByLabelText(/^Luyện âm/).map((sound) => sound.props.accessibilityLabel);

  it.each([
    [{ θ: 40, ð: 10, z: 25 }, ['ð/, 10%', 'θ/, 40%', 'z/, 25%']],
    [{ θ: 40, ð: 10 }, ['ð/, 10%', 'θ/, 40%']],
    [{ θ: 40, ð: 0 }, ['θ/, 40%']],
  ])(
    'puts the best of three weak sounds in the middle, and leaves out those without a score: %j',
    async (scores, shown) => {
      await open(weak(scores));
      expect(sounds()).toEqual(shown.map((sound) => `Luyện âm /${sound}`));
    },
  );

  it('leads home if the server can’t record that it was opened, unless a sound’s lesson is open by then', async () => {
    await open(weak({ z: 25 }));
    fireEvent.press(screen.getByLabelText(/^Luyện âm/));
    expect(frontParams()).toEqual({
      info: { type_learn: 'HOC_PHAT_AM', is_lock: false },
      infoLession: lesson,
      onNext,
    });
    answerOpening(500);
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', 'DAILY_REPORT_SCREEN', 'LEARN_IPA_SCREEN']);

    await open({});
    answerOpening(500);
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });

  it('runs `onNext` once when the learner closes it, and is removed from the store when it unmounts', async () => {
    await open({ title: 'Hôm nay' });
    const close = screen.getByLabelText('Đóng');
    fireEvent.press(close);
    fireEvent.press(close);
    expect(onNext).toHaveBeenCalledTimes(1);
    expect(store.getState().retention.retentionSummaryBottle).toEqual({ title: 'Hôm nay' });
    act(() => screen.unmount());
    expect(store.getState().retention.retentionSummaryBottle).toBeNull();
  });
});
