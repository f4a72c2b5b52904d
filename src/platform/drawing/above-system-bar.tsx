import type { ReactNode } from 'react';

export interface AboveSystemBarProps {
  children: ReactNode;
  /** Has no ground: the splash beneath the app still shows. */
  isClear?: boolean;
}

/** Around the whole app. Only Android has a bar of its own that would take presses from us. */
export const AboveSystemBar = ({ children }: AboveSystemBarProps) => children;
