import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { WindowHost } from '#/components/windows/WindowHost';
import { initState } from '#/features/account/accounts/requests/profile';
import EditProfileScreen from '#/features/account/settings/screens/EditProfileScreen';
import StructPhraseScreen from '#/features/lessons/structure-lessons/screens/StructPhraseScreen';
import LearnPhraseScreen from '#/features/lessons/word-lessons/screens/LearnPhraseScreen';
import LearnWordScreen from '#/features/lessons/word-lessons/screens/LearnWordScreen';
import ProfileScreen from '#/features/profile/profile/screens/ProfileScreen';
import SearchLearfeedScreen from '#/features/roads/communication-road/search/SearchLearfeedScreen';
import HomeScreen from '#/features/roads/learn-tab/HomeScreen';
import JourneyListScreen from '#/features/roads/road-lists/roads/JourneyListScreen';
import StagesScreen from '#/features/roads/road-lists/stages/StagesScreen';
import Maps from '#/features/roads/stage-map/Maps';
import { startOf } from '#/features/tests/stage-test/logic/start';
import { requestTestFinish } from '#/features/tests/stage-test/requests';
import FinishTestScreen from '#/features/tests/stage-test/screens/FinishTestScreen';
import { pickSquarePicture } from '#/platform/files/picked-picture';
import { GlobalVariable } from '#/services/global-variable';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { reportProblem } from '#/services/problems';
import { ask } from '#/store/ask';
import { logoutUser, startStore, store } from '#/store/store';

import { ask as askServer } from '../../server/core/ask';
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
jest.mock('#/platform/files/picked-picture');
jest.mock('#/platform/files/form-file');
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
  const profile = {
    username: 'Lan',
    email: 'lan@example.com',
    phone: '0900000001',
    avatar: '/a.jpg',
  };
  Object.assign(learners.add({ token: 'lan', profile }), { road, progress });
  return async (route: string) => (await askServer(learners, route, 'lan')).body;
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

// Each answer draws what asks for the next.
async function settle() {
  for (let round = 0; round < 4; round++) await act(() => jest.advanceTimersByTimeAsync(20));
}

function serve(server: Server, change: Change) {
  jest.mocked(transmit).mockImplementation(async ({ method, url }) => {
    const { data, ...body } = await server(`${method} ${url}`);
    const changed = JSON.parse(JSON.stringify(data ?? null, change));
    return { status: 200, data: { ...body, data: changed }, headers: {} };
  });
  jest.mocked(reportProblem).mockClear();
  store.dispatch(logoutUser());
}

async function show(Screen: ComponentType, params: object = {}) {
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
  await settle();
}

/** Checks the screen, and gives its text. */
function read() {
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

async function open(Screen: ComponentType, params: object, server: Server, change: Change) {
  serve(server, change);
  await show(Screen, params);
  return read();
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

it.each([
  ['the search for a situation', SearchLearfeedScreen],
  ['the roads', JourneyListScreen],
  ['the stages', StagesScreen],
  ['the map', Maps],
])('%s can be read where little but names has come', async (_, Screen) => {
  for (const road of ['TU_VUNG', 'GIAO_TIEP'] as const) {
    const change = nullingAllBut(/(^|_)id$|type|^status$|name|title/);
    expect(await open(Screen, {}, serverOf(road), change)).not.toBe('');
  }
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

it('a learner of whom little is known sees their profile, and saves a picture', async () => {
  serve(serverOf(), nullingAllBut(/^id$/));
  await ask(initState, undefined);
  await show(ProfileScreen);
  expect(read()).toContain('Học viên');

  const picture = { uri: 'new.jpg', name: 'new.jpg', type: 'image/jpeg' };
  jest.mocked(pickSquarePicture).mockResolvedValue(picture);
  await show(EditProfileScreen);
  fireEvent.press(screen.getByRole('button', { name: 'Đổi ảnh đại diện' }));
  await settle();
  fireEvent.press(screen.getByRole('button', { name: 'Cập nhật' }));
  await settle();
  read();
  const saves = sent().filter(({ what }) => !what.startsWith('GET'));
  expect(saves.map(({ what }) => what).sort()).toEqual([
    'POST /usersv/api/v1/avatar',
    'PUT /usersv/api/v1/user',
  ]);
});

it('each question of a test outlives its nulls', async () => {
  const server = serverOf();
  const playable = nullingAllBut(/^(subtype|question_id|answer|word|\d+)$/);
  const changes: Change[] = [
    playable,
    (name, value) => (name === 'answers' ? null : playable(name, value)),
  ];
  for (const change of changes) {
    serve(server, change);
    const { data, data_line } = startOf(await ask(requestTestFinish, { stage_id: 1 }));
    const oneOfEach = new Map(data.module.map((each) => [each.data.subtype, each]));
    expect(oneOfEach.size).toBeGreaterThan(10);
    for (const isDetail of [false, true]) {
      for (const question of oneOfEach.values()) {
        await show(FinishTestScreen, { data: { module: [question] }, data_line, isDetail });
        read();
      }
    }
  }
}, 120_000);
