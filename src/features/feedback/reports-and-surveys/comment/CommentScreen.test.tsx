import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { pickPicture } from '#/platform/files/picked-picture';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { sendReport } from '../send-report';
import CommentScreen from './CommentScreen';

jest.mock('#/components/toasts/toast-facade');
jest.mock('#/platform/files/picked-picture');
jest.mock('../send-report');

const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name }));
    await jest.advanceTimersByTimeAsync(500);
  });

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  renderRoute('COMMENT_SCREEN', CommentScreen, {});
});
afterEach(() => jest.useRealTimers());

it("sends even a blank comment, but no picture that was removed or couldn't be read", async () => {
  jest
    .mocked(pickPicture)
    .mockResolvedValueOnce({ uri: 'a.jpg', name: 'a.jpg', type: 'image/jpeg' });
  await press('Thêm ảnh');
  await press('Xoá ảnh');
  jest.mocked(pickPicture).mockRejectedValueOnce(new Error('No picture'));
  await press('Thêm ảnh');
  expect(showError).toHaveBeenCalledTimes(1);

  fireEvent.changeText(screen.getByPlaceholderText('Góp ý của bạn'), ' ');
  await press('Gửi');
  expect(jest.mocked(sendReport).mock.calls).toEqual([[{ kind: 'comment', description: ' ' }]]);
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
