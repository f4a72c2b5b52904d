import { act, fireEvent, screen } from '@testing-library/react-native';

import { pressBack } from '#/components/testing/fake-back-button';
import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { learningPlans } from '#/features/course/learning-plans/feature';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { setRoot } from '#/services/navigation';
import { startStore, store } from '#/store/store';

import CookLoadingScreen from './CookLoadingScreen';
import CreateOwnLessonScreen from './CreateOwnLessonScreen';

jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual('#/components/testing/fake-back-button'),
);
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const PICKER = 'CREATE_OWN_LESSON_SCREEN';
const COOK = 'COOK_LOADING_SCREEN';
const PLAN = 'PLAN_PROPOSAL_SCREEN';

const question = (type: string, ...names: string[]) => ({
  type,
  text: `${type}?`,
  options: names.map((text) => ({ text, choice_answer: text.toUpperCase() })),
});
const QUESTIONS = [
  question('LEARNING_PACE', 'slow', 'fast'),
  question('SPEAKING_INTENSITY', 'some', 'much'),
  question('SKILL_TO_IMPROVE', 'listening', 'sounds'),
  question('INTERESTED_TOPIC', 'food', 'travel'),
];

beforeAll(() => startStore([learnFeed, learningPlans]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

const named = (name: string) => screen.getByRole('button', { name });

it('takes one answer to each question, and ignores presses until the next options have arrived', async () => {
  serve(QUESTIONS);
  renderRoute(PICKER, CreateOwnLessonScreen);
  await wait(500);
  fireEvent.press(named('slow'));
  await wait(1000);

  for (const names of [['slow', 'fast'], ['much', 'some'], ['sounds', 'listening'], ['food']]) {
    const options = names.map(named);
    act(() => [...options, ...options].forEach((option) => fireEvent.press(option)));
    screen.getByText('Đã thêm vào bài học!');
    await wait(1700);
    const next = screen.queryByRole('button', { name: /some|listening|food/ });
    if (next) fireEvent.press(next);
    await wait(1000);
  }
  expect(stack()).toEqual(['BOTTOM_TAB', COOK]);
  expect(frontParams()).toEqual({
    answer: [
      { type: 'LEARNING_PACE', choice_answer: 'SLOW' },
      { type: 'SPEAKING_INTENSITY', choice_answer: 'MUCH' },
      { type: 'SKILL_TO_IMPROVE', choice_answer: 'SOUNDS' },
      { type: 'INTERESTED_TOPIC', choice_answer: 'FOOD' },
    ],
  });
});

it.each([
  ['fails to load', () => serveFailure()],
  ['lacks a question', () => serve(QUESTIONS.slice(1))],
])('offers to load the questions again if their list %s', async (_, answer) => {
  answer();
  renderRoute(PICKER, CreateOwnLessonScreen);
  await wait(500);
  serve(QUESTIONS);
  fireEvent.press(named('Thử lại'));
  await wait(500);
  screen.getByText('LEARNING_PACE?');
});

it('goes back to the plan from which the learner has come, and otherwise home', async () => {
  serve(QUESTIONS);
  renderRoute(PICKER, CreateOwnLessonScreen, undefined, [PLAN]);
  await wait();
  pressBack();
  expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);

  serve(QUESTIONS);
  act(() => setRoot(PICKER));
  await wait();
  serve({ is_completed_on_board: true });
  pressBack();
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

describe('the screen that makes a plan', () => {
  const answer = [{ type: 'LEARNING_PACE', choice_answer: 'SLOW' }];
  const cook = (beneath?: (typeof PLAN)[]) =>
    renderRoute(COOK, CookLoadingScreen, { answer }, beneath);

  it.each([
    ['home', undefined],
    ['an older plan', [PLAN]],
  ] as const)('shows the plan after a while when opened from %s', async (_, beneath) => {
    const plan = { learning_by_choice_id: 8, title: 'Món mới' };
    serve(plan);
    cook(beneath && [...beneath]);
    await wait(3900);
    expect(lastSent().body).toMatchObject({ choice_answer: answer });
    expect(store.getState().learningChoice.learningChoiceId).toBe(8);
    expect(stack()?.at(-1)).toBe(COOK);
    await wait(200);
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);
    expect(frontParams()).toEqual({ data: plan });
  });

  it('returns to the older plan if the reply contains none', async () => {
    serve(null);
    cook([PLAN]);
    await wait(4100);
    expect(stack()).toEqual(['BOTTOM_TAB', PLAN]);
  });

  it('reports a failure, and lets the learner choose again', async () => {
    serveFailure();
    cook();
    await wait(2900);
    screen.getByText('Đợi chúng mình một xíu nhé!');
    await wait(200);
    screen.getByText('Nhà hàng bị lỗi :(');
    fireEvent.press(named('Chọn lại nguyên liệu'));
    await wait();
    expect(stack()).toEqual(['BOTTOM_TAB', PICKER]);
    expect(sent()).toHaveLength(1);
  });
});
