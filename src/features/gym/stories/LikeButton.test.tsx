/*
 * Tests the button against a real store and a mocked transport that answers only when told to.
 * Each request stays open in `asked` until `tell`, `fail` or `answer` settles it, so a test can
 * look at the heart between a press and its reply. `shown` reads the state from the accessibility
 * props.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { study } from '#/features/study/study-lessons/feature';
import { loadMoreUpdate } from '#/features/study/study-lessons/store/actions';
import { transmit } from '#/services/http/transport';
import type { RawReply } from '#/services/http/types';
import { startStore, store } from '#/store/store';

import { LikeButton } from './LikeButton';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');

/** Functions that answer the open requests, oldest first. */
let asked: ((reply: RawReply) => void)[];

const answer = (status: number, data?: object | null) =>
  act(async () => {
    // Takes the oldest open request, so a test must not answer more often than requests have been
    // sent.
    asked.shift()!({ status, data: { status, data }, headers: {} });
    // Lets the promises that follow the reply run while `act` is still open, so that the next
    // check sees their updates.
    await new Promise(process.nextTick);
  });
const fail = () => answer(400);
const tell = (isLiked: boolean, likes: number) =>
  answer(200, { current_favorite_status: isLiked, current_favorite_point: likes });

const heart = () => screen.getByRole('button');
const shown = () => [heart().props.accessibilityState.selected, heart().props.accessibilityLabel];
const press = () => act(async () => fireEvent.press(heart()));

beforeAll(() => startStore([study]));
beforeEach(() => {
  asked = [];
  // Keeps the promise's `resolve` and doesn't call it, which leaves the request open.
  jest.mocked(transmit).mockImplementation(() => new Promise((resolve) => asked.push(resolve)));
  render(
    <Provider store={store}>
      <LikeButton id={2} detail={{ story_favorite_status: false, story_favorite_point: 7 }} />
    </Provider>,
  );
});

it('shows the latest press while earlier ones are still being sent, one at a time', async () => {
  for (const isLiked of [true, false, true]) {
    await press();
    expect(shown()).toEqual([isLiked, 'Thích, 7 lượt']);
  }
  // Three presses, but one request so far: the next is sent only after the reply to the one
  // before. The heart stays on through all three replies, because the presses still open are
  // counted on top of each reply. After the second reply, for example, the server says "not liked"
  // and one press is left, which gives "liked".
  expect(asked).toHaveLength(1);
  await tell(true, 8);
  expect(shown()).toEqual([true, 'Thích, 8 lượt']);
  await tell(false, 7);
  expect(shown()).toEqual([true, 'Thích, 7 lượt']);
  await tell(true, 8);
  expect(shown()).toEqual([true, 'Thích, 8 lượt']);
});

// Two presses cancel each other out, and each failure takes one of them away. The server's state
// was never replaced, so the end is again "not liked" with 7.
it('goes back to the state that the server last reported if every request fails', async () => {
  await press();
  await press();
  await fail();
  await fail();
  expect(showError).toHaveBeenCalledTimes(2);
  expect(shown()).toEqual([false, 'Thích, 7 lượt']);
});

// With no status to go by, the button assumes that the press worked: the state flips from false to
// true, and the number stays at 7.
it('stays liked if the reply contains no likes', async () => {
  await press();
  await answer(200, null);
  expect(shown()).toEqual([true, 'Thích, 7 lượt']);
});

it('updates the list of stories even if the learner has already gone back to it', async () => {
  store.dispatch(loadMoreUpdate({ stories: [{ id: 1 }, { id: 2, favorite_point: 7 }] }));
  await press();
  // With the button gone, the new number can reach the list only through the store. Just the story
  // with id 2 may change.
  screen.unmount();
  await tell(true, 8);
  expect(store.getState().gym.story).toEqual([{ id: 1 }, { id: 2, favorite_point: 8 }]);
});
