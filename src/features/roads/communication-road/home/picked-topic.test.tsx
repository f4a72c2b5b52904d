import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { newYear } from '#/features/account/new-year/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { missions } from '#/features/course/missions/feature';
import { retention } from '#/features/course/retention/feature';
import { study } from '#/features/study/study-lessons/feature';
import '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, navigate, setRoot } from '#/services/navigation';
import { flagSlices, onUpdateLoadingHome } from '#/store/flags';
import { logoutUser, startStore, store } from '#/store/store';

import SituationHomeScreen from './SituationHomeScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
// A list that has a height, because the road doesn't open topics in a list that isn't on the page.
jest.mock('#/platform/drawing/steady-scroll', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const view = { clientHeight: 600, scrollTop: 0, scrollHeight: 600 };
  return {
    SteadyScroll({ ref, children }: { ref: React.Ref<unknown>; children: React.ReactNode }) {
      useImperativeHandle(ref, () => ({ getNativeScrollRef: () => view, scrollTo() {} }));
      return children;
    },
  };
});

// The test's list has no layout, so the road can't scroll.
jest.mock('#/platform/drawing/once-drawn', () => ({ onceDrawn() {} }));

const ROAD = 'COMMUNICATE_SITUATION_HOME_SCREEN';
const TOPICS = ['Chào hỏi', 'Mua sắm', 'Gọi món'];
const [SUGGESTED, OTHER, PICKED] = TOPICS as [string, string, string];
const HOME = {
  stages: [{ name: 'Chặng 1', topics: TOPICS.map((name, id) => ({ id, name })) }],
  suggest_lesson: { topic_id: 0, lesson_id: 7 },
};
/** The popups that come with the next road. */
let popups: { type: string }[] = [];

beforeAll(() =>
  startStore([{ slices: flagSlices }, accounts, newYear, learnFeed, missions, retention, study]),
);
beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(logoutUser());
  popups = [];
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const data = url.includes('/topics') ? { ...HOME, popups } : { lessons: [{ lesson_id: 9 }] };
    return { status: 200, data: { status: 200, data }, headers: {} };
  });
});
afterEach(() => jest.useRealTimers());

const openTopics = () =>
  TOPICS.filter((name) => screen.queryByRole('button', { name: new RegExp(name), expanded: true }));

async function after(step: () => void) {
  act(step);
  await wait(1500);
  return openTopics();
}

const press = (topic: string) =>
  fireEvent.press(screen.getByRole('button', { name: new RegExp(topic) }));

/** Opens a screen above the road, and returns the topics that are open when the learner has come back. */
async function visit(route: 'SEARCH_LEARNFEED_SCREEN' | 'SETTING_SCREEN', step = () => {}) {
  await after(() => navigate(route));
  act(step);
  return after(goBack);
}
const pickThird = () => void store.dispatch(updateSearchStatus({ data: { idSearch: '0.5_2' } }));
const pick = () => visit('SEARCH_LEARNFEED_SCREEN', pickThird);

it('returns to the topic that the learner has picked, until they close it or press the Learn tab', async () => {
  renderRoute(ROAD, SituationHomeScreen);
  expect(await after(() => {})).toEqual([SUGGESTED]);
  expect(await pick()).toEqual([PICKED]);
  expect(await visit('SETTING_SCREEN')).toEqual([PICKED]);
  // This closes the road and opens it anew, as some ways home do.
  expect(await after(() => setRoot(ROAD))).toEqual([PICKED]);
  press(PICKED);
  expect(await visit('SETTING_SCREEN')).toEqual([SUGGESTED]);

  expect(await pick()).toEqual([PICKED]);
  const pressTab = () => store.dispatch(onUpdateLoadingHome({ data: { isLoadingHome: true } }));
  expect(await after(pressTab)).toEqual([SUGGESTED, PICKED]);
  expect(await after(() => setRoot(ROAD))).toEqual([SUGGESTED]);
});

it('opens the topic that the learner taps, and not the one that they have picked just before', async () => {
  renderRoute(ROAD, SituationHomeScreen);
  await after(() => {});
  act(pickThird);
  await wait(300);
  expect(await after(() => press(OTHER))).toEqual([OTHER]);
});

it('forgets the picked topic when the learner opens the suggested lesson', async () => {
  renderRoute(ROAD, SituationHomeScreen);
  await after(() => {});
  popups = [{ type: 'COMMUNICATE_SUGGEST_LESSON' }];
  await pick();
  await after(() => fireEvent.press(screen.getByText('Tiếp tục')));
  popups = [];
  expect(await after(() => setRoot(ROAD))).toEqual([SUGGESTED]);
});
