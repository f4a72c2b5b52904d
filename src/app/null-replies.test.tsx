import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { initState } from '#/features/account/accounts/requests/profile';
import EditProfileScreen from '#/features/account/settings/screens/EditProfileScreen';
import StructPhraseScreen from '#/features/lessons/structure-lessons/screens/StructPhraseScreen';
import LearnPhraseScreen from '#/features/lessons/word-lessons/screens/LearnPhraseScreen';
import LearnWordScreen from '#/features/lessons/word-lessons/screens/LearnWordScreen';
import ProfileScreen from '#/features/profile/profile-tab/screens/ProfileScreen';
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
import { ask } from '#/store/ask';
import { startStore } from '#/store/store';

import { features } from './mounted';
import {
  exercisesOf,
  serve,
  serverOf,
  settle,
  show,
  throwCrash,
  type Change,
  type Server,
} from './testing/served-screen';

// Renders real screens with replies from the local server, in which fields have been set to null.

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

interface Drawn {
  props: { accessibilityLabel?: string; accessibilityRole?: string };
  children: (Drawn | string)[] | null;
}

const within = (node: Drawn | string): (Drawn | string)[] =>
  typeof node === 'string' ? [node] : [node, ...(node.children ?? []).flatMap(within)];

/** The texts in a view, together with its labels for screen readers. */
const textOf = (node: Drawn | string) =>
  within(node)
    .map((each) => (typeof each === 'string' ? each : each.props.accessibilityLabel))
    .join(' ')
    .trim();

/** Checks what the screen has rendered, and returns its texts. */
function read() {
  const drawn = screen.toJSON() as Drawn;
  screen.unmount();
  const buttons = within(drawn).filter(
    (node) => typeof node !== 'string' && node.props.accessibilityRole === 'button',
  );
  throwCrash();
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

/** Sets every text, number and flag to null, except for the fields whose names match `kept`. */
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
  it('renders without its texts and numbers', async () => {
    const change = nullingAllBut(/(^|_)id$|type|^status$/);
    expect(await open(HomeScreen, {}, serverOf(road), change)).toContain(sign);
  });

  it.each(lists)('renders even if "%s" is null', async (field) => {
    expect(await open(HomeScreen, {}, serverOf(road), nulling(field))).not.toBe('');
  });
});

it.each([
  ['the search for a situation', SearchLearfeedScreen],
  ['the roads', JourneyListScreen],
  ['the stages', StagesScreen],
  ['the map', Maps],
])('renders %s even if the replies contain little more than names', async (_, Screen) => {
  for (const road of ['TU_VUNG', 'GIAO_TIEP'] as const) {
    const change = nullingAllBut(/(^|_)id$|type|^status$|name|title/);
    expect(await open(Screen, {}, serverOf(road), change)).not.toBe('');
  }
});

it.each<[string, ComponentType, object, (exercise: unknown) => unknown]>([
  ['WORD&api_version=v3', LearnWordScreen, { type: 'hoc_tu' }, (exercise) => [[[exercise]]]],
  ['PHRASE', LearnPhraseScreen, { type: 'hoc_cum' }, (exercise) => [[exercise]]],
  ['STRUCTURE', StructPhraseScreen, {}, (exercise) => [[exercise]]],
])(
  'renders each step of lessons of the kind %s even if fields are null, or its word is a number',
  async (kind, Screen, params, wrap) => {
    const exercises = await exercisesOf(kind);
    expect(exercises.length).toBeGreaterThan(4);

    for (const exercise of exercises) {
      const server = async () => ({ status: 200, data: { data_detail: wrap(exercise) } });
      // A step that still has its answers must be playable. One that has lost everything may be skipped.
      const playable = nullingAllBut(/^(type|true_answer|\d+)$/);
      expect(await open(Screen, params, server, playable)).not.toContain('Thử lại');
      await open(Screen, params, server, (name, value) =>
        name === 'answers' ? null : nullingAllBut(/^type$/)(name, value),
      );
      await open(Screen, params, server, (name, value) => (name === 'word' ? 20 : value));
    }
  },
  120_000,
);

it('shows the profile of a learner about whom little is known, and saves a new picture', async () => {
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

it('renders each question of a test even if fields are null', async () => {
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
