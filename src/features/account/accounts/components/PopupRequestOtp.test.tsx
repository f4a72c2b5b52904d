/*
 * Presses the button for one channel at a time and checks which of the popup's four callbacks
 * runs. Each row of the table gives the channel, the button's text and the name of the one
 * callback that may be called.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import type { OtpChannel } from '#/constants/server-codes';

import { PopupRequestOtp } from './PopupRequestOtp';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['SMS_BRANDNAME', 'Nhận mã qua tin nhắn', 'handleSMS'],
  ['SMS_ZALO', 'Nhận mã qua Zalo', 'handleZalo'],
  ['SMS_VOICE', 'Nhận mã qua cuộc gọi', 'handleVoice'],
  // A channel that this version of the app doesn't know.
  ['SMS_DOVE', 'Nhận mã qua tin nhắn', 'onClose'],
])('offers %s with the button "%s", which calls only `%s`', (channel, text, answer) => {
  const answers = {
    handleSMS: jest.fn(),
    handleZalo: jest.fn(),
    handleVoice: jest.fn(),
    onClose: jest.fn(),
  };
  const data = { phone: '0912345678', available_otp_methods: [channel as OtpChannel] };
  renderInHost(<PopupRequestOtp isVisible data={data} {...answers} />);
  pass(1000);
  fireEvent.press(screen.getByText(text));
  // Keeping the names of all called mocks lets one comparison prove both that the right callback
  // ran and that the other three didn't.
  const called = Object.entries(answers).filter(([, { mock }]) => mock.calls.length > 0);
  expect(called.map(([name]) => name)).toEqual([answer]);
});
