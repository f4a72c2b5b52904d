import { act, renderHook } from '@testing-library/react-native';
import { startTransition } from 'react';

import { usePaused } from './pause-rules';

it('obeys its host even while a transition is pending', () => {
  const { result, rerender } = renderHook(usePaused, { initialProps: true });
  act(() => startTransition(() => result.current[1](false)));
  rerender(false);
  expect(result.current[0]).toBe(true);
});
