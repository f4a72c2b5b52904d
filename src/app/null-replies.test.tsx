import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { WindowHost } from '#/components/windows/WindowHost';
import StructPhraseScreen from '#/features/lessons/structure-lessons/screens/StructPhraseScreen';
import LearnPhraseScreen from '#/features/lessons/word-lessons/screens/LearnPhraseScreen';
import LearnWordScreen from '#/features/lessons/word-lessons/screens/LearnWordScreen';
import HomeScreen from '#/features/roads/learn-tab/HomeScreen';
import { GlobalVariable } from '#/services/global-variable';
import '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { reportProblem } from '#/services/problems';
import { logoutUser, startStore, store } from '#/store/store';

import { ask } from '../../server/core/ask';
import type { Learner } from '../../server/core/learner';
import { openLearners } from '../../server/core/learners';
import { progressAt } from '../../server/core/progress';
import { allItems } from '../../server/features/lessons/lessons/items';
import { features } from './mounted';

// The real screens on the local server's replies, in which fields have been set to null.

jest.mock('#/components/word-bank/measure-row', () => ({
  measureRow: () => ({
    containerWidth: 300,
    boxes: Array.from({ length: 20 }, (_, index) => ({ x: 15 * index, y: 0, width: 15 })),
  }),
}));
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/platform/microphone/mic-permission');
jest.mock('#/platform/microphone/microphone', () => require('#/media/microphone/fake-microphone'));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/problems');

const Stack = createStackNavigator();
const PHONE = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Is given each member of a reply, outer ones first, and says what comes in its place. */
type Change = (name: string, value: unknown) => unknown;

function serverOf(road?: Learner['road']) {
  const learners = openLearners();
  const progress = progressAt({ level: 2, topic: 2 });
  Object.assign(learners.add({ token: 'lan', profile: { username: 'Lan' } }), { road, progress });
  return async (route: string) => (await ask(learners, route, 'lan')).body;
}

type Server = ReturnType<typeof serverOf>;

interface Drawn {
  props: { accessibilityLabel?: string; accessibilityRole?: string };
  children: (Drawn | string)[] | null;
}

const within = (node: Drawn | string): (Drawn | string)[] =>
  typeof node === 'string' ? [node] : [node, ...(node.children ?? []).flatMap(within)];

/** What is read of a view, and what a screen reader is told. */
const textOf = (node: Drawn | string) =>
  within(node)
    .map((each) => (typeof each === 'string' ? each : each.props.accessibilityLabel))
    .join(' ')
    .trim();

/** Opens a screen, checks it, and gives its text. */
async function open(Screen: ComponentType, params: object, server: Server, change: Change) {
  jest.mocked(transmit).mockImplementation(async ({ method, url }) => {
    const { data, ...body } = await server(`${method} ${url}`);
    const changed = JSON.parse(JSON.stringify(data ?? null, change));
    return { status: 200, data: { ...body, data: changed }, headers: {} };
  });
  jest.mocked(reportProblem).mockClear();
  store.dispatch(logoutUser());
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={PHONE}>
        <WindowHost>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
              <Stack.Screen name="SCREEN" component={Screen} initialParams={params} />
            </Stack.Navigator>
          </NavigationContainer>
        </WindowHost>
      </SafeAreaProvider>
    </Provider>,
  );
  // Each answer draws what asks for the next.
  for (let round = 0; round < 4; round++) await act(() => jest.advanceTimersByTimeAsync(20));

  const drawn = screen.toJSON() as Drawn;
  screen.unmount();
  const buttons = within(drawn).filter(
    (node) => typeof node !== 'string' && node.props.accessibilityRole === 'button',
  );
  // A reply that fails its check has been dealt with; anything else that is reported is a crash.
  for (const [source, error] of jest.mocked(reportProblem).mock.calls) {
    if (source !== 'reply') throw error;
  }
  expect(textOf(drawn)).not.toMatch(/null|undefined|NaN/);
  expect(buttons.map(textOf)).not.toContain('');
  return textOf(drawn);
}

const nulling =
  (field: string): Change =>
  (name, value) =>
    name === field ? null : value;

/** Every text, number and flag at once, but for those that tell what is to be shown. */
const nullingAllBut =
  (kept: RegExp): Change =>
  (name, value) =>
    typeof value === 'object' || kept.test(name) ? value : null;

beforeAll(() => startStore([...features]));
beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(GlobalVariable, { accessToken: 'lan', deviceId: 'phone' });
});
afterEach(() => jest.useRealTimers());

describe.each([
  ['TU_VUNG', 'Bắt đầu', ['branches', 'stages', 'levels', 'mission']],
  ['GIAO_TIEP', 'Bài học', ['stages', 'topics', 'progress', 'suggest_lesson', 'lessons']],
] as const)('the road %s', (road, sign, lists) => {
  it('shows without its texts and numbers', async () => {
    const change = nullingAllBut(/(^|_)id$|type|^status$/);
    expect(await open(HomeScreen, {}, serverOf(road), change)).toContain(sign);
  });

  it.each(lists)('outlives %s that is null', async (field) => {
    expect(await open(HomeScreen, {}, serverOf(road), nulling(field))).not.toBe('');
  });
});

type Exercise = { type: string };

it.each<[string, ComponentType, object, (exercise: Exercise) => unknown]>([
  ['WORD&api_version=v3', LearnWordScreen, { type: 'hoc_tu' }, (exercise) => [[[exercise]]]],
  ['PHRASE', LearnPhraseScreen, { type: 'hoc_cum' }, (exercise) => [[exercise]]],
  ['STRUCTURE', StructPhraseScreen, {}, (exercise) => [[exercise]]],
])(
  'each step of a lesson of the kind %s outlives its nulls',
  async (kind, Screen, params, wrap) => {
    const level = allItems.find((item) => kind.startsWith(item.kind))?.level.id;
    const { data } = await serverOf()(
      `GET /kivo/api/v1/learnfeed/level/learn-or-practice?level_id=${level}&type_learn=${kind}`,
    );
    const exercises = (data as { data_detail: Exercise[][][] }).data_detail.flat(2);
    const oneOfEach = new Map(exercises.map((exercise) => [exercise.type, exercise]));
    expect(oneOfEach.size).toBeGreaterThan(4);

    for (const exercise of oneOfEach.values()) {
      const server = async () => ({ status: 200, data: { data_detail: wrap(exercise) } });
      // With its answers the step can be played; without anything it may be passed over.
      const playable = nullingAllBut(/^(type|true_answer|\d+)$/);
      expect(await open(Screen, params, server, playable)).not.toContain('Thử lại');
      await open(Screen, params, server, (name, value) =>
        name === 'answers' ? null : nullingAllBut(/^type$/)(name, value),
      );
    }
  },
  120_000,
);
