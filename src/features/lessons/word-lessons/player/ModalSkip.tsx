import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStopQuestion } from '#/components/modals/use-stop-question';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Choices } from '../steps/skip/Choices';
import { WordBox } from '../steps/skip/WordBox';

export interface ModalSkipHandle {
  onShow: () => void;
}

interface Props {
  ref?: Ref<ModalSkipHandle>;
  word?: string;
  wordVi?: string;
  subTitle?: string;
  /** Called when the dialog has closed after a yes. `onHidden` is called after every answer. */
  handleSkip: () => void;
  onHidden: () => void;
}

/** Asks whether to mark a word as known. */
export function ModalSkip({
  ref,
  word,
  wordVi,
  subTitle = 'Bạn có muốn đánh dấu từ này là đã thuộc không?',
  handleSkip,
  onHidden,
}: Props) {
  const question = useStopQuestion(() => {
    handleSkip();
    onHidden();
  }, onHidden);
  const { isVisible, ask, hide, stop: confirm } = question;
  useImperativeHandle(ref, () => ({ onShow: ask }));

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={hide} onHidden={question.onHidden}>
      <View style={styles.card}>
        <WordBox word={word} meaning={wordVi} />
        <Text size={20} weight="medium" style={styles.question}>
          {subTitle}
        </Text>
        <Choices onAccept={confirm} onDecline={hide} />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: ratioW(295),
    padding: ratioW(24),
    gap: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  question: { lineHeight: ratioW(28), color: CommonColors.gray1, textAlign: 'center' },
});
