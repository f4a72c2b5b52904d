import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { StopOrStay } from '#/components/modals/StopOrStay';
import { useStopQuestion } from '#/components/modals/use-stop-question';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface ModalFinishHandle {
  handleUpdateVisible: (isVisible: boolean) => void;
}

interface Props {
  ref?: Ref<ModalFinishHandle>;
  title?: string;
  /** Says what happens if the learner leaves. */
  text?: string;
  /** Called when the learner has chosen to leave and the sheet has closed. */
  handleFinish?: () => void;
}

/** Asks whether the learner really wants to leave a talk before its end. */
export function ModalFinish({
  ref,
  title = 'Bạn thực sự muốn thoát?',
  text = 'Tình huống sẽ được ghi nhận là hoàn thành',
  handleFinish,
}: Props) {
  const { isVisible, ask, hide, stop, onHidden } = useStopQuestion(handleFinish);
  useImperativeHandle(ref, () => ({
    handleUpdateVisible: (isWanted) => (isWanted ? ask() : hide()),
  }));

  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      backdropColor={AppConfig.color.shadowText}
      backdropOpacity={0.6}
      onPressOutside={hide}
      onHidden={onHidden}
    >
      <View style={styles.card}>
        <Text size={20} weight="semibold" style={styles.title}>
          {title}
        </Text>
        <Text size={16} style={styles.text}>
          {text}
        </Text>
        <StopOrStay
          style={styles.buttons}
          stop="Tạm dừng"
          stay="Học tiếp"
          stopColors={{ background: '#FAFAFA', text: AppConfig.color.shadowText }}
          onStop={stop}
          onStay={hide}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    // Only a minimum: if the text needs a second line, the card grows, and nothing is cut off.
    minHeight: ratioW(196),
    paddingVertical: ratioW(24),
    paddingHorizontal: ratioW(16),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { textAlign: 'center', color: CommonColors.text1 },
  text: { marginTop: ratioW(16), textAlign: 'center', color: CommonColors.text2 },
  buttons: { marginTop: ratioW(24) },
});
