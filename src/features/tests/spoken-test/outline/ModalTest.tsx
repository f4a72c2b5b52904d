import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { SCREEN_NAME } from '#/constants/route-names';
import type { HomePopup } from '#/features/course/learn-feed/topics';
import { Pennant } from '#/features/tests/certificates/Pennant';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import type { Id } from '#/utils/id';

export interface ModalTestHandle {
  handleShow: (popup: HomePopup) => void;
  handleClose: () => void;
}

/** Popup that invites the learner to take the test of a level. */
export function ModalTest({ ref }: { ref?: Ref<ModalTestHandle> }) {
  const [isVisible, setVisible] = useState(false);
  const [invitation, setInvitation] = useState<HomePopup>({});
  const isAccepted = useRef(false);
  const close = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    handleShow(popup) {
      isAccepted.current = false;
      setInvitation(popup);
      setVisible(true);
    },
    handleClose: () => setVisible(false),
  }));

  function openTest() {
    if (!isAccepted.current) return;
    navigate(SCREEN_NAME.OUTLINE_TEST_SCREEN, {
      data: { test_id: invitation.level_test_id as Id | undefined },
    });
  }

  return (
    <ModalWindow
      isVisible={isVisible}
      backdropColor={CommonColors.shadowText}
      onPressOutside={close}
      onHidden={openTest}
    >
      <View style={styles.card}>
        <Pennant width={WIDTH} band={ratioW(72)} point={ratioW(56)} />
        <Image
          source={invitation.level_badge as string | undefined}
          style={styles.badge}
          contentFit="contain"
        />
        <Text size={22} weight="bold" style={styles.title}>
          {invitation.title}
        </Text>
        <Text size={16} style={styles.description}>
          {invitation.description}
        </Text>
        <GlobalButton
          isLinear
          text="Bắt đầu bài test"
          containerStyle={styles.button}
          onPress={() => {
            isAccepted.current = true;
            close();
          }}
        />
      </View>
    </ModalWindow>
  );
}

const WIDTH = ratioW(327);

const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    padding: ratioW(24),
    borderRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  badge: { width: ratioW(110), height: ratioW(132) },
  title: { marginTop: ratioW(16), lineHeight: ratioW(30), textAlign: 'center' },
  description: {
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  button: { width: '100%', marginTop: ratioW(24) },
});
