import { StyleSheet } from 'react-native';

import { GlobalLoadingWithRef } from '#/components/loaders/GlobalLoadingWithRef';
import { globalLoadingWithRef, smallToastRef, toastRef } from '#/components/overlay-refs';
import { GlobalSmallToast } from '#/components/toasts/GlobalSmallToast';
import { GlobalToast } from '#/components/toasts/GlobalToast';
import { ratioW } from '#/theme/scale';

import { features } from '../mounted';
import { LatePopups } from './LatePopups';

const overlays = features.flatMap(({ overlays = [] }) => overlays);
const popups = features.flatMap((feature) => feature.popups ?? []);

/**
 * What any screen or worker may show, each mounted once. The layers here lie in this order above
 * the screens; popups are windows and lie above them all.
 */
export function GroupModal({ hasScreen }: { hasScreen: boolean }) {
  return (
    <>
      <GlobalToast ref={toastRef} />
      {overlays.map((Overlay, index) => (
        <Overlay key={index} />
      ))}
      {hasScreen && popups.map((load, index) => <LatePopups key={index} load={load} />)}
      <GlobalLoadingWithRef ref={globalLoadingWithRef} />
      <GlobalSmallToast
        ref={smallToastRef}
        isToastGlobal
        duration={3000}
        wrapStyle={styles.smallToast}
        titleStyle={styles.smallToastText}
      />
    </>
  );
}

const styles = StyleSheet.create({
  smallToast: { position: 'absolute', top: 100, width: ratioW(260), alignSelf: 'center' },
  smallToastText: { textAlign: 'left' },
});
