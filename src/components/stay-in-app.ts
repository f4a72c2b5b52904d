import { useBackPress } from '#/hooks/back-press';
import { getPreviousRoute, goBack } from '#/services/navigation';

/**
 * Keeps Back from leaving the app if this screen is the only open one. Back then runs `close`, the screen's
 * own way out, or does nothing if there is none. If another screen is open beneath, Back returns to it as
 * usual.
 */
export const useStayInApp = (close?: () => void) =>
  useBackPress(() => (getPreviousRoute() ? goBack() : close?.()));
