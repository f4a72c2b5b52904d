import type { ReactNode } from 'react';

/** Around the whole app. Only Android has a bar of its own that would take presses from us. */
export const AboveSystemBar = ({ children }: { children: ReactNode }) => children;
