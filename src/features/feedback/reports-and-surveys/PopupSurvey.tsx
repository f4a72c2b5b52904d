import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { popupSurveyRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { useSecondsLeft } from '#/hooks/seconds-left';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A way to close the popup. `callBack` is called when it has closed. */
interface Choice<Content> {
  content?: Content;
  callBack?: () => void;
}

export interface PopupSurveyData {
  title?: string;
  content?: string;
  /** The main button. */
  right?: Choice<string>;
  wrong?: Choice<string>;
  /** Closes the popup after `content` seconds. */
  timer?: Choice<number> | null;
}

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupSurveyRef: { onShow: () => void; setData: (data: PopupSurveyData) => void };
  }
}

const AT_START: PopupSurveyData = {
  title: 'Bạn muốn thoát?',
  content: 'Khảo sát chưa kết thúc\nThoát ra sẽ không mở khóa bài mới',
  right: { content: 'Tiếp tục khảo sát', callBack: goBack },
  wrong: { content: 'Thoát ra bài học', callBack: goBack },
};

/**
 * Asks whether the learner really wants to leave a survey. Neither a tap beside the popup nor the Back
 * button closes it.
 */
export default function PopupSurvey() {
  const [isVisible, setVisible] = useState(false);
  const [{ title, content, right, wrong, timer }, setData] = useState(AT_START);
  const chosen = useRef<Choice<unknown>>(undefined);

  useImperativeHandle(popupSurveyRef, () => ({
    onShow() {
      chosen.current = undefined;
      setVisible(true);
    },
    setData,
  }));

  function choose(choice?: Choice<unknown> | null) {
    if (chosen.current) return;
    chosen.current = choice ?? {};
    setVisible(false);
  }

  const seconds = timer?.content ?? 0;
  const left = useSecondsLeft(seconds, isVisible && seconds > 0, () => choose(timer));

  return (
    <ModalWindow
      isVisible={isVisible}
      backdropColor={CommonColors.gray2}
      onHidden={() => chosen.current?.callBack?.()}
    >
      <View style={styles.card}>
        <Text size={24} weight="semibold" style={styles.centred}>
          {title}
        </Text>
        <Text size={16} style={styles.line}>
          {content}
        </Text>
        {seconds > 0 && (
          <Text size={16} style={styles.line}>
            Tự động thoát sau {left} giây
          </Text>
        )}
        <View style={styles.buttons}>
          <GlobalButton
            isLinear
            text={right?.content}
            containerStyle={styles.button}
            onPress={() => choose(right)}
          />
          {!!wrong?.content && (
            <PaleButton
              isGrey
              text={wrong.content}
              containerStyle={styles.button}
              onPress={() => choose(wrong)}
            />
          )}
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    alignItems: 'center',
    gap: ratioW(8),
    width: ratioW(311),
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  centred: { textAlign: 'center' },
  line: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text2 },
  buttons: { gap: ratioW(12), marginTop: ratioW(16) },
  button: { width: ratioW(242) },
});
