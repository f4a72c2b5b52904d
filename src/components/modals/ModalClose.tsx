import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Text } from '../Text';
import { ModalWindow } from '../windows/ModalWindow';
import { StopOrStay } from './StopOrStay';
import { useStopQuestion } from './use-stop-question';

export interface ModalCloseHandle {
  onShow: () => void;
}

export interface StopQuestion {
  ref?: Ref<ModalCloseHandle>;
  /** Called once the sheet has closed, if the learner has chosen to stop. */
  handleStop?: () => void;
  /** Called once the sheet has closed, if the learner stays. */
  onStay?: () => void;
}

interface Props extends StopQuestion {
  title?: string;
  /** Pass an empty text to leave the subtitle out. */
  subTitle?: string;
  txtButtonStop?: string;
  txtButtonContinue?: string;
  /** Puts the button for staying above the one for stopping, not beside it. */
  isStacked?: boolean;
}

/**
 * A sheet that asks whether the learner really wants to leave a lesson, test or game. Players pause while it
 * is open.
 */
export function ModalClose({
  ref,
  title = 'Bạn muốn dừng học?',
  subTitle = 'Mọi tiến trình học của bạn sẽ được lưu lại',
  txtButtonStop = 'Tạm dừng',
  txtButtonContinue = 'Học tiếp',
  isStacked = false,
  handleStop,
  onStay,
}: Props) {
  const { isVisible, ask, hide, stop, onHidden } = useStopQuestion(handleStop, onStay);
  useImperativeHandle(ref, () => ({ onShow: ask }));

  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      isBackdropQuick
      onPressOutside={hide}
      onHidden={onHidden}
    >
      <View style={styles.card}>
        <Text weight="semibold" style={styles.title}>
          {title}
        </Text>
        {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
        <StopOrStay
          isStacked={isStacked}
          style={styles.buttons}
          stop={txtButtonStop}
          stay={txtButtonContinue}
          onStop={stop}
          onStay={hide}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    paddingTop: ratioH(24),
    paddingBottom: ratioH(32),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: {
    maxWidth: ratioW(327),
    fontSize: 20,
    lineHeight: ratioW(30),
    textAlign: 'center',
    color: CommonColors.text1,
  },
  subTitle: {
    maxWidth: ratioW(327),
    marginTop: ratioH(8),
    fontSize: ratioH(16),
    lineHeight: ratioH(20),
    textAlign: 'center',
    color: CommonColors.text2,
  },
  buttons: { marginTop: ratioW(24) },
});
