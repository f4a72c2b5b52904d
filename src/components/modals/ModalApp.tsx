import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { GlobalButton, type GlobalButtonProps } from '../buttons/GlobalButton';
import { Text, type TextProps } from '../Text';
import { ModalWindow } from '../windows/ModalWindow';
import type { ModalWindowProps } from '../windows/window-stack';

interface Question {
  tModal?: string;
  cModal?: string;
  tSubmit?: string;
  tCancel?: string;
  /** Called when the submit button is pressed, instead of the dialog's own `onSubmit`. */
  onSubmit?: () => void;
}

export interface ModalAppHandle {
  onShow: (question?: Question) => void;
  onHide: () => void;
  handleCancel: () => void;
}

declare module '../overlay-refs' {
  interface OverlayHandles {
    modalAppRef: ModalAppHandle;
  }
}

interface Props {
  ref?: Ref<ModalAppHandle>;
  /** Whether the dialog is open. If it is given, `onShow` and `onHide` neither open nor close the dialog. */
  isVisible?: boolean;
  titleModal?: string;
  contentModal?: string;
  tBtnSubmit?: string;
  tBtnCancel?: string;
  /** Called when the submit button is pressed. The dialog stays open unless this hides it. */
  onSubmit?: () => void;
  modalProps?: Partial<ModalWindowProps>;
  titleProps?: TextProps;
  contentProps?: TextProps;
  btnSubmitProps?: GlobalButtonProps;
  btnCancelProps?: GlobalButtonProps;
}

/** A dialog with a title, a text, a submit and a cancel button. */
export function ModalApp({
  ref,
  isVisible,
  titleModal = 'Title Modal',
  contentModal = 'Content Modal',
  tBtnSubmit = 'Text Submit',
  tBtnCancel = 'Text Cancel',
  onSubmit,
  modalProps,
  titleProps,
  contentProps,
  btnSubmitProps,
  btnCancelProps,
}: Props) {
  const [isOpen, setOpen] = useState(false);
  const [asked, setAsked] = useState<Question>({});
  const hide = () => setOpen(false);
  const onCancel = (btnCancelProps?.onPress as (() => void) | undefined) ?? hide;

  // The handle is created only once. A new one at each render would take the shared slot in `overlay-refs`
  // away from a copy of this dialog that was mounted later.
  useImperativeHandle(ref, () => {
    const close = () => setOpen(false);
    return {
      onShow(next = {}) {
        setAsked(next);
        setOpen(true);
      },
      onHide: close,
      handleCancel: close,
    };
  }, []);

  return (
    <ModalWindow
      isVisible={isVisible ?? isOpen}
      animation="fade"
      backdropOpacity={0.5}
      onBack={onCancel}
      {...modalProps}
    >
      <View style={styles.card}>
        <Text {...titleProps} weight="semibold" style={[styles.title, titleProps?.style]}>
          {asked.tModal || titleModal}
        </Text>
        <Text {...contentProps} style={[styles.content, contentProps?.style]}>
          {asked.cModal || contentModal}
        </Text>
        <GlobalButton
          isLinear
          text={asked.tSubmit || tBtnSubmit}
          onPress={asked.onSubmit ?? onSubmit}
          {...btnSubmitProps}
          containerStyle={[styles.button, btnSubmitProps?.containerStyle]}
          wrapBtn={[styles.submitFill, btnSubmitProps?.wrapBtn]}
          textStyle={[styles.submitText, btnSubmitProps?.textStyle]}
        />
        <GlobalButton
          text={asked.tCancel || tBtnCancel}
          {...btnCancelProps}
          onPress={onCancel}
          containerStyle={[styles.button, styles.cancel, btnCancelProps?.containerStyle]}
          textStyle={[styles.cancelText, btnCancelProps?.textStyle]}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: ratioW(30),
    paddingVertical: ratioW(24),
    paddingHorizontal: ratioW(20),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  title: { fontSize: 24, textAlign: 'center', color: CommonColors.blue1 },
  content: { marginVertical: ratioW(16), textAlign: 'center', color: CommonColors.blue1 },
  button: { width: '100%' },
  submitFill: { paddingHorizontal: ratioW(22) },
  submitText: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(20) },
  cancel: { backgroundColor: CommonColors.white },
  cancelText: { ...Fonts.BeVietnamProRegular, fontSize: ratioW(16), color: CommonColors.gray11 },
});
