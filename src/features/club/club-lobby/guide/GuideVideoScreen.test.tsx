import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';
import { goBack } from '#/services/navigation';

import GuideVideoScreen from './GuideVideoScreen';

const mockParams = { url: '' };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useFocusEffect: jest.requireActual('react').useEffect,
  useRoute: () => ({ params: mockParams }),
}));
const mockSend = jest.fn();
jest.mock('#/store/use-request', () => ({ useRequest: () => [mockSend, false] }));
jest.mock('#/services/navigation');
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(goBack).mockClear();
});
afterEach(() => jest.useRealTimers());

const press = (name: string) => fireEvent.press(screen.getAllByRole('button', { name })[0]!);
const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const isFilmThere = () => screen.UNSAFE_queryAllByType(MediaPlayer).length > 0;

function open(url: string) {
  mockParams.url = url;
  renderInHost(<GuideVideoScreen />);
}

it('plays the film once, replays it on request, and goes back only once if two buttons are pressed', () => {
  open('guide.mp4');
  expect(player()).toMatchObject({ source: { uri: 'guide.mp4' }, paused: false });
  expect(player().repeat).toBeFalsy();

  act(() => player().onReadyForDisplay());
  act(() => player().onEnd());
  expect(player().paused).toBe(true);
  press('Xem lại');
  expect(player().paused).toBe(false);

  act(() => player().onEnd());
  press('Hoàn thành');
  press('Quay lại');
  expect(goBack).toHaveBeenCalledTimes(1);
});

it.each([
  ['has no address', '', () => {}],
  ['fails', 'old.mp4', () => act(() => player().onError({ message: 'gone' }))],
  ['shows nothing for ten seconds', 'old.mp4', () => pass(10_000)],
])('offers another try when the film %s', (_, url, happen) => {
  open(url);
  happen();
  expect(isFilmThere()).toBe(false);

  press('Thử lại');
  act(() => mockSend.mock.lastCall![0].onSuccess('new.mp4'));
  expect(player().source).toEqual({ uri: 'new.mp4' });
});
