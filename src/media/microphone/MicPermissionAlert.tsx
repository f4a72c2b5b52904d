import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { micPermissionRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { openAppSettings } from '#/platform/microphone/mic-permission';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    micPermissionRef: {
      /**
       * Asks whether the learner wants to allow the microphone. If so, opens the settings; if not, calls
       * `onRefused`.
       */
      onAsk: (onRefused: () => void) => void;
      /** Opens the app's settings or, in a browser, explains how to allow the microphone. */
      onOpenSettings: () => void;
    };
  }
}

const QUESTION = 'Bạn chưa cấp quyền truy cập mic để ghi âm. Bạn có muốn cấp quyền không?';

/** Explains how to allow the microphone in a browser, because a page can't open the browser's settings. */
const WAY =
  'Bạn nhấn vào biểu tượng bên cạnh địa chỉ trang web, cho phép dùng Micrô, rồi nhấn ghi âm lại nhé.';

/** The popups shown when the learner wants to record but has refused the microphone. */
export function MicPermissionAlert() {
  const question = useRef<GlobalPopupHandle>(null);
  const way = useRef<GlobalPopupHandle>(null);
  const refuse = useRef<() => void>(undefined);
  const isAllowed = useSelector((state) => state.micPermission.permissionStatusMic === 'granted');

  // Closes the popups once the learner has allowed the microphone in the settings, without calling
  // `onRefused`.
  useEffect(() => {
    if (!isAllowed) return;
    refuse.current = undefined;
    question.current?.onClose();
    way.current?.onClose();
  }, [isAllowed]);

  const openSettings = () => {
    if (openAppSettings) openAppSettings().catch(() => showError());
    else way.current?.onShow();
  };

  useImperativeHandle(micPermissionRef, () => ({
    onAsk(onRefused) {
      refuse.current = onRefused;
      question.current?.onShow();
    },
    onOpenSettings: openSettings,
  }));

  return (
    <>
      <GlobalPopup
        ref={question}
        renderContainer={<Message text={QUESTION} />}
        titleBtnOK="Đồng ý"
        callBackOnPressOK={openSettings}
        titleLater="Không"
        onClose={() => refuse.current?.()}
      />
      <GlobalPopup
        ref={way}
        renderContainer={<Message text={WAY} />}
        titleBtnOK="Đã hiểu"
        isShowLater={false}
      />
    </>
  );
}

const Message = ({ text }: { text: string }) => (
  <View style={styles.message}>
    <Text size={20} weight="semibold" style={styles.title}>
      Thông báo
    </Text>
    <Text size={16} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  message: { paddingTop: ratioH(8), paddingHorizontal: ratioW(20), gap: ratioH(8) },
  title: { lineHeight: ratioW(28), textAlign: 'center', color: CommonColors.text1 },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text2 },
});
