/*
 * Shows a bottom sheet with a yes-or-no question and reports the answer after it has closed. The
 * parent opens it through the ref's `onShow`, which clears the previous answer. Both buttons and a
 * press outside go through `give`, which stores the answer, tracks it and starts closing.
 * `onHidden` then reads the stored answer and picks the callback.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { StopOrStay } from '#/components/modals/StopOrStay';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

export interface ModalRatingHandle {
  onShow: () => void;
}

interface Props {
  ref?: Ref<ModalRatingHandle>;
  title?: string;
  subTitle?: string;
  txtButtonStop?: string;
  txtButtonContinue?: string;
  /** Called once the sheet has closed, if the learner has said that they like the app. */
  handleStop?: () => void;
  /** Called once the sheet has closed in any other case. */
  handleClose?: () => void;
}

type Answer = 'like_app' | 'dislike_app';

/** Asks a newcomer whether they like the app. */
export function ModalRating({ ref, handleStop, handleClose, ...texts }: Props) {
  const [isVisible, setVisible] = useState(false);
  const answer = useRef<Answer>(undefined);

  useImperativeHandle(ref, () => ({
    onShow() {
      // Without this reset, `give` would ignore every answer from the second showing on, and the
      // sheet would stay open.
      answer.current = undefined;
      setVisible(true);
    },
  }));

  function give(given: Answer) {
    // The first answer counts. A further press while the sheet is closing neither changes it nor
    // is tracked again.
    if (answer.current) return;
    answer.current = given;
    trackPress('video_onb', given);
    setVisible(false);
  }

  // The names cross over here: `onStay` gives `like_app`, which leads to `handleStop`, while
  // `onStop` and a press outside give `dislike_app`, which leads to `handleClose`.
  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      onPressOutside={() => give('dislike_app')}
      onHidden={() => (answer.current === 'like_app' ? handleStop : handleClose)?.()}
    >
      <Sheet {...texts} onAnswer={give} />
    </ModalWindow>
  );
}

/**
 * `ModalRating` passes its texts on as they came, so a missing or undefined one gets its default
 * here.
 */
function Sheet({
  title = 'Bạn có thích app The Lumora không?',
  subTitle = 'Cho chúng mình biết đánh giá của bạn nha',
  txtButtonStop = 'Học thêm',
  txtButtonContinue = 'Thích',
  onAnswer,
}: Pick<Props, 'title' | 'subTitle' | 'txtButtonStop' | 'txtButtonContinue'> & {
  onAnswer: (answer: Answer) => void;
}) {
  const { paddingBottom } = useSafeAreaPadding();
  return (
    <View style={[styles.sheet, { paddingBottom: paddingBottom + ratioW(24) }]}>
      <Text accessibilityRole="header" size={17} weight="semibold" style={styles.title}>
        {title}
      </Text>
      <Text size={14} style={styles.subTitle}>
        {subTitle}
      </Text>
      <StopOrStay
        stop={txtButtonStop}
        stay={txtButtonContinue}
        onStop={() => onAnswer('dislike_app')}
        onStay={() => onAnswer('like_app')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    paddingTop: ratioW(24),
    paddingHorizontal: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { lineHeight: ratioW(26), color: CommonColors.text1, textAlign: 'center' },
  subTitle: {
    marginTop: ratioW(8),
    marginBottom: ratioW(24),
    lineHeight: ratioW(22),
    color: CommonColors.text2,
    textAlign: 'center',
  },
});
