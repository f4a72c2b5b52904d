import { InteractionManager } from 'react-native';

/** Milliseconds of one frame for such work at a time. */
const SHARE_MS = 8;

/**
 * In browsers a list waits for an idle moment before it draws its next rows and notices its end.
 * While something moves on a slow machine, be it the list's own spinner, there is none. With a
 * limit to its time it no longer waits.
 */
export const keepListsPrompt = () => InteractionManager.setDeadline(SHARE_MS);
