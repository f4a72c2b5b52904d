import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { readFileSync, writeFileSync } from 'node:fs';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { StyleSheet } from 'react-native';

import { WindowHost } from '#/components/windows/WindowHost';
import { initState } from '#/features/account/accounts/requests/profile';
import { GlobalVariable } from '#/services/global-variable';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { logoutUser, startStore, store } from '#/store/store';

import { ask as askServer } from '../../server/core/ask';
import { openLearners } from '../../server/core/learners';
import { progressAt } from '../../server/core/progress';
import { features } from './mounted';

jest.mock('react-native/Libraries/Utilities/Dimensions', () => {
  const [width, height] = (process.env.SIZE ?? '360x712').split('x').map(Number);
  const size = { width, height, scale: 3, fontScale: 1 };
  return {
    __esModule: true,
    default: { get: () => size, set() {}, addEventListener: () => ({ remove() {} }) },
  };
});
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/platform/microphone/mic-permission');
jest.mock('#/platform/microphone/microphone', () => require('#/media/microphone/fake-microphone'));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/files/picked-picture');
jest.mock('#/platform/files/form-file');
jest.mock('#/services/problems');

const Stack = createStackNavigator();
const [W, H] = (process.env.SIZE ?? '360x712').split('x').map(Number) as [number, number];
const PHONE = {
  frame: { x: 0, y: 0, width: W, height: H },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const plain = (style: any): any => {
  const flat = StyleSheet.flatten(style) ?? {};
  return Object.fromEntries(
    Object.entries(flat).filter(([, v]) => ['string', 'number'].includes(typeof v)),
  );
};
const textOf = (n: any): string =>
  typeof n === 'string' ? n : (n.children ?? []).map(textOf).join('');
function ser(n: any): any {
  if (typeof n === 'string') return { type: '#', text: n };
  const p = n.props;
  const style = { ...plain(p.style), ...plain(p.jestAnimatedStyle?.value) };
  const o: any = { type: n.type, style };
  if (p.accessibilityLabel) o.label = p.accessibilityLabel;
  if (p.contentContainerStyle) o.content = plain(p.contentContainerStyle);
  if (p.horizontal) o.horizontal = true;
  if (p.numberOfLines) o.lines = p.numberOfLines;
  if (n.type === 'Text') {
    o.text = textOf(n);
    o.inner = (n.children ?? [])
      .filter((c: any) => typeof c !== 'string' && c.type === 'Text')
      .map((c: any) => plain(c.props.style));
    return o;
  }
  o.kids = (n.children ?? []).map(ser);
  return o;
}

async function settle(rounds = 6, ms = 100) {
  for (let round = 0; round < rounds; round++)
    await act(() => jest.advanceTimersByTimeAsync(ms));
}

it('draws', async () => {
  jest.useFakeTimers();
  startStore([...features]);
  const jobs: { name: string; params?: object; road?: string; wait?: number; guest?: boolean }[] =
    JSON.parse(readFileSync('/tmp/rd/jobs.json', 'utf8'));
  const map = JSON.parse(readFileSync('/tmp/rd/map.json', 'utf8'));
  const log: string[] = [];
  for (const { name, params = {}, road = 'GIAO_TIEP', wait = 6 } of jobs) {
    try {
      const learners = openLearners();
      const profile = { username: 'Lan', email: 'lan@example.com', phone: '0900000001', avatar: '/a.jpg' };
      Object.assign(learners.add({ token: 'lan', profile }), {
        road,
        progress: progressAt({ level: 2, topic: 2 }),
      });
      jest.mocked(transmit).mockImplementation(async ({ method, url, body }: any) => {
        const parsed = typeof body === 'string' ? JSON.parse(body) : {};
        const reply: any = (await askServer(learners, `${method} ${url}`, 'lan', parsed)).body;
        return { status: reply?.status ?? 200, data: JSON.parse(JSON.stringify(reply ?? {})), headers: {} } as any;
      });
      store.dispatch(logoutUser());
      Object.assign(GlobalVariable, { accessToken: 'lan', deviceId: 'phone' });
      void ask(initState, undefined).catch(() => {});
      await settle(2);
      const Component = require((map[name] ?? name).replace('#/', '../')).default;
      render(
        <Provider store={store}>
          <SafeAreaProvider initialMetrics={PHONE}>
            <WindowHost>
              <NavigationContainer>
                <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
                  <Stack.Screen name="SCREEN" component={Component} initialParams={params} />
                </Stack.Navigator>
              </NavigationContainer>
            </WindowHost>
          </SafeAreaProvider>
        </Provider>,
      );
      await settle(wait);
      writeFileSync(
        `/tmp/rd/trees/${name.split('/').pop()}${Object.keys(params).length ? '+' : ''}${road === 'TU_VUNG' ? '-tv' : ''}.json`,
        JSON.stringify(ser({ type: 'View', props: { style: { flex: 1 } }, children: [screen.toJSON()].flat() })),
      );
      screen.unmount();
    } catch (error) {
      log.push(`${name}: ${String(error).slice(0, 200)}`);
    }
  }
  writeFileSync('/tmp/rd/log.txt', log.join('\n'));
}, 900_000);
