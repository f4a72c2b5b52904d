import type { ReactNode } from 'react';
import { RefreshControl } from 'react-native';

export interface PullToReloadProps {
  isReloading: boolean;
  color: string;
  onPull: () => void;
  /** Don't set this: the list passes in its scroll view. */
  children?: ReactNode;
}

/** A list's `refreshControl`: reloads the list when it is pulled down from its top. */
export const PullToReload = ({ isReloading, color, onPull, ...fromList }: PullToReloadProps) => (
  <RefreshControl
    {...fromList}
    refreshing={isReloading}
    colors={[color]}
    tintColor={color}
    onRefresh={onPull}
  />
);
