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

// For tests: the real screens on the local server's replies. A test mocks `transmit` and `reportProblem`.

const Stack = createStackNavigator();

/** Is given each member of a reply, outer ones first, and says what comes in its place. */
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

/** Lets the server answer all requests from now on, to a learner of whom the app knows nothing. */
export function serve(server: Server, change?: Change) {
  jest.mocked(transmit).mockImplementation(async ({ method, url }) => {
    const { data, ...body } = await server(`${method} ${url}`);
    const changed = JSON.parse(JSON.stringify(data ?? null, change));
    return { status: 200, data: { ...body, data: changed }, headers: {} };
  });
  jest.mocked(reportProblem).mockClear();
  store.dispatch(logoutUser());
}

/** Passes in some goes, as each answer draws what asks for the next. */
export async function settle(ms = 80) {
  for (let round = 0; round < 4; round++) await act(() => jest.advanceTimersByTimeAsync(ms / 4));
}

type Exercise = { type: string };

/** One exercise of each type in the lessons of a kind, which may go on with more of the query. */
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

/** A reply that fails its check has been dealt with; anything else that is reported is a crash. */
export function throwCrash() {
  for (const [source, error] of jest.mocked(reportProblem).mock.calls) {
    if (source !== 'reply') throw error;
  }
}
