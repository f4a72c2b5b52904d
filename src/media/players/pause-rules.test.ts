import { act, renderHook } from '@testing-library/react-native';
import { startTransition } from 'react';

import { usePaused } from './pause-rules';

it('pauses when `autoPlay` is turned off, even while a React transition is pending', () => {
  const { result, rerender } = renderHook(usePaused, { initialProps: true });
  act(() => startTransition(() => result.current[1](false)));
  rerender(false);
  expect(result.current[0]).toBe(true);
});
