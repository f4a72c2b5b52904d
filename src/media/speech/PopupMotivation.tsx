import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { popupMotivationRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { SpeakLimitTexts } from './types';

interface Content extends SpeakLimitTexts {
  /** Called once the popup has closed, also after a press outside it. */
  onPress?: () => void;
}

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupMotivationRef: {
      /**
       * Shows the popup. Texts that `content` lacks stay empty. Without `content`, the usual texts are
       * shown.
       */
      onShow: (content?: Content) => void;
      /** Sets the content without showing the popup. */
      setData: (content: Content) => void;
    };
  }
}

const USUAL: Content = {
  title: 'Hôm nay bạn đã\nhọc rất chăm chỉ rồi!',
  description:
    'Bạn nên học vừa đủ mỗi ngày để đạt hiệu quả cao nhất. \nHãy tự thưởng cho mình, nghỉ ngơi và quay lại vào hôm sau nha!',
  button: 'Ok, cám ơn bạn!',
};

/** Tells the learner that they have studied enough for today. */
export function PopupMotivation() {
  const [isVisible, setVisible] = useState(false);
  const [content, setData] = useState(USUAL);
  const hide = () => setVisible(false);

  useImperativeHandle(popupMotivationRef, () => ({
    onShow(next = USUAL) {
      setData(next);
      setVisible(true);
    },
    setData,
  }));

  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      onPressOutside={hide}
      onHidden={() => content.onPress?.()}
    >
      <View style={styles.card}>
        <View style={styles.grabLine} />
        <Text size={24} weight="bold" style={styles.title}>
          {content.title}
        </Text>
        <Text size={16} style={styles.description}>
          {content.description}
        </Text>
        <GlobalButton isLinear useShadow text={content.button} onPress={hide} />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: ratioH(16),
    paddingTop: ratioH(12),
    paddingBottom: ratioH(32),
    paddingHorizontal: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  grabLine: {
    width: ratioW(48),
    height: ratioW(4),
    borderRadius: ratioW(2),
    backgroundColor: CommonColors.gray7,
  },
  title: { lineHeight: ratioW(34), textAlign: 'center', color: CommonColors.text1 },
  description: {
    marginBottom: ratioH(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text2,
  },
});
