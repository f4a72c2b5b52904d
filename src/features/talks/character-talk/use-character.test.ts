/*
 * Checks with a fake figure which movements the hook triggers while the voice is held, plays and
 * is interrupted.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { BotVoice } from '#/features/talks/voice-chat/types';

import { useCharacter } from './use-character';

const wave = {
  action: ['wave', 'smile'],
  words: [
    { cmus: [{ start: 0.2, animation: 3 }] },
    {},
    {
      cmus: [
        { start: 0.5, animation: '1' },
        { start: 0.6, animation: '0' },
      ],
    },
  ],
};
interface Props extends BotVoice {
  isHeld?: boolean;
}
const silence = { play: 1 };
const voice = { ...silence, audio: 'hi.mp3' };

it('makes gestures when the voice begins, and moves the lips until the voice is interrupted', () => {
  const { result, rerender } = renderHook(
    ({ isHeld = false, ...now }: Props) => useCharacter(now, wave, isHeld),
    {
      initialProps: { ...voice, isHeld: true } as Props,
    },
  );
  const fire = jest.fn();
  result.current.figure.current = { fire };
  const fired = () => fire.mock.calls.splice(0).flat();
  expect(fired()).toEqual([]);

  rerender(voice);
  expect(fired()).toEqual(['wave', 'smile']);
  // Each time picks the first movement that ends at or after it: 0 to 0.2 give '3', and 0.21 and
  // 0.4 give '1'. A repeated movement isn't fired again.
  act(() => [0, 0.1, 0.2, 0.21, 0.4].forEach(result.current.followVoice));
  expect(fired()).toEqual(['3', '1']);

  // The interruption jumps to the last movement, '0'. The position 0.9 lies after the last end, so
  // it fires nothing.
  rerender(silence);
  expect(fired()).toEqual(['0']);
  act(() => result.current.followVoice(0.9));
  expect(fired()).toEqual([]);
});
