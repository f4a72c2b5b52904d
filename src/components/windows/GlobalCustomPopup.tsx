import { useImperativeHandle, useRef, type Ref } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { trackingScreen, trackPress } from '#/services/tracking';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

import { GlobalLookupHighlightText } from '../markup/GlobalLookupHighlightText';
import { Text } from '../Text';
import { GlobalPopup, type GlobalPopupHandle } from './GlobalPopup';

interface PopupButton {
  title: string;
  /**
   * Called only after the popup has closed, so that the callback can change the popup's data and show it
   * again.
   */
  callBack: () => void;
}

export interface CustomPopupData {
  sourceImage?: ImageSourcePropType | null;
  title?: string;
  /** May contain tags, such as "<b>". */
  description?: string;
  btnAgree?: PopupButton | null;
  btnDisagree?: PopupButton | null;
}

export interface CustomPopupHandle {
  handleShow: () => void;
  handleHide: () => void;
}

interface Props {
  ref?: Ref<CustomPopupHandle>;
  data: CustomPopupData;
}

const TRACKED_NAME = 'custom_popup';

/**
 * A popup whose owner provides everything on it. If it closes without a press on one of its buttons, no
 * `callBack` is called.
 */
export function GlobalCustomPopup({ ref, data }: Props) {
  const { sourceImage, title, description, btnAgree, btnDisagree } = data;
  const popup = useRef<GlobalPopupHandle>(null);
  const isRefused = useRef(false);

  useImperativeHandle(
    ref,
    () => ({
      handleShow() {
        trackingScreen(TRACKED_NAME);
        popup.current?.onShow();
      },
      handleHide: () => popup.current?.onClose(),
    }),
    [],
  );

  function afterClosing() {
    if (isRefused.current) btnDisagree?.callBack();
    isRefused.current = false;
  }

  return (
    <GlobalPopup
      ref={popup}
      isShowButtonOk={!!btnAgree}
      titleBtnOK={btnAgree?.title}
      styleBntOK={[styles.agree, !btnDisagree && styles.last]}
      callBackOnPressOK={() => {
        btnAgree?.callBack();
        trackPress(TRACKED_NAME, 'agree');
      }}
      isShowLater={!!btnDisagree}
      titleLater={btnDisagree?.title}
      titleLaterStyle={styles.disagree}
      callBackLater={() => {
        isRefused.current = true;
      }}
      onClose={afterClosing}
      renderContainer={
        <View style={styles.content}>
          {!!sourceImage && <Image source={sourceImage} style={styles.picture} />}
          <Text role="heading" weight="bold" style={styles.title}>
            {title}
          </Text>
          <GlobalLookupHighlightText style={styles.description}>
            {description}
          </GlobalLookupHighlightText>
        </View>
      }
    />
  );
}

const PADDING = ratioW(24);

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: ratioW(8), paddingHorizontal: PADDING },
  picture: { width: ratioW(64), height: ratioW(64), marginBottom: ratioH(8) },
  title: { fontSize: ratioH(24), lineHeight: ratioH(32), textAlign: 'center' },
  description: {
    marginVertical: ratioW(16),
    fontSize: ratioH(16),
    lineHeight: ratioH(24),
    textAlign: 'center',
  },
  agree: { width: ratioW(242), marginTop: 0 },
  last: { marginBottom: PADDING },
  disagree: { ...Fonts.BeVietnamProSemiBold, lineHeight: ratioH(24) },
});
