import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { onBackPress } from '#/platform/input/back-button';
import { navigationRef } from '#/services/navigation';

/**
 * Keeps Back from leaving the app where the onboarding is the only open screen. Back then runs `close`, the
 * screen's own way out, or does nothing if there is none. If another screen is open beneath, Back returns to
 * it as usual.
 */
export function useStayInApp(close?: () => void) {
  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          if (navigationRef.canGoBack()) return false;
          close?.();
          return true;
        }),
      [close],
    ),
  );
}
