import type { ReactNode } from 'react';
import { RefreshControl } from 'react-native';

export interface PullToReloadProps {
  isReloading: boolean;
  color: string;
  onPull: () => void;
  /** The list, which puts itself in here. */
  children?: ReactNode;
}

/** A list's `refreshControl`: pulled down from its top, the list loads again. */
export const PullToReload = ({ isReloading, color, onPull, ...fromList }: PullToReloadProps) => (
  <RefreshControl
    {...fromList}
    refreshing={isReloading}
    colors={[color]}
    tintColor={color}
    onRefresh={onPull}
  />
);
