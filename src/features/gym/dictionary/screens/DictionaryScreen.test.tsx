import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { loginRef } from '#/components/overlay-refs';
import { renderRoute, wait } from '#/components/testing/render-route';
import { settings } from '#/constants/settings';
import { handOverSlices } from '#/features/course/learn-feed/store/hand-overs';
import { GlobalVariable } from '#/services/global-variable';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { goBack, push } from '#/services/navigation';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { scramble } from '../../../../../server/core/scramble';
import { dictionary } from '../feature';
import DictionaryDetail from './DictionaryDetail';
import DictionaryScreen from './DictionaryScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/features/gym/word-card/FooterButton', () => ({ FooterButton: () => null }));
jest.mock('#/features/gym/word-card/YoutubeComponent', () => ({ YoutubeComponent: () => null }));

const Stack = createStackNavigator();

beforeAll(() => startStore([{ slices: { ...flagSlices, ...handOverSlices } }, dictionary]));
beforeEach(() => {
  jest.useFakeTimers();
  GlobalVariable.accessToken = 'token';
  const found = { success: true, list_vocabulary: [{ id: 7, word: 'run' }] };
  const data = { status: 200, data: scramble(settings.KEY_XOR_ENCODE, found) };
  jest.mocked(transmit).mockResolvedValue({ status: 200, data, headers: {} });
});
afterEach(() => jest.useRealTimers());

/** The dictionary's two screens, above each other as in the app. */
const Dictionary = () => (
  <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
    <Stack.Screen name="DICTIONARY_SCREEN" component={DictionaryScreen} />
    <Stack.Screen name="DICTIONARY_DETAIL_SCREEN" component={DictionaryDetail} />
  </Stack.Navigator>
);

const type = (text: string) =>
  fireEvent.changeText(screen.getAllByLabelText('Nhập từ để tra cứu').at(-1)!, text);
const searches = () =>
  sent()
    .filter(({ what }) => what.endsWith('/dictionary/search'))
    .map(({ query }) => query.word);

it.each([
  ['has come', 100, ['cat']],
  ['comes too late', 0, []],
])(
  "shows the results for its own text when the learner comes back from another word's search, whose reply %s",
  async (_, pause, searchedAgain) => {
    jest.mocked(transmit).mockImplementation(async ({ url }) => {
      await new Promise((resolve) => setTimeout(resolve, 50));
      const word = new URL(url).searchParams.get('word') ?? '';
      const found = { success: true, list_vocabulary: [{ id: 7, word: `${word}s` }] };
      const data = { status: 200, data: scramble(settings.KEY_XOR_ENCODE, found) };
      return { status: 200, data, headers: {} };
    });
    renderRoute('LOGIN_SCREEN', Dictionary);
    type('cat');
    await wait(100);
    act(() => push('DICTIONARY_DETAIL_SCREEN', { word: { id: 7, word: 'cats' } }));
    await wait(100);
    type('dog');
    await wait(pause);

    jest.mocked(transmit).mockClear();
    act(goBack);
    expect(screen.queryByText('dogs')).toBeNull();
    await wait(200);
    screen.getByText('cats');
    expect(screen.queryByText('dogs')).toBeNull();
    expect(searches()).toEqual(searchedAgain);
  },
);

it("doesn't offer again to sign up when the learner comes back, if the search was refused", async () => {
  const data = { status: 4299, message: 'Hết lượt' };
  jest.mocked(transmit).mockResolvedValue({ status: 200, data, headers: {} });
  const onShow = jest.fn();
  const detach = loginRef({ onShow });
  renderRoute('DICTIONARY_SCREEN', DictionaryScreen);
  await wait(100);
  onShow.mockClear();
  fireEvent.changeText(screen.getByLabelText('Nhập từ để tra cứu'), 'run');
  await wait(100);
  act(() => push('LOGIN_SCREEN'));
  act(goBack);
  await wait(100);
  expect(onShow.mock.calls).toEqual([['Hết lượt']]);
  detach();
});
