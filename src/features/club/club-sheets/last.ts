import { useState } from 'react';

/** Returns the value or, when it is gone, the last one. So a window keeps its content while it closes. */
export function useLast<Value extends object>(value?: Value) {
  const [last, setLast] = useState(value);
  if (value && value !== last) setLast(value);
  return value ?? last;
}
