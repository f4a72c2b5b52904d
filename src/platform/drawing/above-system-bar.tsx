import type { ReactNode } from 'react';

export interface AboveSystemBarProps {
  children: ReactNode;
  /** Leaves the background transparent, so that the splash beneath the app still shows. */
  isClear?: boolean;
}

/**
 * Wraps the whole app. Only Android needs it (see `above-system-bar.android.tsx`): its navigation buttons
 * would take presses from the app.
 */
export const AboveSystemBar = ({ children }: AboveSystemBarProps) => children;
