import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import type { RouteName } from '#/constants/route-names';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import type { ExamResultParams } from '../route-params';
import ExamResultScreen from './ExamResultScreen';
import type { ExamSummary } from './requests';

jest.mock('#/services/problems');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const RESULT = 'EXAM_RESULT_SCREEN';
const OUTLINE = 'OUTLINE_TEST_SCREEN';
const LIST = 'LIST_TESTING_CERTIFICATE_SCREEN';
const HISTORY = 'EXAM_HISTORY_SCREEN';

const fresh = { conversation_id: 7, level_test_id: 2 };
const stored = { summary_id: 3 };
const summary_data = { title: 'Giỏi quá!', skills: { grammar: { level: 'A2' } } };

async function open(params: ExamResultParams, beneath?: RouteName[]) {
  renderRoute(RESULT, ExamResultScreen, params, beneath);
  await wait(2500);
}

const button = (name: string) => screen.getByRole('button', { name });
async function press(...names: string[]) {
  const buttons = names.map(button);
  await act(async () => buttons.forEach((each) => fireEvent.press(each)));
  await wait(500);
}

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockReset();
  // The default reply, for requests that a test doesn't prepare with `serve`, such as the one that reports
  // that a survey was shown.
  jest.mocked(transmit).mockResolvedValue({ status: 200, data: { status: 200 }, headers: {} });
});
afterEach(() => jest.useRealTimers());

describe('the "Quay về" ("Back") button', () => {
  it.each<[string, ExamResultParams, RouteName[], RouteName[]]>([
    ['the road', fresh, [OUTLINE], []],
    ['the list of tests', fresh, [LIST, OUTLINE], [LIST]],
    [
      'the history from which the test was taken again',
      fresh,
      [LIST, HISTORY, OUTLINE],
      [LIST, HISTORY],
    ],
    [
      'the list from which an earlier result was opened',
      { ...stored, isGoBack: true },
      [LIST],
      [LIST],
    ],
    [
      'the list of tests if an earlier result was opened from the history above it',
      stored,
      [LIST, HISTORY],
      [LIST],
    ],
  ])('returns to %s', async (_, params, beneath, left) => {
    serve({ summary_data });
    await open(params, beneath);
    await press('Quay về', 'Quay về', params === fresh ? 'Học thêm' : 'Kiểm tra lại');
    expect(stack()).toEqual(['BOTTOM_TAB', ...left]);
  });
});

it('lets the learner take the test of an earlier result again', async () => {
  serve({ summary_data, test_id: 4 });
  await open(stored, [HISTORY]);
  expect(sent()[0]).toMatchObject({
    what: 'GET /kivo/api/v1/kivo-open/level_test/test_history_result',
    query: { summary_id: '3' },
  });
  await press('Kiểm tra lại');
  expect(stack()).toEqual(['BOTTOM_TAB', HISTORY, OUTLINE]);
  expect(frontParams()).toEqual({ data: { test_id: 4 } });
});

it.each([
  ['a failure', () => serveFailure()],
  ['no data', () => serve(null)],
  ['an empty record', () => serve({})],
])('lets the learner reload the result or go back after %s', async (_, fail) => {
  fail();
  await open(fresh, [OUTLINE]);
  expect(screen.queryByText('Quay về')).toBeNull();
  serve({ summary_data });
  await press('Thử lại');
  await wait(2500);
  expect(screen.getByText('Giỏi quá!')).toBeTruthy();
  expect(sent().filter(({ what }) => what.endsWith('/summary'))).toMatchObject(
    Array(2).fill({ query: { conversation_id: '7', level_test_id: '2' } }),
  );
  screen.unmount();

  fail();
  await open(fresh, [LIST, OUTLINE]);
  await press('Quay lại');
  expect(stack()).toEqual(['BOTTOM_TAB', LIST]);
});

it('opens a survey once above a new result, and never above an earlier one', async () => {
  const survey = { survey_url: 'https://form.test', type: 'LEVEL_TEST_SURVEY' };
  serve({ summary_data, survey });
  await open(fresh, [OUTLINE]);
  expect(stack()).toEqual(['BOTTOM_TAB', OUTLINE, RESULT, 'SURVEY_LEARN_SCREEN']);
  expect(frontParams()).toEqual({ link: 'https://form.test' });
  expect(lastSent()).toMatchObject({
    what: expect.stringMatching(/^POST .*save_popup$/),
    body: { popup_type: 'LEVEL_TEST_SURVEY' },
  });
  act(goBack);
  await wait(500);
  expect(stack()).toEqual(['BOTTOM_TAB', OUTLINE, RESULT]);
  screen.unmount();

  serve({ summary_data, survey });
  await open(stored);
  expect(stack()).toEqual(['BOTTOM_TAB', RESULT]);
});

it.each([
  ['INPUT_TEST', true, true],
  ['INPUT_TEST', false, false],
  ['LEVEL_TEST', true, false],
])(
  'given the test type %s and `is_show` %s, shows the level: %s',
  async (level_test_type, is_show, isTold) => {
    const skills = { average: { is_show, level: 'B1' }, pronunciation: { is_show, score: 74.9 } };
    serve({ level_test_type, summary_data: { skills } } satisfies ExamSummary);
    await open(fresh);
    expect(!!screen.queryByText('Bạn đang ở trình độ')).toBe(isTold);
    expect(!!screen.queryByText('B1')).toBe(isTold);
    expect(!!screen.queryByText('74.9%')).toBe(is_show);
    expect(screen.queryByText('Xem nhận xét')).toBeNull();
  },
);

it('opens the comments, and then removes the button that opens them', async () => {
  const fixed_sentences = [{ user_sentence: 'I like read.', fixed_sentence: 'I like reading.' }];
  serve({ summary_data: { ...summary_data, fixed_sentences, improve_words: ['cup'] } });
  await open(fresh);
  expect(screen.queryByText('I like reading.')).toBeNull();
  await press('Xem nhận xét');
  expect(screen.getByText('I like reading.')).toBeTruthy();
  expect(button('Cup')).toBeTruthy();
  expect(screen.queryByText('Xem nhận xét')).toBeNull();
});
