/*
 * Asks, in a dialog over the lesson, whether to mark a word as known. The owner opens it through
 * the ref; the state of the question lives in `useStopQuestion`, which also holds the callbacks
 * back until the window reports that it has gone. A yes leads to `handleSkip` and then `onHidden`,
 * while a no leads to `onHidden` alone.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePausedPlayers } from '#/components/modals/pause-players';
import { useStopQuestion } from '#/components/modals/use-stop-question';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Choices } from '../steps/skip/Choices';

export interface ModalSkipHandle {
  onShow: () => void;
}

interface Props {
  ref?: Ref<ModalSkipHandle>;
  word?: string;
  wordVi?: string;
  subTitle?: string;
  /** Both run when the dialog has gone, this one only after a yes. */
  handleSkip: () => void;
  /**
   * Runs after either answer, so it suits whatever must happen once the dialog is away.
   */
  onHidden: () => void;
}

/** Asks whether a word is known for good. */
export function ModalSkip({
  ref,
  word,
  wordVi,
  subTitle = 'Bạn có muốn đánh dấu từ này là đã thuộc không?',
  handleSkip,
  onHidden,
}: Props) {
  // The first callback serves a yes, the second a plain closing. The yes branch therefore calls
  // `onHidden` itself, after `handleSkip`.
  const question = useStopQuestion(() => {
    handleSkip();
    onHidden();
  }, onHidden);
  const { isVisible, ask, hide, stop: confirm } = question;
  // Players are held paused for as long as the question is visible.
  usePausedPlayers(isVisible);
  useImperativeHandle(ref, () => ({ onShow: ask }));

  // A press outside counts as a no. The window's `onHidden` must reach the question, since the
  // answer's callbacks wait for it.
  return (
    <ModalWindow isVisible={isVisible} onPressOutside={hide} onHidden={question.onHidden}>
      <View style={styles.card}>
        <View style={styles.box}>
          <Text size={24} weight="semibold" style={styles.word}>
            {word}
          </Text>
          {!!wordVi && (
            <Text size={16} style={styles.meaning}>
              {wordVi}
            </Text>
          )}
        </View>
        <Text size={20} weight="medium" style={styles.question}>
          {subTitle}
        </Text>
        <Choices onAccept={confirm} onDecline={hide} />
      </View>
    </ModalWindow>
  );
}

/**
 * `as const` keeps `'center'` a literal type, which the text style requires, instead of widening
 * it to string.
 */
const centred = { textAlign: 'center', color: CommonColors.gray1 } as const;

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: ratioW(295),
    padding: ratioW(24),
    gap: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  box: {
    padding: ratioW(24),
    gap: ratioW(4),
    borderRadius: ratioW(17),
    backgroundColor: CommonColors.white1,
  },
  word: { ...centred, lineHeight: ratioW(32) },
  meaning: { ...centred, lineHeight: ratioW(24) },
  question: { ...centred, lineHeight: ratioW(28) },
});
