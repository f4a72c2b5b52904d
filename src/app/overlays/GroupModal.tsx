import { StyleSheet } from 'react-native';

import { GlobalLoadingWithRef } from '#/components/loaders/GlobalLoadingWithRef';
import { ModalApp } from '#/components/modals/ModalApp';
import { PopupExit } from '#/components/modals/PopupExit';
import {
  globalLoadingWithRef,
  modalAppRef,
  popupExitRef,
  smallToastRef,
  toastRef,
} from '#/components/overlay-refs';
import { GlobalSmallToast } from '#/components/toasts/GlobalSmallToast';
import { GlobalToast } from '#/components/toasts/GlobalToast';
import { ratioW } from '#/theme/scale';

import { features } from '../mounted';

const popups = features.flatMap(({ overlays = [] }) => overlays);

/**
 * What any screen or worker may show, each mounted once. The layers here lie in this order above
 * the screens; popups are windows and lie above them all.
 */
export function GroupModal() {
  return (
    <>
      <GlobalToast ref={toastRef} />
      {popups.map((Popup, index) => (
        <Popup key={index} />
      ))}
      <PopupExit ref={popupExitRef} />
      <ModalApp ref={modalAppRef} />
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
