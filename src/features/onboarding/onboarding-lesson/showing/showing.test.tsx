import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';

import ChangePostScreen from './ChangePostScreen';
import { IntroduceScreen } from './IntroduceScreen';
import ReplayAudioScreen from './ReplayAudioScreen';
import { RoadmapOutlineScreen } from './RoadmapOutlineScreen';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const Stack = createStackNavigator();

function draw(Screen: () => React.ReactNode, params?: object) {
  renderInHost(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Step" component={Screen} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const players = () => screen.UNSAFE_getAllByType(MediaPlayer).map(({ props }) => props);
const clip = () => players().findLast(({ audioOnly }) => !audioOnly)!;
const sound = (uri: string) =>
  players().find(({ source }) => typeof source === 'object' && source.uri === uri)!;
const button = (name: string) => screen.queryByRole('button', { name });
const prompt = () => button('Nhấn để tiếp tục');

let changeAppState: (state: AppStateStatus) => void;
beforeEach(() => {
  jest.useFakeTimers();
  const listeners: ((state: AppStateStatus) => void)[] = [];
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener);
    return { remove: () => {} };
  });
  changeAppState = (state) => act(() => listeners.forEach((listen) => listen(state)));
});
afterEach(() => jest.useRealTimers());

it('shows the texts even while the clip plays, and replays the clip when the learner reopens the app', () => {
  const onNext = jest.fn();
  draw(() => <RoadmapOutlineScreen data={{ title: 'Chặng 1' }} onNext={onNext} />);
  act(() => clip().onReadyForDisplay?.());
  pass(4900);
  expect(screen.queryByRole('header')).toBeNull();
  pass(100);
  pass(1600);
  expect(screen.getByRole('header')).toHaveTextContent('Chặng 1');
  expect(button('Bắt đầu')).toBeNull();

  act(() => clip().onEnd?.());
  expect(clip().paused).toBe(true);
  changeAppState('background');
  changeAppState('active');
  expect(clip().paused).toBe(false);
  pass(1000);
  fireEvent.press(button('Bắt đầu')!);
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('plays three clips about the road, and restarts the clip if the next one is the same', () => {
  const onNext = jest.fn();
  const stage = { name: 'gioithieu_full', text: 'Bốn từ ở đây' };
  draw(() => <IntroduceScreen data={{ animations: [stage, stage] }} onNext={onNext} />);
  for (const wait of [480, 480, 0]) {
    expect(clip().paused).toBe(false);
    act(() => clip().onReadyForDisplay?.());
    act(() => clip().onEnd?.());
    if (wait) pass(wait - 10);
    if (wait) expect(prompt()).toBeNull();
    pass(10);
    expect(onNext).not.toHaveBeenCalled();
    fireEvent.press(prompt()!);
  }
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('lets the learner continue even if a title stays silent, and never plays two voices at once', () => {
  const entry = (n: number) => ({ title: `${n}`, title_audio: `title ${n}`, audio: `take ${n}` });
  draw(ReplayAudioScreen, { data: { data: { animations: [1, 2, 3].map(entry) } } });

  pass(3900);
  expect(prompt()).toBeNull();
  pass(100);
  expect(sound('title 1').paused).toBe(true);
  pass(1700);
  expect(sound('take 1').paused).toBe(false);

  fireEvent.press(prompt()!);
  expect(prompt()).toBeNull();
  act(() => sound('title 2').onEnd?.());
  fireEvent.press(prompt()!);

  // From the third entry on, the prompt doesn't wait for the title. The recording still does.
  expect(prompt()).not.toBeNull();
  pass(1700);
  expect(sound('title 3').paused).toBe(false);
  expect(sound('take 3').paused).toBe(true);
  fireEvent.press(button('Nghe lại')!);
  expect(sound('title 3').paused).toBe(true);
  expect(sound('take 3').paused).toBe(false);
});

it('closes an announcement after its button has opened the next screen above it', () => {
  const ref = createNavigationContainerRef<Record<string, object | undefined>>();
  const Nothing = () => null;
  renderInHost(
    <NavigationContainer ref={ref}>
      <Stack.Navigator>
        <Stack.Screen name="Lesson" component={Nothing} />
        <Stack.Screen name="Change" component={ChangePostScreen} />
        <Stack.Screen name="Next" component={Nothing} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => ref.navigate('Change', { onNext: () => ref.navigate('Next') }));
  pass(1000);
  fireEvent.press(button('Bắt đầu')!);
  expect(ref.getRootState()?.routes.map(({ name }) => name)).toEqual(['Lesson', 'Next']);
});
