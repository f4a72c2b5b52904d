import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { updatePlayingIndex } from '#/features/account/notifications/store/actions';
import { notiReducer } from '#/features/account/notifications/store/slice';
import type { MediaPlayerProps } from '#/platform/playback/media-player-props';
import { sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { startStore, store } from '#/store/store';

import { ItemNewFeed } from './ItemNewFeed';
import type { FeedPost, FeedPostDetail } from './records';

const mockPlayers: Record<string, MediaPlayerProps> = {};
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/playback/embedded-video', () => ({ EmbeddedVideo: () => null }));
jest.mock('#/media/players/tracked-players', () => {
  const note = (props: MediaPlayerProps) => {
    mockPlayers[(props.source as { uri: string }).uri] = props;
    return null;
  };
  return { TrackedAudioPlayer: note, TrackedVideoPlayer: note };
});

const claim = (playingIndex: number | null) =>
  store.dispatch(updatePlayingIndex({ data: { playingIndex } }));

const posts = (...posts: FeedPostDetail[][]) =>
  render(
    <Provider store={store}>
      {posts.map((details, index) => (
        <ItemNewFeed
          key={index}
          data={{ post_id: index, created_at: '2026-12-05 09:00:00', details } as FeedPost}
          index={index}
          isFavorite={false}
          numberLike={3}
          setCurrentIndex={claim}
          updateFavorite={() => {}}
        />
      ))}
    </Provider>,
  );

beforeAll(() => startStore([{ slices: { noti: notiReducer } }]));
beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.keys(mockPlayers).forEach((uri) => delete mockPlayers[uri]);
  store.dispatch(updatePlayingIndex({ data: { playingIndex: null } }));
});

const audio = (audio_url: string) => ({ type: 'AUDIO', data: { audio_url } }) as const;
const video = (video_url: string) => ({ type: 'VIDEO', data: { video_url } }) as const;
const press = (name: string, place = 0) =>
  fireEvent.press(screen.getAllByRole('button', { name })[place]!);
const heard = () =>
  Object.entries(mockPlayers).flatMap(([uri, { paused }]) => (paused ? [] : [uri]));

it('plays the audio and video of only one post at a time', () => {
  posts([audio('a'), video('b')], [audio('c')]);
  expect(heard()).toEqual([]);
  press('Phát');
  expect(heard().toSorted()).toEqual(['a', 'b']);
  press('Phát');
  expect(heard()).toEqual(['c']);
  press('Tạm dừng');
  expect(heard()).toEqual([]);
  press('Phát', 1);
  expect(heard()).toEqual(['c']);
});

it('silences other posts when the learner seeks, and keeps paused audio paused after a remount', () => {
  const news = [[audio('a')], [audio('b')]];
  posts(...news);
  press('Phát');
  press('Tới 5 giây', 1);
  expect(heard()).toEqual(['b']);
  press('Tạm dừng');
  screen.unmount();
  posts(...news);
  expect(heard()).toEqual([]);
});

it('shortens a text of 300 characters until it is pressed, without cutting an emoji in half', () => {
  const short = 'a'.repeat(299);
  const long = `${short}😀`;
  posts([{ type: 'TEXT', data: { text: short } }], [{ type: 'TEXT', data: { text: long } }]);
  screen.getByText(short);
  screen.getByText(`${short} Xem thêm...`);
  fireEvent.press(screen.getByText('Xem thêm...'));
  screen.getByText(long);
  expect(screen.queryByText(/Xem thêm/)).toBeNull();
});

it('takes one answer to a quiz, or none if the learner has answered it before', () => {
  const quiz = (status?: string): FeedPostDetail => ({
    type: 'SELECT_QUESTION',
    data: { question: '?', answers: [{ text: 'Một' }, { text: 'Hai', status }] },
  });
  const news = [[quiz()], [quiz('CHOOSEN')]];
  posts(...news);
  serve();
  press('Hai');
  press('Một');
  press('Một', 1);
  // The list unmounts posts that are scrolled far away, and mounts them again later.
  screen.unmount();
  posts(...news);
  press('Một');
  expect(sent().map(({ body }) => body)).toMatchObject([{ answer_index: 1, post_id: 0 }]);
});

it('skips a piece of an unknown kind, and shows the rest of the post', () => {
  posts([{ type: 'POLL' } as never, { type: 'TEXT', data: { text: 'Chào bạn' } }]);
  screen.getByText('Chào bạn');
  screen.getByText('05/12/2026');
});
