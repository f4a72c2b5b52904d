import { useState } from 'react';

/** What is still on its way out of sight goes on showing what it showed. */
export function useLast<Value extends object>(value?: Value) {
  const [last, setLast] = useState(value);
  if (value && value !== last) setLast(value);
  return value ?? last;
}
