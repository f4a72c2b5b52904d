import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { showSuccess } from '#/components/toasts/toast-facade';
import { Image } from '#/platform/drawing/image';
import { putIntoGallery } from '#/platform/files/gallery';

import { CertificateImage } from './CertificateImage';

const mockOpenSheet = jest.fn();

jest.mock('react-native/Libraries/ActionSheetIOS/NativeActionSheetManager', () => ({
  __esModule: true,
  default: { showShareActionSheetWithOptions: (...given: unknown[]) => mockOpenSheet(...given) },
}));
jest.mock('react-native-view-shot', () => ({ captureRef: async () => '/tmp/certificate.jpg' }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/platform/files/gallery', () => ({
  mayUseGallery: async () => true,
  putIntoGallery: jest.fn(),
}));

/**
 * Ends what the learner does in an iPhone's share sheet. The phone reports it only if they have completed an
 * action, or closed the sheet without choosing one.
 */
async function endSheet(action: string | null, isCompleted: boolean) {
  const report = mockOpenSheet.mock.lastCall![2];
  await act(async () => {
    if (isCompleted || !action) report(isCompleted, action);
  });
}

const press = (name: string) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));

it('can be saved and shared after the learner has cancelled an action of the share sheet', async () => {
  render(<CertificateImage data={{ uri: 'https://api.test/a1.png', name: 'Thu Hà' }} />);
  fireEvent(screen.UNSAFE_getByType(Image), 'load');

  await press('Chia sẻ');
  await endSheet('com.apple.UIKit.activity.Print', false);
  await press('Tải chứng chỉ xuống');
  expect(putIntoGallery).toHaveBeenCalledTimes(1);

  await press('Chia sẻ');
  expect(mockOpenSheet).toHaveBeenCalledTimes(2);
  jest.mocked(showSuccess).mockClear();
  await endSheet('com.apple.DocumentManagerUICore.SaveToFiles', true);
  expect(showSuccess).toHaveBeenCalledWith({ title: 'Tải ảnh thành công' });
});
