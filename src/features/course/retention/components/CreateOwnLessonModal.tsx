import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { SCREEN_NAME } from '#/constants/route-names';
import { HeaderPicture } from '#/features/account/accounts/components/HeaderPicture';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { setRoot } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

const SCREEN = 'pu_custom';

/** How long the reply to "not now" stays on screen, in milliseconds. */
const GOODBYE = 5000;

const OFFER = { title: 'Muốn khám phá thêm?', text: 'Chọn 1 trong 2 cách học sau nhé!' };
const ANSWER = {
  title: 'Đã hiểu, mình vẫn ở tab Learn chờ bạn nhé!',
  text: 'Phòng khi bạn muốn học',
};

export interface OwnLessonHandle {
  show: () => void;
}

/** A popup that tells the learner, once, that they can make lessons of their own. */
export function CreateOwnLessonModal({ ref }: { ref?: Ref<OwnLessonHandle> }) {
  const [isVisible, setVisible] = useState(false);
  /** The learner has said "not now". They aren't asked again. */
  const [isRefused, setRefused] = useState(false);
  const isAccepted = useRef(false);

  useImperativeHandle(ref, () => ({
    show() {
      isAccepted.current = false;
      setVisible(true);
      trackingScreen(SCREEN);
      // The popup is shown even if the server can't record that.
      savePopup('LEARNING_BY_CHOICE').catch(() => {});
    },
  }));

  useEffect(() => {
    if (!isVisible || !isRefused) return undefined;
    const timer = setTimeout(() => setVisible(false), GOODBYE);
    return () => clearTimeout(timer);
  }, [isVisible, isRefused]);

  function handleGo() {
    isAccepted.current = true;
    trackPress(SCREEN, 'start_custom');
    setVisible(false);
  }

  function stay() {
    trackPress(SCREEN, 'exit');
    setRefused(true);
  }

  const { title, text } = isRefused ? ANSWER : OFFER;
  const hide = () => setVisible(false);

  return (
    <ModalWindow
      isVisible={isVisible}
      onPressOutside={isRefused ? hide : undefined}
      onBack={isRefused ? hide : stay}
      onHidden={() => {
        if (isAccepted.current) setRoot(SCREEN_NAME.CREATE_OWN_LESSON_SCREEN);
      }}
    >
      <View style={styles.card}>
        <HeaderPicture source={Pictures.img_sunrise} height={178} />
        <View style={styles.body}>
          <Text size={24} weight="bold" style={styles.title}>
            {title}
          </Text>
          <Text size={16} style={styles.text}>
            {text}
          </Text>
          {!isRefused && (
            <View style={styles.buttons}>
              <GlobalButton
                isLinear
                arrLinear={[CommonColors.yellow5, CommonColors.orange]}
                text="Tự tạo bài học của mình"
                onPress={handleGo}
              />
              <GlobalButton
                text="Đi loanh quanh xem có gì"
                textStyle={styles.stay}
                onPress={stay}
              />
            </View>
          )}
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(343),
    alignSelf: 'center',
    borderRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  body: { alignItems: 'center', gap: ratioW(8), padding: ratioW(24) },
  title: { lineHeight: ratioW(34), textAlign: 'center' },
  text: { lineHeight: ratioW(24), textAlign: 'center' },
  buttons: { marginTop: ratioW(16), gap: ratioW(4) },
  stay: { color: '#FB8901' },
});
