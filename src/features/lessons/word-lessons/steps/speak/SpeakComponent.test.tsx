import { fireEvent, render, screen } from '@testing-library/react-native';

import { failCheck, giveScore, record, say, startRecording } from './fake-speaker';
import { SpeakComponent } from './SpeakComponent';

jest.mock('react-redux', () => ({ useDispatch: () => require('./fake-speaker').dispatch }));
jest.mock('#/store/selectors', () => ({ useSelector: () => false }));
jest.mock('#/media/record-buttons/MicComponent', () => ({
  MicComponent: require('./fake-speaker').MicComponent,
}));
jest.mock('#/media/microphone/check-permission');
jest.mock('#/platform/microphone/microphone-files', () => ({ recordingSize: async () => 50_000 }));
jest.mock('#/platform/files/form-file');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

const onSpeakFinish = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

it('accepts a score of 50, and reports the tries as used up from the third wrong one on', async () => {
  render(<SpeakComponent word="tea" onSpeakFinish={onSpeakFinish} />);
  for (const [score, verdict, notice] of [
    [49, [false], 'Chưa đúng rồi bạn ơi'],
    [0, [false], 'Chưa đúng rồi bạn ơi'],
    [50, [true], 'Đúng rồi bạn ơi'],
    [40, [false, true], 'Sai rồi, thử lại sau nha'],
    [40, [false, true], 'Sai rồi, thử lại sau nha'],
    [60, [true], 'Đúng rồi bạn ơi'],
  ] as const) {
    await say(score);
    expect(onSpeakFinish.mock.lastCall).toEqual(verdict);
    screen.getByText(notice);
  }
});

it('asks for another try after a failed check, unless the checks of the day are used up', async () => {
  render(<SpeakComponent word="tea" onSpeakFinish={onSpeakFinish} />);
  await record();
  failCheck({ response: { status: 500 } });
  screen.getByText('Thử lại nhé');

  await record();
  failCheck({ response: { status: 429 } });
  expect(screen.queryByText('Thử lại nhé')).toBeNull();
  expect(onSpeakFinish).not.toHaveBeenCalled();
});

it('reports the verdict to the callback that is current when the score arrives', async () => {
  const before = jest.fn();
  render(<SpeakComponent word="tea" onSpeakFinish={before} />);
  await record();
  screen.rerender(<SpeakComponent word="tea" onSpeakFinish={onSpeakFinish} />);
  giveScore({});
  expect(before).not.toHaveBeenCalled();
  expect(onSpeakFinish.mock.calls).toEqual([[false]]);
});

it('shows the button to continue once `readyForNext` is set, and disables it during a recording', () => {
  const props = { onSpeakFinish, handleNext: jest.fn(), onStartRecord: jest.fn() };
  render(<SpeakComponent {...props} />);
  expect(screen.queryByText('Tiếp tục')).toBeNull();

  screen.rerender(<SpeakComponent {...props} readyForNext />);
  fireEvent.press(screen.getByText('Tiếp tục'));
  startRecording();
  fireEvent.press(screen.getByText('Tiếp tục'));
  expect(props.handleNext).toHaveBeenCalledTimes(1);
  expect(props.onStartRecord.mock.calls).toEqual([[true]]);
});
