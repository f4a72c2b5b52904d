import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { Pressable } from '#/components/Pressable';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { Text } from '#/components/Text';
import { accounts } from '#/features/account/accounts/feature';
import { GlobalVariable } from '#/services/global-variable';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import LevelTestScreen from './LevelTestScreen';
import { questions } from './questions/questions';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('./questions/questions', () => ({ questions: {} }));

/** A stand-in for a question. Pressing it gives the right answer. */
questions.knowledge3 = ({ data: { question_id, type }, onSubmit }) => (
  <Pressable onPress={() => onSubmit({ question_id, type, scored: 1 })}>
    <Text>{`Câu ${question_id}`}</Text>
  </Pressable>
);

beforeAll(() => startStore([{ slices: flagSlices }, accounts]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  GlobalVariable.deviceId = 'd';
});
afterEach(() => jest.useRealTimers());

const question = (question_id: number) => ({
  question_id,
  type: 'knowledge3',
  answer_obfuscate: ['tea'],
});
const TEST = {
  vocabulary: [question(1), question(2)],
  grammar: [],
  listening: [],
  pronunciation: [],
  advance: [],
  turn_play: 3,
  question_code: 'x',
};
const TURN = { device_id: 'd', turn_play: 3, question_code: 'x' };

const saves = () => sent().filter(({ what }) => what.endsWith('/save-result'));

async function open() {
  renderRoute('LEVEL_TEST_SCREEN', LevelTestScreen);
  await wait(600);
}

it('waits at most five seconds after the last question for answers that are still being saved', async () => {
  serve(TEST);
  await open();
  jest.mocked(transmit).mockReturnValue(new Promise(() => {}));
  const first = screen.getByRole('button', { name: 'Câu 1' });
  fireEvent.press(first);
  fireEvent.press(first);
  await wait(400);
  fireEvent.press(screen.getByRole('button', { name: 'Câu 2' }));
  await wait(4500);
  expect(saves().map(({ body }) => body)).toMatchObject([
    { ...TURN, question_id: 1, type: 'knowledge3', scored: 1 },
    { ...TURN, question_id: 2 },
  ]);
  expect(stack()).toEqual(['BOTTOM_TAB', 'LEVEL_TEST_SCREEN']);
  await wait(1000);
  expect(stack()).toEqual(['BOTTOM_TAB', 'EXAM_FINISH']);
  expect(frontParams()).toEqual(TURN);
});

it('shows no result until the app is online again and has resent the lost answers', async () => {
  const listeners: ((isConnected: boolean) => void)[] = [];
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listeners.push((isConnected) => listener({ isConnected } as never));
    return () => {};
  });
  const setConnected = (isConnected: boolean) =>
    act(async () => listeners.forEach((tell) => tell(isConnected)));
  serve({ ...TEST, vocabulary: [question(1)] });
  await open();
  await setConnected(false);
  serveFailure();
  fireEvent.press(screen.getByRole('button', { name: 'Câu 1' }));
  await wait(15_000);
  expect(stack()).toEqual(['BOTTOM_TAB', 'LEVEL_TEST_SCREEN']);

  const lost = saves().length;
  serve({});
  await setConnected(true);
  await wait(600);
  expect(saves()).toHaveLength(lost + 1);
  expect(stack()).toEqual(['BOTTOM_TAB', 'EXAM_FINISH']);
});

it.each([
  ['lacks a section', { advance: undefined }],
  ['has no questions', { vocabulary: [] }],
])('offers to reload a test that %s, and can be closed', async (_, sections) => {
  serve({ ...TEST, ...sections });
  await open();
  serveFailure();
  fireEvent.press(screen.getByRole('button', { name: 'Thử lại' }));
  await wait(600);
  fireEvent.press(screen.getByRole('button', { name: 'Đóng' }));
  await wait(600);
  fireEvent.press(screen.getByRole('button', { name: 'Dừng lại' }));
  await wait(1000);
  expect(stack()).toEqual(['BOTTOM_TAB', 'QUESTION_LEVEL']);
});
