import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GlobalVariable } from '#/services/global-variable';
import { trackPress } from '#/services/tracking';

import { TabSkipWord } from './TabSkipWord';

const mockDispatch = jest.fn();
jest.mock('react-redux', () => ({ useDispatch: () => mockDispatch }));
jest.mock('#/services/tracking');

const SKIPPED = 'Từ vựng đã được bỏ qua';
const handleNextStep = jest.fn();
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const request = () => mockDispatch.mock.lastCall[0].payload;

function press(...labels: RegExp[]) {
  for (const label of labels) {
    fireEvent.press(screen.getByLabelText(label, { includeHiddenElements: true }));
  }
}
const [YES, NO] = [/^Có/, /^Không/];

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  GlobalVariable.deviceId = 'd1';
  render(<TabSkipWord data={{ word_id: 7, word: 'tea' }} handleNextStep={handleNextStep} />);
});

it('marks the word as known after a yes, confirms that, and skips the word', () => {
  press(YES, YES, NO);
  expect(mockDispatch).toHaveBeenCalledTimes(1);
  expect(request().data).toEqual({
    word_id: 7,
    practice_status: 'MEMORIZED',
    learn_type: 'WORD',
    device_id: 'd1',
  });
  act(() => request().onSuccess());
  screen.getByText(SKIPPED);

  pass(2699);
  expect(handleNextStep).not.toHaveBeenCalled();
  pass(5000);
  expect(handleNextStep.mock.calls).toEqual([[false, true, true]]);
  expect(jest.mocked(trackPress).mock.calls).toEqual([
    ['tab_learnfeed/bo_qua_tu_vung', 'co_bo_qua_tu'],
  ]);
});

it("skips the word even if the server can't mark it as known, but then shows no confirmation", () => {
  press(YES);
  expect(screen.queryByText(SKIPPED)).toBeNull();
  act(() => request().onFail({ status: 500 }));
  pass(2700);
  expect(screen.queryByText(SKIPPED)).toBeNull();
  expect(handleNextStep.mock.calls).toEqual([[false, true, true]]);
});

it('continues with the word after a no, and sends nothing to the server', () => {
  press(NO, YES, NO);
  pass(500);
  expect(handleNextStep.mock.calls).toEqual([[false, true, false]]);
  expect(mockDispatch).not.toHaveBeenCalled();
  expect(jest.mocked(trackPress).mock.calls).toEqual([
    ['tab_learnfeed/bo_qua_tu_vung', 'khong_bo_qua_tu'],
  ]);
});
