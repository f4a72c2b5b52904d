import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { ModalWindow } from './ModalWindow';

export interface GlobalPopupHandle {
  onShow: () => void;
  onClose: () => void;
}

export interface GlobalPopupProps {
  ref?: Ref<GlobalPopupHandle>;
  /** Drawn at the top of the card, across its full width. */
  renderHeader?: ReactNode;
  renderContainer?: ReactNode;
  titleBtnOK?: string;
  /** Called after the popup has hidden, if the OK button closed it. */
  callBackOnPressOK?: () => void;
  isShowButtonOk?: boolean;
  styleBntOK?: StyleProp<ViewStyle>;
  textBntStyle?: StyleProp<TextStyle>;
  colorButtonOk?: readonly string[];
  shadowStyle?: StyleProp<ViewStyle>;
  iconLeft?: ReactNode;
  isButtonLoading?: boolean;
  isShowLater?: boolean;
  titleLater?: string;
  titleLaterStyle?: StyleProp<TextStyle>;
  /** Called at once when the "Later" link closes the popup. */
  callBackLater?: () => void;
  closeWhenClickOutside?: boolean;
  /** Called after the popup has hidden, if anything but the OK button closed it. */
  onClose?: () => void;
  backdropOpacity?: number;
}

/** The base of the app-wide popups: a card with a picture, a text, an OK button and a "Later" link. */
export function GlobalPopup({
  ref,
  renderHeader,
  renderContainer,
  titleBtnOK = 'OK',
  callBackOnPressOK,
  isShowButtonOk = true,
  styleBntOK,
  textBntStyle,
  colorButtonOk,
  shadowStyle,
  iconLeft,
  isButtonLoading = false,
  isShowLater = true,
  titleLater = 'Để sau',
  titleLaterStyle,
  callBackLater,
  closeWhenClickOutside = true,
  onClose,
  backdropOpacity,
}: GlobalPopupProps) {
  const [isVisible, setVisible] = useState(false);
  /** Changes before `isVisible` does, so that only the first of two fast presses counts. */
  const isOpen = useRef(false);
  const isClosedByOk = useRef(false);

  function close({ byOk = false } = {}) {
    if (!isOpen.current) return false;
    isOpen.current = false;
    isClosedByOk.current = byOk;
    setVisible(false);
    return true;
  }

  useImperativeHandle(ref, () => ({
    onShow() {
      isOpen.current = true;
      setVisible(true);
    },
    onClose: () => void close(),
  }));

  return (
    <ModalWindow
      isVisible={isVisible}
      backdropOpacity={backdropOpacity || undefined}
      onPressOutside={closeWhenClickOutside ? () => void close() : undefined}
      onHidden={() => (isClosedByOk.current ? callBackOnPressOK?.() : onClose?.())}
    >
      <View style={styles.card}>
        {/* Texts from the server may be too long for the screen. They scroll, and the buttons stay
            visible. */}
        <ScrollView style={styles.content} bounces={false} showsVerticalScrollIndicator={false}>
          {renderHeader}
          <View style={styles.container}>{renderContainer}</View>
        </ScrollView>
        {isShowButtonOk && (
          <GlobalButton
            isLinear
            useShadow
            text={titleBtnOK}
            arrLinear={colorButtonOk}
            shadowStyle={shadowStyle}
            iconLeft={iconLeft}
            isLoading={isButtonLoading}
            numberOfLines={1}
            adjustsFontSizeToFit
            textStyle={textBntStyle}
            containerStyle={[styles.ok, !isShowLater && styles.lastButton, styleBntOK]}
            onPress={() => void close({ byOk: true })}
          />
        )}
        {isShowLater && (
          <Pressable
            style={styles.later}
            onPress={() => {
              if (close()) callBackLater?.();
            }}
          >
            <Text weight="bold" style={[styles.laterText, titleLaterStyle]}>
              {titleLater}
            </Text>
          </Pressable>
        )}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: ratioW(24),
    marginVertical: ratioH(24),
    flexShrink: 1,
    borderRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  content: { flexGrow: 0, flexShrink: 1 },
  container: { marginTop: ratioH(16) },
  ok: { alignSelf: 'center', marginTop: ratioH(18) },
  lastButton: { marginBottom: 16 },
  later: { alignItems: 'center', padding: ratioW(16) },
  laterText: { fontSize: ratioH(16), lineHeight: ratioH(28), color: CommonColors.gray4 },
});
