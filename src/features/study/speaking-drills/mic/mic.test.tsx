/*
 * Checks which side effects an attempt in `StreamingMicComponent` has, and in which order. A mock
 * takes the place of the mic bar and exposes its props, so that a case can report the bar's events
 * by hand. Mocks and drill callbacks write to one shared `log`, which is compared as a whole, so a
 * missing, extra or misplaced entry fails.
 */
import { act, render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { requestSavePronounResult } from '#/features/study/scored-steps/requests';
import type { GlobalMicV2 } from '#/media/mic-bars/GlobalMicV2';

import { StreamingMicComponent } from './StreamingMicComponent';

type Bar = ComponentProps<typeof GlobalMicV2>;

/**
 * The props from the bar's latest render. The events look them up when they run, so they call the
 * current handlers.
 */
let mockBar: Bar;
const log: string[] = [];
/**
 * Logs the action's type, so a saved result appears in `log` as `SAVED`.
 */
const mockDispatch = jest.fn(({ type }: { type: string }) => log.push(type));
jest.mock('react-redux', () => ({ useDispatch: () => mockDispatch }));
jest.mock('#/media/mic-bars/use-mic-view');
jest.mock('#/media/microphone/failure', () => ({ tellNotHeard: () => log.push('told') }));
jest.mock('#/media/mic-bars/GlobalMicV2', () => ({
  GlobalMicV2: (props: Bar) => {
    mockBar = props;
    return null;
  },
}));
jest.mock('#/media/record-buttons/count-speak', () => ({
  countSpeak: () => void log.push('counted'),
}));

const SAVED = requestSavePronounResult.type;

/** The events that the mic bar can report. */
const events = {
  press: () => mockBar.onMicPress?.(() => log.push('stopped')),
  close: () => mockBar.onCloseMic?.(),
  result: () => mockBar.onFinalMessage?.({ result: { offline: 'tea' } } as never),
  // The two modes have different callbacks. In the wrong mode, this event and the two below do
  // nothing.
  silence: () => !mockBar.speechOffline && mockBar.onSilenceMessage?.(),
  wait: () => mockBar.speechOffline && mockBar.onWatingData?.(true),
  waitOver: () => mockBar.speechOffline && mockBar.onWatingData?.(false),
};
/**
 * Events that the bar reports together, before the button renders again.
 */
type Moment = (keyof typeof events)[];

beforeEach(() => {
  jest.useFakeTimers();
  log.length = 0;
});

const begun = ['counted', 'begun'];
/**
 * The drill gets the result before it is saved, and the end of the attempt follows both.
 */
const judged = ['result', SAVED, 'ended'];

// The state at `close` decides about the message. In "a missing score", the second press has set
// "judging", so `close` without a result logs "told". In "an interruption by a window", the
// attempt is still "speaking", so only "ended" follows.
it.each<[string, boolean, Moment[], string[]]>([
  ['a score', false, [['press'], ['press'], ['result', 'close']], [...begun, 'stopped', ...judged]],
  ['silence', false, [['press'], ['silence', 'close']], [...begun, 'told', 'ended']],
  ['an interruption by a window', false, [['press'], ['close']], [...begun, 'ended']],
  [
    'a connection lost while judging',
    false,
    [['press'], ['press'], ['silence', 'close']],
    [...begun, 'stopped', 'told', 'ended'],
  ],
  [
    'a missing score',
    false,
    [['press'], ['press'], ['close']],
    [...begun, 'stopped', 'told', 'ended'],
  ],
  [
    'a transcript',
    true,
    [['press'], ['waitOver'], ['press', 'close', 'wait'], ['result', 'waitOver']],
    [...begun, 'stopped', ...judged],
  ],
  [
    'a missing transcript',
    true,
    [['press'], ['press', 'close', 'wait'], ['waitOver']],
    [...begun, 'stopped', 'ended'],
  ],
  ['a refused microphone', true, [['press'], ['close']], [...begun, 'ended']],
  ['its button unmounts', false, [['press']], [...begun, 'ended']],
])('ends an attempt only once after %s', (_, speechOffline, moments, expected) => {
  const owner = {
    onMicPressCustom: () => void log.push('begun'),
    handleSend: () => void log.push('result'),
    onAttemptEnd: () => void log.push('ended'),
  };
  const { unmount } = render(
    speechOffline ? (
      <StreamingMicComponent speechOffline {...owner} />
    ) : (
      <StreamingMicComponent dataForGrading={{ text: 'tea' }} {...owner} />
    ),
  );
  // Each moment has its own `act`, so that state and effects settle before the next moment reads
  // `mockBar`.
  for (const moment of moments) act(() => moment.forEach((name) => events[name]()));
  // Ends an attempt that is still open, as in the last case. After a closed one, it must not log a
  // second "ended".
  unmount();
  expect(log).toEqual(expected);
});
