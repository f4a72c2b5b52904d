import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { study } from '#/features/study/study-lessons/feature';
import { sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import StoryScreen from './StoryScreen';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }, study]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
});
afterEach(() => jest.useRealTimers());

const page = (...ids: number[]) => ({ has_more: true, stories: ids.map((id) => ({ id })) });

it.each([
  ['is empty', page()],
  ['ends with the same story as the one before', page(3, 4)],
])(
  'requests no further page after one that %s, even if there are said to be more',
  async (_, last) => {
    serve(page(1, 2));
    serve(page(3, 4));
    serve(last);
    serve(last);
    renderRoute('STORY_SCREEN', StoryScreen);
    await wait(100);
    for (let turn = 0; turn < 4; turn++) {
      fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
      await wait(100);
    }
    const asked = sent().map(({ query }) => query.previous_story_id ?? 'first');
    expect(asked).toEqual(['first', '2', '4']);
  },
);
