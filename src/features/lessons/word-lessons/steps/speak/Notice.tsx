import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reaction } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { ratioW } from '#/theme/scale';

export interface NoticeHandle {
  /** Without a reaction, what is shown stays. */
  say: (reaction?: Reaction) => void;
  hide: () => void;
}

/** The toast that answers a try. Its place is kept free, so that nothing moves when it comes. */
export function Notice({ ref }: { ref: Ref<NoticeHandle> }) {
  const toast = useRef<GlobalSmallToastHandle>(null);

  useImperativeHandle(ref, () => ({
    say: (reaction) => reaction && toast.current?.handleShow(reaction.text, reaction.icon),
    hide: () => toast.current?.handleHide(),
  }));

  return (
    <View style={styles.place}>
      <GlobalSmallToast ref={toast} typeToast={3} />
    </View>
  );
}

// A record button's own notices, of up to two lines, stand here too.
const styles = StyleSheet.create({ place: { height: ratioW(68), justifyContent: 'center' } });
