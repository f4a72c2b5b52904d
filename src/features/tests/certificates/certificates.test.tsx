import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError, showSuccess } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { Image } from '#/platform/drawing/image';
import { mayUseGallery, putIntoGallery } from '#/platform/files/gallery';
import { sharePicture } from '#/platform/sharing/share-picture';
import { viewPicture } from '#/platform/sharing/view-picture';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import ActiveCertificateScreen from './earned/ActiveCertificateScreen';
import YourCertificateScreen from './levels/YourCertificateScreen';
import ListTestingCertificateScreen from './test-list/ListTestingCertificateScreen';

jest.mock('#/services/problems');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/platform/files/gallery', () => ({
  mayUseGallery: jest.fn(),
  putIntoGallery: jest.fn(),
}));
jest.mock('#/platform/sharing/share-picture');
jest.mock('#/platform/sharing/view-picture');

const button = (name: string) => screen.getByRole('button', { name });
async function press(...names: string[]) {
  const buttons = names.map(button);
  await act(async () => buttons.forEach((each) => fireEvent.press(each)));
  await wait(600);
}

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  jest.mocked(mayUseGallery).mockResolvedValue(true);
  jest.mocked(sharePicture).mockResolvedValue(undefined);
  jest.mocked(viewPicture).mockResolvedValue('file:///picture.png');
});
afterEach(() => jest.useRealTimers());

describe('the list of tests', () => {
  const LIST = 'LIST_TESTING_CERTIFICATE_SCREEN';
  const listOf = (status: string, more = {}) => ({
    groups: [{ title: 'A1', tests: [{ test_id: 2, title: 'Thi nói', status, summary_id: 9 }] }],
    ...more,
  });

  async function open(list: object) {
    serve(list);
    renderRoute(LIST, ListTestingCertificateScreen);
    await wait(600);
  }

  it.each([
    ['ENABLE', 'Bắt đầu', 'OUTLINE_TEST_SCREEN', { data: { test_id: 2 } }],
    ['RE_TEST', 'Làm lại', 'OUTLINE_TEST_SCREEN', { data: { test_id: 2 } }],
    ['COMPLETED', 'Thi nói', 'EXAM_RESULT_SCREEN', { summary_id: 9, isGoBack: true }],
  ])(
    'given the status "%s" and a press on "%s", opens %s, and reloads when the learner comes back',
    async (status, name, route, params) => {
      await open(listOf(status));
      expect(screen.queryByRole('button', { name: 'Xem lại kết quả' })).toBeNull();
      await press(name);
      expect(stack()).toEqual(['BOTTOM_TAB', LIST, route]);
      expect(frontParams()).toEqual(params);

      serve(listOf('DISABLED', { has_test_result: true }));
      act(goBack);
      await wait(600);
      expect(screen.queryByRole('button', { name })).toBeNull();
      await press('Xem lại kết quả');
      expect(stack()).toEqual(['BOTTOM_TAB', LIST, 'EXAM_HISTORY_SCREEN']);
    },
  );

  it('explains why a test is locked, and leads to a topic that unlocks it', async () => {
    await open(listOf('DISABLED_PROGRESS'));
    serveFailure(500, { message: 'Máy chủ bận' });
    await press('Thi nói');
    expect(showError).toHaveBeenCalledWith({ title: 'Máy chủ bận' });

    serve({ title: 'Sắp tới rồi!', communicate_topics: [{ topic_id: 31, name: 'Gọi món' }] });
    await press('Thi nói');
    expect(lastSent().query).toMatchObject({ test_id: '2' });
    expect(screen.getByText('Sắp tới rồi!')).toBeVisible();
    await press('Bắt đầu');
    expect(stack()).toEqual(['BOTTOM_TAB']);
    expect(store.getState()).toMatchObject({
      stage: { branch_type: 'GIAO_TIEP' },
      search: { idSearch: expect.stringMatching(/_31$/) },
    });
  });

  it('can be reloaded after a failure, and keeps its tests when a later reload fails', async () => {
    serveFailure();
    renderRoute(LIST, ListTestingCertificateScreen);
    await wait(600);
    serve(listOf('ENABLE'));
    fireEvent.press(screen.getByText(/ấn thử lại/));
    await wait(600);
    await press('Bắt đầu');
    serveFailure();
    act(goBack);
    await wait(600);
    expect(button('Bắt đầu')).toBeVisible();
  });
});

describe('the list of levels', () => {
  const bars = () =>
    screen
      .UNSAFE_getAllByType(View)
      .filter(({ props }) => props.accessibilityRole === 'progressbar')
      .map(({ props }) => props['aria-valuenow']);
  const open = async (...certificates: object[]) => {
    serve({ certificates });
    renderRoute('YOUR_CERTIFICATE_SCREEN', YourCertificateScreen);
    await wait(600);
  };

  it('shows the progress towards each condition for a certificate', async () => {
    const elements = [
      { current_quantity: 26, total_quantity: 50, unit: 'cụm' },
      { current_quantity: 1, total_quantity: 8 },
      { unit: 'giờ' },
    ];
    await open(
      { level_title: 'A1', progress: 45, elements, is_disabled: true },
      { level_title: 'A2', progress: 0, is_disabled: true },
    );
    expect(screen.getByText(/^Hoàn thành tất cả các bài học/)).toBeVisible();
    expect(screen.queryByRole('button', { name: 'Chia sẻ' })).toBeNull();
    expect(screen.getByRole('button', { name: /^A2/ })).toBeDisabled();

    fireEvent.press(screen.getByRole('button', { name: /^A1/ }));
    await wait(600);
    expect(screen.getByText('Điều kiện để đạt được')).toBeVisible();
    expect(screen.getByText('26/50 cụm')).toBeVisible();
    expect(bars()).toEqual([45, 0, 52, 13, 0]);
  });
});

describe('an earned certificate', () => {
  const popup = { level: 'A1', certificate: 'https://api.test/a1.png', user_name: 'Thu Hà' };
  const picture = () =>
    screen.UNSAFE_getAllByType(Image).find(({ props }) => props.source === popup.certificate)!;

  async function open() {
    renderRoute('ACTIVE_CERTIFICATE_SCREEN', ActiveCertificateScreen, { data: popup });
    await wait(600);
  }

  it('lets the learner change the name on it once', async () => {
    await open();
    fireEvent(picture(), 'load');
    await press('Đổi tên trên chứng chỉ');
    const field = screen.getByLabelText('Tên trên chứng chỉ');
    fireEvent.changeText(field, '  ');
    await press('Xác nhận');
    expect(screen.getByText('Tên không được để trống')).toBeVisible();
    expect(sent()).toEqual([]);

    fireEvent.changeText(field, 'Thuỳ Dương');
    expect(screen.queryByText('Tên không được để trống')).toBeNull();
    serveFailure(500, { message: 'Máy chủ bận' });
    await press('Xác nhận');
    expect(showError).toHaveBeenCalledWith({ title: 'Máy chủ bận' });

    // The learner closes the window before the request fails. The failure opens it again, with the name that
    // they typed.
    serveFailure(500, { message: 'Vẫn bận' });
    fireEvent.press(button('Xác nhận'));
    fireEvent.press(screen.getAllByRole('button', { name: 'Đóng' })[0]!);
    await wait(600);
    expect(showError).toHaveBeenLastCalledWith({ title: 'Vẫn bận' });

    serve({});
    await press('Xác nhận', 'Xác nhận');
    expect(sent().map(({ what }) => what.split(' ')[0])).toEqual(['PUT', 'PUT', 'PUT']);
    expect(lastSent().body).toMatchObject({ name: 'Thuỳ Dương', level: 'A1' });
    expect(screen.getByText('Thuỳ Dương')).toBeTruthy();
    expect(screen.queryByText('Đổi tên trên chứng chỉ')).toBeNull();
  });

  it('can be downloaded and shared only after its picture has loaded', async () => {
    await open();
    fireEvent(picture(), 'error', { error: '404' });
    await press('Tải chứng chỉ xuống');
    await press('Chia sẻ');
    expect(showError).toHaveBeenCalledTimes(2);
    expect(viewPicture).not.toHaveBeenCalled();
    expect(sharePicture).not.toHaveBeenCalled();

    // The presses above have made the picture load again.
    fireEvent(picture(), 'load');
    jest.mocked(putIntoGallery).mockRejectedValueOnce(new Error('No room'));
    await press('Tải chứng chỉ xuống');
    expect(showError).toHaveBeenCalledTimes(3);
    await press('Tải chứng chỉ xuống');
    expect(putIntoGallery).toHaveBeenLastCalledWith(
      'file:///picture.png',
      'chung-chi-lumora.png',
      'Orvane',
    );
    expect(showSuccess).toHaveBeenCalledWith({ title: 'Đã tải xuống bộ nhớ thiết bị' });
    await press('Chia sẻ');
    expect(sharePicture).toHaveBeenCalledWith(
      expect.objectContaining({ format: 'jpg', title: 'Chiến thần học tập' }),
      expect.any(Function),
    );
  });
});
