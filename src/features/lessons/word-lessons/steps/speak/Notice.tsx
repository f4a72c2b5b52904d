import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reaction } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { ratioW } from '#/theme/scale';

export interface NoticeHandle {
  /** Shows a reaction. Without one, the toast stays as it is. */
  say: (reaction?: Reaction) => void;
  hide: () => void;
}

/** The toast that reacts to a try. Its space is reserved, so that nothing moves when it appears. */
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

// High enough for the record button's own toasts, which appear in the same place and can have two lines.
const styles = StyleSheet.create({ place: { height: ratioW(68), justifyContent: 'center' } });
