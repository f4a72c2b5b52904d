import { StyleSheet } from 'react-native';

import { smallToastRef, toastRef } from '#/components/overlay-refs';
import { GlobalSmallToast } from '#/components/toasts/GlobalSmallToast';
import { GlobalToast } from '#/components/toasts/GlobalToast';
import { ratioW } from '#/theme/scale';

/** The toasts. They are shown above all screens and windows. */
export const Messages = () => (
  <>
    <GlobalToast ref={toastRef} />
    <GlobalSmallToast
      ref={smallToastRef}
      isToastGlobal
      duration={3000}
      wrapStyle={styles.smallToast}
      titleStyle={styles.smallToastText}
    />
  </>
);

const styles = StyleSheet.create({
  smallToast: { position: 'absolute', top: 100, width: ratioW(260), alignSelf: 'center' },
  smallToastText: { textAlign: 'left' },
});
