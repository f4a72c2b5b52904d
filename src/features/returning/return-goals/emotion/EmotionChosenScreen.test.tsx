import { fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import EmotionChosenScreen from './EmotionChosenScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const emotions = [
  { type: 'POSITIVE_HIGH_ENERGY', description: 'Glad', response: 'Great!' },
  {
    type: 'NEGATIVE_LOW_ENERGY',
    description: 'Tired',
    response: 'Why?',
    reasons: ['Work', 'No sleep'],
    popup: { avatar: 'https://a.test/q.png', text: 'Rest well' },
  },
  { type: 'CURIOUS', description: 'Curious', response: 'Oh?' },
];

const press = async (text: string, ms = 0) => {
  fireEvent.press(screen.getByText(text));
  await wait(ms);
};
const posted = () =>
  sent()
    .filter(({ what }) => what.endsWith('/emotion'))
    .map(({ body }) => body);
const isHome = () => stack()!.join() === 'BOTTOM_TAB';

beforeAll(() => startStore([{ slices: flagSlices }, learnFeed, retention]));
beforeEach(async () => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  renderRoute('RETENTION_EMOTION_SCREEN', EmotionChosenScreen, { description: 'How?', emotions });
  await wait(500);
});
afterEach(() => jest.useRealTimers());

it('leads home a second after the learner has picked a good mood, even if it couldn’t be saved', async () => {
  serveFailure();
  serve({ is_completed_on_board: true });
  await press('Glad', 900);
  expect(screen.getByText('Great!')).toBeOnTheScreen();
  expect(screen.queryByText('Tired')).toBeNull();
  expect(isHome()).toBe(false);
  await wait(200);
  expect(isHome()).toBe(true);
  expect(posted()).toMatchObject([{ emotion_type: 'POSITIVE_HIGH_ENERGY' }]);
});

it('leads home at once if the learner taps again after picking a good mood, but not at a double tap', async () => {
  serve();
  await press('Glad');
  await press('Glad', 400);
  expect(isHome()).toBe(false);
  serve({ is_completed_on_board: true });
  await press('Glad');
  expect(isHome()).toBe(true);
});

it('asks why the learner is in a bad mood, and has the home screen show some words of comfort', async () => {
  serve();
  await press('Tired', 1500);
  expect(isHome()).toBe(false);
  expect(screen.getByText('Why?')).toBeOnTheScreen();

  serve();
  serve({ is_completed_on_board: true });
  fireEvent.press(screen.getByText('No sleep'));
  await press('Work');
  expect(posted().slice(1)).toMatchObject([
    { emotion_type: 'NEGATIVE_LOW_ENERGY', reason: 'No sleep' },
  ]);
  expect(store.getState().learnfeedLearning.emotionAnswer).toEqual(emotions[1]!.popup);
  expect(isHome()).toBe(true);
});

it('stays open until the learner closes it if they pick a mood of an unknown type', async () => {
  serve();
  await press('Curious', 3000);
  expect(screen.getByText('Oh?')).toBeOnTheScreen();
  expect(isHome()).toBe(false);
  serve({ is_completed_on_board: true });
  fireEvent.press(screen.getByLabelText('Đóng'));
  await wait();
  expect(isHome()).toBe(true);
});
