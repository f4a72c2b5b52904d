import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Dimensions } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { WindowHost } from '#/components/windows/WindowHost';
import { transmit } from '#/services/http/transport';
import { reportProblem } from '#/services/problems';
import { logoutUser, store } from '#/store/store';

import { ask } from '../../../server/core/ask';
import type { Learner } from '../../../server/core/learner';
import { openLearners } from '../../../server/core/learners';
import { progressAt } from '../../../server/core/progress';
import { allItems } from '../../../server/features/lessons/lesson-base/items';

// For tests: renders real screens with replies from the local server. The test has to mock `transmit` and
// `reportProblem`.

const Stack = createStackNavigator();

/** Called with each field of a reply, outer ones first. Returns the value that the field gets instead. */
export type Change = (name: string, value: unknown) => unknown;

/** A server that knows one learner, whose token is "lan". */
export function serverOf(road?: Learner['road']) {
  const learners = openLearners();
  const progress = progressAt({ level: 2, topic: 2 });
  const profile = {
    username: 'Lan',
    email: 'lan@example.com',
    phone: '0900000001',
    avatar: '/a.jpg',
  };
  Object.assign(learners.add({ token: 'lan', profile }), { road, progress });
  return async (route: string) => (await ask(learners, route, 'lan')).body;
}

export type Server = ReturnType<typeof serverOf>;

/** Makes the server answer all requests from now on. The app forgets what it knew about the learner. */
export function serve(server: Server, change?: Change) {
  jest.mocked(transmit).mockImplementation(async ({ method, url }) => {
    const { data, ...body } = await server(`${method} ${url}`);
    const changed = JSON.parse(JSON.stringify(data ?? null, change));
    return { status: 200, data: { ...body, data: changed }, headers: {} };
  });
  jest.mocked(reportProblem).mockClear();
  store.dispatch(logoutUser());
}

/** Lets time pass in several steps, because a reply may render something that sends the next request. */
export async function settle(ms = 80) {
  for (let round = 0; round < 4; round++) await act(() => jest.advanceTimersByTimeAsync(ms / 4));
}

type Exercise = { type: string };

/**
 * Returns one exercise of each type in the lessons of a kind. More parameters for the query can follow the
 * kind, as in "WORD&api_version=v3".
 */
export async function exercisesOf(kind: string) {
  const level = allItems.find((item) => kind.startsWith(item.kind))?.level.id;
  const { data } = await serverOf()(
    `GET /kivo/api/v1/learnfeed/level/learn-or-practice?level_id=${level}&type_learn=${kind}`,
  );
  const exercises = (data as { data_detail: Exercise[][][] }).data_detail.flat(2);
  return [...new Map(exercises.map((exercise) => [exercise.type, exercise])).values()];
}

export async function show(Screen: ComponentType, params: object = {}) {
  const insets = { top: 0, right: 0, bottom: 0, left: 0 };
  const frame = { x: 0, y: 0, ...Dimensions.get('window') };
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={{ frame, insets }}>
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

/**
 * Throws if a crash has been reported. A reply with an unexpected shape is reported too, but the app can
 * deal with that.
 */
export function throwCrash() {
  for (const [source, error] of jest.mocked(reportProblem).mock.calls) {
    if (source !== 'reply') throw error;
  }
}
