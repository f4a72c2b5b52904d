import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { wait } from '#/components/testing/render-route';
import { WindowHost } from '#/components/windows/WindowHost';
import { accounts } from '#/features/account/accounts/feature';
import { newYear } from '#/features/account/new-year/feature';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { missions } from '#/features/course/missions/feature';
import { openMission } from '#/features/course/missions/list/open-mission';
import { retention } from '#/features/course/retention/feature';
import { study } from '#/features/study/study-lessons/feature';
import StudyScreen from '#/features/study/study-lessons/player/StudyScreen';
import SituationOutlineScreen from '#/features/talks/ai-tutor/outline/SituationOutlineScreen';
import ModalDeliberatePractice from '#/features/talks/ai-tutor/small-screens/ModalDeliberatePractice';
import PracticeStack from '#/features/talks/guided-practice/PracticeStack';
import '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { getCurrentRoute, goBack, navigate, navigationRef, setRoot } from '#/services/navigation';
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
const FIRST = { id: 0, name: 'Bài đầu tiên', button_text: 'Học ngay', current_lesson: {} };
const PRACTICE = { lesson: { lesson_id: 4 } };
/** What the server sends with the next road. */
let home: object = HOME;

const LESSONS = {
  COMMUNICATE_STUDY_SCREEN: StudyScreen,
  PRACTICE_STACK: PracticeStack,
  SITUATION_OUTLINE_FROM_LEARNFEED: SituationOutlineScreen,
};
const SCREENS = {
  [ROAD]: SituationHomeScreen,
  SEARCH_LEARNFEED_SCREEN: () => null,
  SETTING_SCREEN: () => null,
  MODAL_DELIBERATE_PRACTICE: ModalDeliberatePractice,
  ...LESSONS,
};
const Stack = createStackNavigator();

function openRoad() {
  render(
    <Provider store={store}>
      <WindowHost>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
            {Object.entries(SCREENS).map(([name, component]) => (
              <Stack.Screen key={name} name={name} component={component} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </WindowHost>
    </Provider>,
  );
}

beforeAll(() =>
  startStore([{ slices: flagSlices }, accounts, newYear, learnFeed, missions, retention, study]),
);
beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(logoutUser());
  home = HOME;
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    // The lessons themselves don't matter, so they never load.
    if (!/topics|lessons/.test(url)) return new Promise(() => {});
    const data = url.includes('/topics') ? home : { lessons: [{ lesson_id: 9 }] };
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
  openRoad();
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
  openRoad();
  await after(() => {});
  act(pickThird);
  await wait(300);
  expect(await after(() => press(OTHER))).toEqual([OTHER]);
});

it.each([
  ['the suggested lesson', { popups: [{ type: 'COMMUNICATE_SUGGEST_LESSON' }] }, 'Tiếp tục'],
  ['guided practice', { popups: [{ type: 'DELIBERATE_PRACTICE', data: PRACTICE }] }, /Trải nghiệm/],
  ['the very first lesson', { onboard_topic: FIRST }, FIRST.button_text],
  ['a mission with the tutor', {}, () => openMission({ type: 'GPT_PRODUCE', lesson_id: 5 })],
])('forgets the picked topic when the learner opens %s', async (_, reply, way) => {
  openRoad();
  await after(() => {});
  home = { ...HOME, ...reply };
  await pick();
  home = HOME;
  await after(() => {
    if (typeof way === 'function') way();
    else fireEvent.press(screen.getByRole('button', { name: way }));
  });
  expect(Object.keys(LESSONS)).toContain(getCurrentRoute());
  expect(await after(goBack)).toContain(SUGGESTED);
  expect(await after(() => setRoot(ROAD))).toEqual([SUGGESTED]);
});

it('keeps the topic that the learner opens after the very first lesson, while the road loads', async () => {
  home = { ...HOME, onboard_topic: FIRST };
  openRoad();
  await after(() => {});
  await after(() => fireEvent.press(screen.getByRole('button', { name: FIRST.button_text })));
  home = HOME;
  act(goBack);
  const other = screen.getByRole('button', { name: new RegExp(OTHER) });
  fireEvent(other, 'startShouldSetResponderCapture');
  expect(await after(() => void fireEvent.press(other))).toEqual([OTHER]);
});
