import { useRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ClubCard } from './ClubCard';
import { CornerCross } from './CornerCross';

interface Choice {
  text: string;
  /** Called after the popup has closed. */
  onChosen?: () => void;
}

interface Props {
  isVisible: boolean;
  title: ReactNode;
  /** Shown between the title and the text. Defaults to a picture of Quibo, the mascot. */
  picture?: ReactNode;
  text?: ReactNode;
  /** One or two buttons, the main one first. */
  choices: readonly [Choice, Choice?];
  /** Shows a cross in the corner. Pressing it picks the last choice, as the phone's Back button does. */
  hasCross?: boolean;
  /**
   * Disables the phone's Back button. Set this if the last choice mustn't be picked by accident, such as
   * leaving a room.
   */
  isFirm?: boolean;
  onClose: () => void;
}

/** A popup in which the club tells the learner something, such as why they can't enter a room. */
export function ClubNotice({
  isVisible,
  title,
  picture,
  text,
  choices,
  hasCross = false,
  isFirm = false,
  onClose,
}: Props) {
  const chosen = useRef<Choice>(undefined);
  const [first, second] = choices;

  const choose = (choice: Choice) => {
    chosen.current = choice;
    onClose();
  };

  const dismiss = () => choose(second ?? first);

  const onHidden = () => {
    const choice = chosen.current;
    chosen.current = undefined;
    choice?.onChosen?.();
  };

  return (
    <ModalWindow isVisible={isVisible} onBack={isFirm ? undefined : dismiss} onHidden={onHidden}>
      <ClubCard>
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
          {title}
        </Text>
        {picture ?? <Image source={Images.try_again} style={styles.mascot} aria-hidden />}
        {!!text && (
          <Text size={16} style={styles.text}>
            {text}
          </Text>
        )}
        <GlobalButton
          isLinear
          text={first.text}
          containerStyle={[styles.button, styles.first]}
          wrapBtn={styles.fill}
          textStyle={styles.label}
          onPress={() => choose(first)}
        />
        {second && (
          <GlobalButton
            text={second.text}
            containerStyle={[styles.button, styles.second]}
            wrapBtn={styles.fill}
            textStyle={[styles.label, styles.green]}
            onPress={() => choose(second)}
          />
        )}
        {hasCross && <CornerCross onPress={dismiss} />}
      </ClubCard>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: ratioW(30), textAlign: 'center' },
  mascot: { width: ratioW(112), height: ratioW(112), marginTop: ratioW(12) },
  text: {
    marginTop: ratioW(12),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.gray12,
  },
  button: { width: ratioW(252) },
  first: { marginTop: ratioW(24) },
  second: { marginTop: ratioW(8), marginBottom: -ratioW(8) },
  fill: { paddingHorizontal: ratioW(8) },
  label: { fontSize: ratioW(20) },
  green: { color: CommonColors.jade_green },
});
