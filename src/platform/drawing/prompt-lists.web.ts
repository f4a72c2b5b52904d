import { InteractionManager } from 'react-native';

/** How long lists may work on their rows without a break, in milliseconds. */
const SHARE_MS = 8;

/**
 * Makes lists draw their next rows promptly. In browsers, a list waits for an idle moment before it draws
 * them and notices that its end is reached. On a slow machine, no such moment comes while something moves,
 * even if it is only the list's own spinner. With a time limit, the list doesn't wait.
 */
export const keepListsPrompt = () => InteractionManager.setDeadline(SHARE_MS);
