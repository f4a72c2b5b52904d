import { useState } from 'react';

/**
 * Returns the value or, when it is gone, the last one, so that a window keeps its content while it closes.
 */
export function useLast<Value extends object>(value?: Value) {
  const [last, setLast] = useState(value);
  if (value && value !== last) setLast(value);
  return value ?? last;
}
