import type { ReactNode } from 'react';

export interface AboveSystemBarProps {
  children: ReactNode;
  /** Leaves the background transparent, so that the splash beneath the app still shows. */
  isClear?: boolean;
}

/**
 * Wraps the whole app. On Android, it keeps the app above the navigation buttons (see
 * `above-system-bar.android.tsx`). Elsewhere, it does nothing.
 */
export const AboveSystemBar = ({ children }: AboveSystemBarProps) => children;
