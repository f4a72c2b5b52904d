/*
 * Shows the outcome of the question in a heading and a text, with one or two buttons below. It
 * keeps no state: the parent passes in the outcome and handles both buttons. Exactly one button is
 * highlighted in each case. After a wrong answer it is the subtitles, after a right one the
 * dubbing, and once `isEndSub` is true only the dubbing button is left, highlighted whatever the
 * answer was.
 */
import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

interface Props {
  isRight: boolean;
  /** Whether the learner has also watched the film with Vietnamese subtitles. */
  isEndSub: boolean;
  onShowSub: () => void;
  onDub: () => void;
}

/** Says whether the learner's answer was right, and offers what to do next. */
export const Exactly = ({ isRight, isEndSub, onShowSub, onDub }: Props) => (
  <>
    <Text size={20} weight="bold" style={[styles.text, isRight ? styles.right : styles.wrong]}>
      {isRight ? 'Thật không thể tin được!' : 'Tiếc ghê 😥'}
    </Text>
    <Text size={16} style={styles.text}>
      {isRight
        ? 'Bạn đã hoàn hành thử thách\nTiếp tục chinh phục video này nhé!'
        : 'Bạn chưa trả lời đúng câu hỏi rồi\nBạn có muốn xem lại video không?'}
    </Text>
    {!isEndSub && (
      <Choice text="Xem lại phụ đề Anh - Việt" isHighlighted={!isRight} onPress={onShowSub} />
    )}
    <Choice text="Luyện tập lồng tiếng" isHighlighted={isRight || isEndSub} onPress={onDub} />
  </>
);

interface ChoiceProps {
  text: string;
  isHighlighted: boolean;
  onPress: () => void;
}

/**
 * Takes `isHighlighted` out and passes only the text and the handler on to the button.
 */
const Choice = ({ isHighlighted, ...button }: ChoiceProps) =>
  isHighlighted ? <GlobalButton isLinear {...button} /> : <PaleButton isGrey {...button} />;

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  right: { color: CommonColors.green4 },
  wrong: { color: CommonColors.red3 },
});
