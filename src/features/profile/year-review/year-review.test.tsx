import { act, fireEvent, screen } from '@testing-library/react-native';

import { hideLoading, showLoading } from '#/components/loaders/loading-facade';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError, showSuccess } from '#/components/toasts/toast-facade';
import { accounts } from '#/features/account/accounts/feature';
import { newYear } from '#/features/account/new-year/feature';
import { updateStatusShowNewYear } from '#/features/account/new-year/store/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { mayUseGallery, putIntoGallery } from '#/platform/files/gallery';
import { sharePicture } from '#/platform/sharing/share-picture';
import { viewPicture } from '#/platform/sharing/view-picture';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { trackingScreen } from '#/services/tracking';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { BannerLookBack } from './entry/BannerLookBack';
import ModalGiftNewYear from './entry/ModalGiftNewYear';
import ModalNewYear from './entry/ModalNewYear';
import { figureOf } from './figures';
import ParameterListScreen from './look-back/ParameterListScreen';
import type { YearEndReview } from './records';
import SummaryNewYearScreen from './summary/SummaryNewYearScreen';

jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: {
    read: async () => '{"user":{"profile":{"username":"Trần Gia Bảo"}}}',
    write: async () => {},
  },
}));
jest.mock('#/services/problems');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/tracking');
jest.mock('#/components/loaders/loading-facade');
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/platform/files/gallery', () => ({
  mayUseGallery: jest.fn(),
  putIntoGallery: jest.fn(),
}));
jest.mock('#/platform/sharing/share-picture');
jest.mock('#/platform/sharing/view-picture');

const LOOK_BACK = 'PARAMETER_LIST_SCREEN';
const SUMMARY = 'SUMMARY_NEW_YEAR_SCREEN';

const REVIEW: YearEndReview = {
  description: 'Chiến binh chăm chỉ',
  top_rank: 5,
  review_elements: [
    { type: 'SPEAK', title: 'Bạn đã nói', quantity: 28300, unit: 'lần', subScore: '' },
    { type: 'WORD', title: 'Bạn đã nhớ', quantity: 78, unit: 'số từ', subScore: '%' },
  ],
};

const button = (name: string) => screen.getByRole('button', { name });
async function press(name: string) {
  await act(async () => void fireEvent.press(button(name)));
  await wait(600);
}
const actions = () => sent().flatMap(({ body }) => body?.user_action ?? []);

beforeAll(() => startStore([{ slices: flagSlices }, accounts, learnFeed, newYear]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

describe('the banner', () => {
  const offer = (block: object | null) =>
    act(
      () => void store.dispatch(updateStatusShowNewYear({ data: { isShowModalNewYear: block } })),
    );

  it('opens the review, after an introduction if the server asks for one', async () => {
    renderRoute('PROFILE_SCREEN', BannerLookBack);
    expect(screen.queryByRole('button')).toBeNull();
    offer({ is_show_popup: true });
    await press('Xem ngay');
    expect(stack()).toEqual(['BOTTOM_TAB', 'PROFILE_SCREEN', 'MODAL_NEWYEAR']);
    expect(frontParams()).toEqual({ widget_name: 'explore_tet_review_profile' });

    act(goBack);
    offer({ is_show_popup: false });
    serve(REVIEW);
    await press('Xem ngay');
    expect(stack()).toEqual(['BOTTOM_TAB', 'PROFILE_SCREEN', LOOK_BACK]);
    expect(frontParams()).toEqual({ data: REVIEW });
    expect(actions()).toEqual([]);

    act(goBack);
    offer(null);
    expect(screen.queryByRole('button')).toBeNull();
  });

  it('opens nothing if the learner leaves the screen before the review has loaded', async () => {
    renderRoute('PROFILE_SCREEN', BannerLookBack);
    offer({});
    let answer: (reply: unknown) => void = () => {};
    jest
      .mocked(transmit)
      .mockReturnValueOnce(new Promise((resolve) => (answer = resolve as never)));
    await press('Xem ngay');
    expect(showLoading).toHaveBeenCalledTimes(1);
    act(goBack);
    await act(async () =>
      answer({ status: 200, data: { status: 200, data: REVIEW }, headers: {} }),
    );
    await wait(600);
    expect(stack()).toEqual(['BOTTOM_TAB']);
    expect(hideLoading).toHaveBeenCalledTimes(1);
  });
});

it('keeps the introduction open until the review has been loaded', async () => {
  renderRoute('MODAL_NEWYEAR', ModalNewYear, { widget_name: 'explore_tet_review_learn' });
  expect(screen.getByText('Các cột mốc tiếng Anh đáng nhớ của Bảo')).toBeVisible();
  serve({});
  serveFailure(500, { message: 'Máy chủ bận' });
  await press('Xem ngay');
  expect(showError).toHaveBeenLastCalledWith({ title: 'Máy chủ bận' });
  // A reply without a review.
  serve({});
  serve();
  await press('Xem ngay');
  expect(showError).toHaveBeenCalledTimes(2);
  expect(stack()).toEqual(['BOTTOM_TAB', 'MODAL_NEWYEAR']);
  expect(hideLoading).toHaveBeenCalledTimes(2);

  serve({});
  serve(REVIEW);
  await press('Xem ngay');
  expect(stack()).toEqual(['BOTTOM_TAB', LOOK_BACK]);
  expect(actions()).toEqual(['OPEN_REVIEW', 'OPEN_REVIEW', 'OPEN_REVIEW']);
});

it('closes the gift and makes the road scroll to its topic', async () => {
  const data = { title: 'Quà Tết', button: 'Mở quà', topic_id: 33 };
  renderRoute('MODAL_GIFT_NEWYEAR', ModalGiftNewYear, { data });
  await press('Mở quà');
  expect(stack()).toEqual(['BOTTOM_TAB']);
  expect(store.getState().search.idSearch).toMatch(/^0\.\d+_33$/);
});

describe('the pages', () => {
  const open = (data: YearEndReview) => renderRoute(LOOK_BACK, ParameterListScreen, { data });

  it('show one figure each, and lead to the summary', async () => {
    open(REVIEW);
    await wait(6400);
    expect(screen.queryByRole('button', { name: 'Tiếp tục' })).toBeDisabled();
    await wait(400);
    expect(screen.getByLabelText('28,300')).toBeVisible();
    await press('Tiếp tục');
    await wait(600);
    expect(screen.getByLabelText('78%')).toBeVisible();
    expect(screen.queryByLabelText('28,300')).toBeNull();
    await press('Quay lại');
    await press('Tiếp tục');
    expect(jest.mocked(trackingScreen).mock.calls.flat()).toEqual(
      [1, 2, 1, 2].map((page) => `tet_review_${page}`),
    );
    await press('Tiếp tục');
    expect(stack()).toEqual(['BOTTOM_TAB', SUMMARY]);
    expect(frontParams()).toEqual({ data: REVIEW });
  });

  it('let the learner go back even if the review has no figures', async () => {
    open({});
    await wait(10_000);
    expect(screen.queryByRole('button', { name: 'Tiếp tục' })).toBeNull();
    await press('Quay lại');
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });
});

describe('the summary', () => {
  it('ends the review, and can be saved and shared', async () => {
    serve({});
    renderRoute(SUMMARY, SummaryNewYearScreen, { data: { ...REVIEW, description: '' } });
    await wait(4000);
    expect(actions()).toEqual(['FINISHED_REVIEW']);
    expect(store.getState().newYear2024.isReadNewYear).toBe(true);
    expect(screen.getByText('TOP 5%')).toBeTruthy();

    jest.mocked(sharePicture).mockResolvedValue('shared');
    await press('Chia sẻ');
    expect(sharePicture).toHaveBeenCalledWith(
      expect.objectContaining({
        title: 'Chiến thần học tập',
        message: expect.stringMatching(/^Sau 1 năm học tiếng Anh.* rồi nè! #\w+ #\w+$/),
      }),
      expect.any(Function),
    );

    jest.mocked(mayUseGallery).mockResolvedValueOnce(false).mockResolvedValue(true);
    jest.mocked(viewPicture).mockResolvedValue('file:///year.png');
    await press('Tải ảnh xuống');
    expect(putIntoGallery).not.toHaveBeenCalled();
    expect(showError).not.toHaveBeenCalled();
    await press('Tải ảnh xuống');
    expect(putIntoGallery).toHaveBeenCalledWith('file:///year.png', 'nhin-lai-2023.png', 'Orvane');
    expect(showSuccess).toHaveBeenCalledWith({ title: 'Tải ảnh thành công!' });
    await press('Đóng');
    expect(stack()).toEqual(['BOTTOM_TAB']);
  });

  it.each([
    ['PRONOUNCE_SCORE', 76.5, 76.5],
    ['SPEAK', 28300, '28,300'],
    ['SPEAK', 1_250_000, '1 Triệu'],
    ['WORD', 400.4, 400],
    ['WORD', 12345, 12345],
    ['WORD', undefined, undefined],
  ])('formats a %s figure of %s as %s', (type, quantity, shown) => {
    expect(figureOf({ type, quantity })).toBe(shown);
  });
});
