import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

import { StandsStill } from '#/hooks/timers';

import { useEngine, type OpenEngine, type Signal } from './media-player-engine';
import type { MediaPlayerHandle, MediaPlayerProps } from './media-player-props';
import { oneVoice } from './one-voice';

const ref = createRef<MediaPlayerHandle>();
let calls: string[] = [];
let position = 0;
let hear: (signal: Signal) => void;

const open: OpenEngine = (file, tell) => {
  const log = (call: string) => calls.push(call);
  hear = (signal) => act(() => tell(signal));
  log(`open ${file}`);
  return {
    play: (isAfresh) => log(isAfresh ? 'play afresh' : 'play'),
    pause: () => log('pause'),
    seek: (seconds) => log(`seek ${seconds}`),
    set: () => {},
    release: () => log('release'),
    lifeSign: () => position,
  };
};

function Player(props: Partial<MediaPlayerProps>) {
  useEngine(open, { ref, source: 'a', ...props });
  return null;
}

/** Returns the calls that the engine has received since `told` was last called. */
function told() {
  const before = calls;
  calls = [];
  return before;
}

let changeAppState: (state: AppStateStatus) => void;
beforeEach(() => {
  calls = [];
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = (state) => act(() => listener(state));
    return { remove: () => {} };
  });
});

it('starts over when it is resumed at its end', () => {
  const { rerender } = render(<Player />);
  expect(told()).toEqual(['open a', 'play']);
  hear({ type: 'end' });
  rerender(<Player paused />);
  told();
  rerender(<Player />);
  expect(told()).toEqual(['seek 0', 'play']);
});

it('repeats, and reports every end', () => {
  const onEnd = jest.fn();
  render(<Player repeat onEnd={onEnd} />);
  told();
  hear({ type: 'end' });
  hear({ type: 'end' });
  expect(told()).toEqual(['seek 0', 'play', 'seek 0', 'play']);
  expect(onEnd).toHaveBeenCalledTimes(2);
});

it('does not start again when its end is reported just after a pause', () => {
  const { rerender } = render(<Player repeat />);
  rerender(<Player repeat paused />);
  told();
  hear({ type: 'end' });
  expect(told()).not.toContain('play');
  rerender(<Player repeat />);
  expect(told()).toEqual(['seek 0', 'play']);
});

it.each([
  [false, ['play']],
  [true, []],
])('plays on after a seek from its end, unless it is paused (paused: %p)', (paused, expected) => {
  const { rerender } = render(<Player />);
  hear({ type: 'end' });
  ref.current?.seek(3);
  rerender(<Player paused={paused} />);
  told();
  hear({ type: 'seek', currentTime: 3 });
  expect(told()).toEqual(expected);
});

it('never seeks outside the file, nor to its very end', () => {
  render(<Player />);
  hear({ type: 'load', duration: 10 });
  told();
  ref.current?.seek(12);
  ref.current?.seek(-1);
  expect(told()).toEqual(['seek 9.9', 'seek 0']);
});

it('reports progress only while it plays and its position changes', () => {
  const onProgress = jest.fn();
  const { rerender } = render(<Player onProgress={onProgress} />);
  hear({ type: 'load', duration: 10 });
  hear({ type: 'progress', currentTime: 1 });
  hear({ type: 'progress', currentTime: 1 });
  rerender(<Player paused onProgress={onProgress} />);
  hear({ type: 'progress', currentTime: 2 });
  expect(onProgress).toHaveBeenCalledTimes(1);
});

it.each([
  ['resumes a long file where it was interrupted', true, () => {}, ['seek 40']],
  ['resumes at the position of the last seek', true, () => ref.current?.seek(50), ['seek 50']],
  ['restarts a file without `keepsPlace`', false, () => {}, []],
])('%s after an error', (_, keepsPlace, move, expected) => {
  render(<Player keepsPlace={keepsPlace} />);
  const load = () => hear({ type: 'load', duration: 60 });
  load();
  hear({ type: 'progress', currentTime: 40 });
  move();
  hear({ type: 'error', message: 'no connection' });
  told();
  load();
  hear({ type: 'progress', currentTime: 51 });
  load();
  expect(told()).toEqual(expected);
});

it('pauses while the app is in the background, unless it may play there', () => {
  const { rerender } = render(<Player />);
  told();
  changeAppState('background');
  expect(told()).toEqual(['pause']);
  rerender(<Player playInBackground />);
  expect(told()).toEqual(['play']);
  rerender(<Player />);
  changeAppState('active');
  expect(told()).toEqual(['pause', 'play']);
});

it('releases a file when another one replaces it', () => {
  const { rerender, unmount } = render(<Player source={{ uri: 'a' }} />);
  rerender(<Player source={{ uri: 'a' }} />);
  expect(told()).toEqual(['open a', 'play']);
  rerender(<Player source={{ uri: 'b' }} />);
  expect(told()).toEqual(['release', 'open b', 'play']);
  unmount();
  expect(told()).toEqual(['release']);
});

it('pauses together with the screen around it, and resumes where it was', () => {
  const draw = (isStill: boolean) => (
    <StandsStill value={isStill}>
      <Player />
    </StandsStill>
  );
  const { rerender } = render(draw(true));
  expect(told()).not.toContain('play');
  rerender(draw(false));
  expect(told()).toEqual(['play']);
  rerender(draw(true));
  rerender(draw(false));
  expect(told()).toEqual(['pause', 'play']);
});

describe('one voice at a time', () => {
  const other = { cutOff: jest.fn(), onQuiet: jest.fn() };
  const onEnd = jest.fn();
  const onPlaybackRefused = jest.fn();
  const events = { onEnd, onPlaybackRefused };
  beforeEach(() => jest.clearAllMocks());
  /** Starts another voice. Returns a function that ends it. */
  const interrupt = () => {
    let end = () => {};
    act(() => {
      end = oneVoice.begin(other);
    });
    return () => act(end);
  };

  it('silences the voice before it, and is silenced by the next one', () => {
    const endOther = interrupt();
    const { rerender } = render(<Player {...events} />);
    expect(other.cutOff).toHaveBeenCalledTimes(1);
    endOther();
    told();
    interrupt()();
    expect(told()).toEqual(['pause']);
    expect(onPlaybackRefused).toHaveBeenCalledTimes(1);
    expect(onEnd).not.toHaveBeenCalled();
    rerender(<Player paused {...events} />);
    rerender(<Player {...events} />);
    expect(told()).toContain('play');
  });

  it('reports the end of a voice that was cut off, but only when no other voice is playing', async () => {
    render(<Player endsWhenCutOff {...events} />);
    const endOther = interrupt();
    let endNext = () => {};
    // The next voice starts at once.
    await act(async () => {
      endOther();
      endNext = interrupt();
    });
    expect(onEnd).not.toHaveBeenCalled();
    await act(async () => endNext());
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(onPlaybackRefused).not.toHaveBeenCalled();
  });

  it('reports the end of a cut-off voice when no window is open and no other voice is playing', async () => {
    const draw = (isStill: boolean) => (
      <StandsStill value={isStill}>
        <Player endsWhenCutOff {...events} />
      </StandsStill>
    );
    const { rerender } = render(draw(false));
    const endOther = interrupt();
    rerender(draw(true));
    await act(async () => endOther());
    expect(onEnd).not.toHaveBeenCalled();

    let endNext = () => {};
    await act(async () => {
      rerender(draw(false));
      endNext = interrupt();
    });
    expect(onEnd).not.toHaveBeenCalled();
    await act(async () => endNext());
    expect(onEnd).toHaveBeenCalledTimes(1);

    rerender(draw(true));
    await act(async () => rerender(draw(false)));
    expect(onEnd).toHaveBeenCalledTimes(1);
  });

  it('reports the end of a voice when the microphone that cut it off has closed', async () => {
    render(<Player endsWhenCutOff {...events} />);
    let close = () => {};
    await act(async () => {
      close = oneVoice.listen();
    });
    expect(onEnd).not.toHaveBeenCalled();
    await act(async () => close());
    expect(onEnd).toHaveBeenCalledTimes(1);
  });

  it('leaves a voice silent that was cut off while its file was loading again', async () => {
    const onError = jest.fn();
    const draw = (paused: boolean) => (
      <Player keepsPlace endsWhenCutOff paused={paused} onError={onError} {...events} />
    );
    const { rerender } = render(draw(false));
    hear({ type: 'load', duration: 60 });
    hear({ type: 'progress', currentTime: 40 });
    hear({ type: 'error', message: 'no connection' });
    rerender(draw(true));
    rerender(draw(false));
    const endOther = interrupt();
    told();
    hear({ type: 'load', duration: 60 });
    hear({ type: 'seek', currentTime: 40 });
    expect(told()).toEqual(['seek 40']);
    expect(other.cutOff).not.toHaveBeenCalled();

    await act(async () => endOther());
    hear({ type: 'error', message: 'no connection' });
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(onError).toHaveBeenCalledTimes(1);
  });

  it.each<[string, Partial<MediaPlayerProps>, string[]]>([
    ['the end of a voice that something waits for', { endsWhenCutOff: true }, ['end']],
    ['the end of a second track', { endsWhenCutOff: true, playsAlong: true }, ['end']],
    ['a pause of any other voice', {}, ['refusal']],
  ])('reports %s when the phone has paused it, and lets others go on', async (_, props, news) => {
    const heard: string[] = [];
    interrupt();
    render(
      <Player
        {...props}
        onEnd={() => heard.push('end')}
        onPlaybackRefused={() => heard.push('refusal')}
      />,
    );
    told();
    await act(async () => hear({ type: 'pause' }));
    expect(heard).toEqual(news);
    // Otherwise the phone might resume the player later.
    expect(told()).toEqual(['pause']);
    expect(other.onQuiet).toHaveBeenCalledTimes(props.playsAlong ? 0 : 1);
  });

  it.each<[string, Partial<MediaPlayerProps>, string[], string[]]>([
    ['stops a voice', {}, ['pause'], []],
    ['pauses and resumes ambience', { playsAlong: true }, ['pause'], ['play']],
    ['leaves a muted film playing', { muted: true }, [], []],
  ])('%s when the microphone opens and closes', (_, props, during, after) => {
    render(<Player {...props} />);
    told();
    let close = () => {};
    act(() => {
      close = oneVoice.listen();
    });
    expect([...new Set(told())]).toEqual(during);
    act(close);
    expect(told()).toEqual(after);
  });

  it('does not start a voice until the microphone has closed', () => {
    const close = oneVoice.listen();
    render(<Player {...events} />);
    expect(told()).not.toContain('play');
    act(close);
    expect(told()).toEqual(['play']);
    expect(onPlaybackRefused).not.toHaveBeenCalled();
  });
});

describe('a file that stalls', () => {
  beforeEach(() => {
    jest.useFakeTimers();
    AppState.currentState = 'active';
    position = 0;
  });
  afterEach(() => jest.useRealTimers());

  const onError = jest.fn();
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  const failures = () => onError.mock.calls.splice(0).length;
  function move() {
    position += 1;
    hear({ type: 'progress', currentTime: position });
  }

  it('fails after ten seconds, and is loaded again on the next try', () => {
    const { rerender } = render(<Player onError={onError} />);
    hear({ type: 'load', duration: 60 });
    // A slow file doesn't fail as long as it still plays or loads.
    for (let look = 0; look < 3; look += 1) {
      pass(9);
      move();
    }
    pass(9);
    position += 0.5;
    pass(10.9);
    expect(failures()).toBe(0);
    pass(0.1);
    expect(failures()).toBe(1);

    rerender(<Player paused onError={onError} />);
    told();
    rerender(<Player onError={onError} />);
    expect(told()).toEqual(['play afresh']);
  });

  it.each<[string, () => void, boolean]>([
    ['its end', () => hear({ type: 'end' }), false],
    ['a refusal of the browser', () => hear({ type: 'refusal' }), false],
    ['a switch to another app', () => (AppState.currentState = 'background'), false],
    ['a pause', () => {}, true],
  ])('does not fail after %s', (_, happen, paused) => {
    const { rerender } = render(<Player onError={onError} />);
    hear({ type: 'load', duration: 60 });
    happen();
    rerender(<Player paused={paused} onError={onError} />);
    pass(60);
    expect(failures()).toBe(0);
  });

  it('is loaded again even if every attempt to play it was short', () => {
    const { rerender } = render(<Player onError={onError} />);
    for (const paused of [true, false, true]) {
      pass(3);
      rerender(<Player paused={paused} onError={onError} />);
    }
    told();
    pass(1);
    rerender(<Player onError={onError} />);
    expect(failures()).toBe(0);
    expect(told()).toEqual(['play afresh']);
  });
});
