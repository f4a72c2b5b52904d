import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { MediaPlayer } from '#/platform/playback/media-player';
import { trackingError } from '#/services/tracking';

import { download, DownloadStopped, removeFile } from '../download';
import { loadVideo } from '../files';
import { DownloadVideoPlayer } from './DownloadVideoPlayer';
import { fetchVideo } from './fetch-video';
import { GlobalDownloadAudioPlayer } from './GlobalDownloadAudioPlayer';

jest.mock('#/hooks/back-press', () => ({ useBackPress: () => {} }));
jest.mock('#/services/tracking', () => ({ trackingError: jest.fn() }));
jest.mock('../files', () => ({ loadVideo: jest.fn(), removeOldFiles: async () => {} }));
jest.mock('../download', () => ({
  download: jest.fn(),
  removeFile: jest.fn(),
  DownloadStopped: class extends Error {},
}));

beforeEach(() => {
  jest.mocked(trackingError).mockClear();
  jest.mocked(removeFile).mockClear();
});

describe('a player that downloads its sound each time', () => {
  const fetches = new Map<string, { come: () => void; fail: () => void }>();
  const settle = (address: string, how: 'come' | 'fail') =>
    act(async () => fetches.get(address)?.[how]());
  const source = () => screen.UNSAFE_queryByType(MediaPlayer)?.props.source;
  const view = (audioUrl: string) => (
    <GlobalDownloadAudioPlayer audioUrl={audioUrl} extraData={audioUrl} />
  );
  const draw = async (audioUrl: string) => {
    const drawn = render(view(audioUrl));
    await act(async () => {});
    return drawn;
  };

  beforeEach(() => {
    jest.mocked(download).mockImplementation(
      (address, name) =>
        new Promise((resolve, reject) => {
          fetches.set(address, { come: () => resolve(`file:///${name}`), fail: () => reject() });
        }),
    );
  });

  it('plays the newest sound, even if an older download finishes later, and deletes both files', async () => {
    const { rerender, unmount } = await draw('https://a.vn/1/old.mp3');
    rerender(view('https://a.vn/2/new.mp3'));
    await act(async () => {});
    await settle('https://a.vn/2/new.mp3', 'come');
    await settle('https://a.vn/1/old.mp3', 'come');
    const [old, recent] = jest
      .mocked(download)
      .mock.calls.slice(-2)
      .map(([, name]) => name);
    expect(source()).toEqual({ uri: `file:///${recent}` });
    expect(jest.mocked(removeFile).mock.calls).toEqual([[old]]);
    unmount();
    await act(async () => {});
    expect(removeFile).toHaveBeenLastCalledWith(recent);
  });

  it('never deletes the copy of another player of the same sound', async () => {
    const address = 'https://a.vn/a.mp3';
    const { unmount } = await draw(address);
    await settle(address, 'come');
    await draw(address);
    await settle(address, 'come');
    unmount();
    await act(async () => {});
    expect(source()).not.toEqual({ uri: `file:///${jest.mocked(removeFile).mock.lastCall![0]}` });
  });

  it('plays from the network when the download fails, and tracks an error if that fails, too', async () => {
    const address = 'https://a.vn/a.mp3';
    await draw(address);
    expect(source()).toBeUndefined();
    await settle(address, 'fail');
    expect(source()).toEqual({ uri: address });
    act(() => screen.UNSAFE_getByType(MediaPlayer).props.onError?.({ message: 'no file' }));
    expect(trackingError).toHaveBeenCalledWith({ error_type: 'audio_khong_phat', link: address });
  });
});

describe('a video that has to be downloaded', () => {
  const address = 'https://a.vn/a.mp4';

  it('updates the progress bar at most every 250 ms, and always when the download is complete', async () => {
    jest.useFakeTimers();
    jest.mocked(loadVideo).mockImplementation(async (_, options) => {
      for (let share = 0.1; share < 1; share += 0.1) {
        jest.advanceTimersByTime(100);
        options?.onProgress?.(share);
      }
      options?.onProgress?.(1);
      return 'file:///a.mp4';
    });
    const shares: number[] = [];
    expect(await fetchVideo(address, (share) => shares.push(share))).toBe('file:///a.mp4');
    expect(shares.map((share) => share.toFixed(1))).toEqual(['0.3', '0.6', '0.9', '1.0']);
    jest.useRealTimers();
  });

  it('can be played again after an error, by a press or by its parent', async () => {
    jest.mocked(loadVideo).mockResolvedValueOnce('file:///a.mp4');
    const { rerender } = render(<DownloadVideoPlayer audioUrl={address} />);
    await act(async () => {});
    const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
    const fail = () => act(() => player().onError?.({ message: 'no file' }));
    fail();
    expect(player().paused).toBe(true);
    fireEvent.press(screen.getByLabelText('Phát'));
    expect(player().paused).toBe(false);
    fail();
    [true, false].forEach((paused) =>
      rerender(<DownloadVideoPlayer audioUrl={address} paused={paused} />),
    );
    expect(player().paused).toBe(false);
  });

  it('plays from the network when the download fails, but not when it was stopped', async () => {
    jest.mocked(loadVideo).mockRejectedValueOnce(new DownloadStopped());
    expect(await fetchVideo(address, () => {})).toBeUndefined();
    expect(trackingError).not.toHaveBeenCalled();
    jest.mocked(loadVideo).mockRejectedValueOnce(new Error('offline'));
    expect(await fetchVideo(address, () => {})).toBe(address);
    expect(trackingError).toHaveBeenCalledWith({
      error_type: 'video_loading_fail',
      widget_name: address,
    });
  });
});
