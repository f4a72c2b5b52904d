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

/** What the engine was told since the last look. */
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

it('starts over when it goes on at its end', () => {
  const { rerender } = render(<Player />);
  expect(told()).toEqual(['open a', 'play']);
  hear({ type: 'end' });
  rerender(<Player paused />);
  told();
  rerender(<Player />);
  expect(told()).toEqual(['seek 0', 'play']);
});

it('repeats, and tells every end', () => {
  const onEnd = jest.fn();
  render(<Player repeat onEnd={onEnd} />);
  told();
  hear({ type: 'end' });
  hear({ type: 'end' });
  expect(told()).toEqual(['seek 0', 'play', 'seek 0', 'play']);
  expect(onEnd).toHaveBeenCalledTimes(2);
});

it('does not begin again when its end is told just after a pause', () => {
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
])('plays on from where it was sent after its end, unless paused (%p)', (paused, expected) => {
  const { rerender } = render(<Player />);
  hear({ type: 'end' });
  ref.current?.seek(3);
  rerender(<Player paused={paused} />);
  told();
  hear({ type: 'seek', currentTime: 3 });
  expect(told()).toEqual(expected);
});

it('comes to its end when it is sent past it', () => {
  render(<Player />);
  hear({ type: 'load', duration: 10 });
  told();
  ref.current?.seek(12);
  ref.current?.seek(-1);
  expect(told()).toEqual(['seek 9.9', 'seek 0']);
});

it('tells progress only when it plays and moves', () => {
  const onProgress = jest.fn();
  const { rerender } = render(<Player onProgress={onProgress} />);
  hear({ type: 'progress', currentTime: 1 });
  hear({ type: 'progress', currentTime: 1 });
  rerender(<Player paused onProgress={onProgress} />);
  hear({ type: 'progress', currentTime: 2 });
  expect(onProgress).toHaveBeenCalledTimes(1);
});

it.each([
  ['what is long goes on from where it was lost', true, () => {}, ['seek 40']],
  ['also when it was on its way there', true, () => ref.current?.seek(50), ['seek 50']],
  ['anything else starts over', false, () => {}, []],
])('after an error %s', (_, keepsPlace, move, expected) => {
  render(<Player keepsPlace={keepsPlace} />);
  const load = () => hear({ type: 'load', duration: 60 });
  load();
  hear({ type: 'progress', currentTime: 40 });
  move();
  hear({ type: 'error', message: 'no connection' });
  told();
  load();
  load();
  expect(told()).toEqual(expected);
});

it('rests while the app is away, unless it may go on', () => {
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

it('gives up a file for the next one', () => {
  const { rerender, unmount } = render(<Player source={{ uri: 'a' }} />);
  rerender(<Player source={{ uri: 'a' }} />);
  expect(told()).toEqual(['open a', 'play']);
  rerender(<Player source={{ uri: 'b' }} />);
  expect(told()).toEqual(['release', 'open b', 'play']);
  unmount();
  expect(told()).toEqual(['release']);
});

it('rests with what lies around it, and goes on from where it was', () => {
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
  /** Another voice speaks; the result ends it. */
  const interrupt = () => {
    let end = () => {};
    act(() => {
      end = oneVoice.begin(other);
    });
    return () => act(end);
  };

  it('silences who spoke before, and gives way to who comes next', () => {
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

  it('tells whoever waits for its end that it is over, once nobody speaks any more', async () => {
    render(<Player endsWhenCutOff {...events} />);
    const endOther = interrupt();
    let endNext = () => {};
    // One takes the place of the other.
    await act(async () => {
      endOther();
      endNext = interrupt();
    });
    expect(onEnd).not.toHaveBeenCalled();
    await act(async () => endNext());
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(onPlaybackRefused).not.toHaveBeenCalled();
  });

  it('tells that end once a window has gone, and who goes on beneath it has ended', async () => {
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

  it('tells that end when the microphone that has cut it off has closed', async () => {
    render(<Player endsWhenCutOff {...events} />);
    let close = () => {};
    await act(async () => {
      close = oneVoice.listen();
    });
    expect(onEnd).not.toHaveBeenCalled();
    await act(async () => close());
    expect(onEnd).toHaveBeenCalledTimes(1);
  });

  it.each<[string, Partial<MediaPlayerProps>, string[], string[]]>([
    ['a voice', {}, ['pause'], []],
    ['ambience', { playsAlong: true }, ['pause'], ['play']],
    ['a muted film', { muted: true }, [], []],
  ])('%s under an open microphone, and when that has closed', (_, props, during, after) => {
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

  it('lets a voice that begins under an open microphone wait', () => {
    const close = oneVoice.listen();
    render(<Player {...events} />);
    expect(told()).not.toContain('play');
    act(close);
    expect(told()).toEqual(['play']);
    expect(onPlaybackRefused).not.toHaveBeenCalled();
  });
});

describe('a file that stands still', () => {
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

  it('counts as broken after ten seconds, and is loaded again at the next try', () => {
    const { rerender } = render(<Player onError={onError} />);
    hear({ type: 'load', duration: 60 });
    // A slow one that still moves is left alone, and so is one that still loads.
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
    ['another app came in front', () => (AppState.currentState = 'background'), false],
    ['a pause', () => {}, true],
  ])('may do so after %s', (_, happen, paused) => {
    const { rerender } = render(<Player onError={onError} />);
    hear({ type: 'load', duration: 60 });
    happen();
    rerender(<Player paused={paused} onError={onError} />);
    pass(60);
    expect(failures()).toBe(0);
  });

  it('is loaded again also where each try was short', () => {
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
