import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack } from '#/services/navigation';
import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { Text } from '../Text';
import { ModalWindow } from '../windows/ModalWindow';
import { StopOrStay } from './StopOrStay';

export interface PopupExitData {
  title?: string;
  header?: string;
  /** The text of the button for staying. */
  success?: { title: string };
  /** The text of the button for leaving. */
  error?: { title: string };
  onShow?: () => void;
  /** Called once the sheet has closed, if the learner stays. */
  onHide?: () => void;
}

export interface PopupExitHandle {
  onShow: (afterExit?: () => void) => void;
  setData: (data: PopupExitData) => void;
}

declare module '../overlay-refs' {
  interface OverlayHandles {
    popupExitRef: PopupExitHandle;
  }
}

/**
 * A sheet that asks whether to leave the screen. If the learner leaves, it calls `wayOut`, which by default
 * goes one screen back.
 */
export function PopupExit({
  ref,
  data: initial = {},
  wayOut = goBack,
}: {
  ref?: Ref<PopupExitHandle>;
  data?: PopupExitData;
  wayOut?: () => void;
}) {
  const [isVisible, setVisible] = useState(false);
  const [data, setData] = useState(initial);
  /**
   * The data that was set last. A ref, because `onShow` may be called right after `setData`, before the next
   * render.
   */
  const latest = useRef(initial);
  const isExiting = useRef(false);
  const afterExit = useRef<() => void>(undefined);
  const hide = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    onShow(next) {
      latest.current.onShow?.();
      afterExit.current = next;
      isExiting.current = false;
      setVisible(true);
    },
    setData(next) {
      latest.current = next;
      setData(next);
    },
  }));

  function onHidden() {
    if (!isExiting.current) {
      data.onHide?.();
      return;
    }
    wayOut();
    afterExit.current?.();
  }

  const {
    title = 'Bạn thực sự muốn thoát?',
    header = 'Đừng lo, chúng mình sẽ ghi nhớ tiến trình của bạn. Hãy quay lại và tiếp tục học nhanh nhanh sớm sớm bạn nha!',
    success = { title: 'Học tiếp' },
    error = { title: 'Tạm dừng' },
  } = data;

  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      backdropColor={AppConfig.color.shadowText}
      backdropOpacity={0.7}
      isBackdropQuick
      onPressOutside={hide}
      onHidden={onHidden}
    >
      <View style={styles.sheet}>
        <Text weight="semibold" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.header}>{header}</Text>
        <StopOrStay
          style={styles.buttons}
          stop={error.title}
          stay={success.title}
          stopColors={{ background: '#FAFAFA', text: AppConfig.color.shadowText }}
          onStop={() => {
            isExiting.current = true;
            hide();
          }}
          onStay={hide}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  sheet: {
    // A minimum, so that longer texts make the sheet taller instead of being cut off.
    minHeight: CommonSize.srcHeight * 0.26,
    paddingTop: 16,
    paddingHorizontal: 24,
    paddingBottom: 24,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: CommonColors.white,
  },
  title: { marginBottom: ratioW(8), fontSize: 20, textAlign: 'center', color: CommonColors.text1 },
  header: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: CommonColors.text2 },
  buttons: { marginTop: 24 },
});
