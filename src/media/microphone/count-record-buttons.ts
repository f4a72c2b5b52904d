import { createContext } from 'react';

/**
 * Counts the record buttons below it: it is called with 1 when one appears, and with -1 when one disappears.
 * A lesson uses this to find out whether its step has to be spoken.
 */
export const CountRecordButtons = createContext<(change: 1 | -1) => void>(() => {});
