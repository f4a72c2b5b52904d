import { useEffect, useRef, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { Id } from '#/utils/id';

import { addFrame, isAway, subscribeToFlight, type Stand } from './flight';

interface Props {
  /** The situation's id. It links the frame on the situation's card with the one above its outline. */
  id?: Id;
  stand: Stand;
  /** The address of the picture inside, which must fill the frame. */
  uri?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The frame around a situation's picture, on its card and above its outline. `useOutlineFlight`
 * sends a copy of the picture from one frame to the other.
 */
export function SharedPicture({ id, stand, uri, style, children }: Props) {
  const view = useRef<View>(null);
  const { borderRadius } = StyleSheet.flatten(style) ?? {};
  const corner = typeof borderRadius === 'number' ? borderRadius : 0;
  const isEmpty = useSyncExternalStore(subscribeToFlight, () => isAway(stand, id));

  useEffect(() => {
    if (id === undefined) return undefined;
    return addFrame(stand, id, { view, uri, corner });
  }, [stand, id, uri, corner]);

  return (
    <View ref={view} style={[styles.frame, style, isEmpty && styles.empty]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, empty: { opacity: 0 } });
