import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { updateShowPractice } from '#/features/account/accounts/store/actions';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

export interface PraticeHandle {
  onShow: () => void;
}

interface Props {
  ref?: Ref<PraticeHandle>;
  /** Called when the popup has closed, if the learner has ever pressed "Tôi đã hiểu" in it. */
  handleStop?: () => void;
}

/**
 * A popup that explains why words come back for review. Once it has opened, the road no longer points out
 * its first review. @public
 */
export function ModalPratice({ ref, handleStop }: Props) {
  const dispatch = useDispatch();
  const [isVisible, setVisible] = useState(false);
  /**
   * Whether the learner has pressed "Tôi đã hiểu". It is never reset, so `handleStop` runs at every later
   * closing, too.
   */
  const isUnderstood = useRef(false);

  useImperativeHandle(ref, () => ({
    onShow() {
      setVisible(true);
      dispatch(updateShowPractice({ data: { isFirstShowPractice: false } }));
    },
  }));

  const onClose = () => setVisible(false);
  const onStop = () => {
    isUnderstood.current = true;
    setVisible(false);
  };

  return (
    <ModalWindow
      isVisible={isVisible}
      backdropOpacity={0.8}
      onPressOutside={onClose}
      onHidden={() => {
        if (isUnderstood.current) handleStop?.();
      }}
    >
      <View style={styles.card}>
        <Image source={Pictures.img_review_mission} style={styles.picture} contentFit="contain" />
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
          Nhiệm vụ ôn tập
        </Text>
        <Text size={16} style={styles.text}>
          AI tính toán thời gian ôn tập từ vựng của riêng bạn dựa trên thuật toán{' '}
          <Text weight="bold" style={styles.method}>
            lặp lại ngắt quãng
          </Text>
          , giúp bạn học thật nhiều từ vựng mà không sợ quên.
        </Text>
        <GlobalButton isLinear text="Tôi đã hiểu" containerStyle={styles.button} onPress={onStop} />
      </View>
    </ModalWindow>
  );
}

/** How far the picture sticks out above the card. */
const OVERHANG = ratioW(80);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: ratioW(327),
    alignItems: 'center',
    marginTop: OVERHANG,
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  picture: { width: ratioW(180), height: ratioW(152), marginTop: -OVERHANG - ratioW(24) },
  title: { marginTop: ratioW(12), textAlign: 'center' },
  text: {
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    color: CommonColors.text2,
    textAlign: 'center',
  },
  method: { color: CommonColors.jade_green },
  button: { width: ratioW(279), marginTop: ratioW(24) },
});
