import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Choice {
  text: string;
  /** Runs once the notice has gone. */
  onChosen?: () => void;
}

interface Props {
  isVisible: boolean;
  title: string;
  text: string;
  /** The first one leads on, another one away. */
  choices: readonly [Choice, Choice?];
  onClose: () => void;
}

/** Tells the learner why it doesn't go on, and what they can do. */
export function ClubNotice({ isVisible, title, text, choices, onClose }: Props) {
  const chosen = useRef<Choice>(undefined);
  const [first, second] = choices;

  const choose = (choice: Choice) => {
    chosen.current = choice;
    onClose();
  };

  const onHidden = () => {
    const choice = chosen.current;
    chosen.current = undefined;
    choice?.onChosen?.();
  };

  return (
    <ModalWindow isVisible={isVisible} animation="slide" backdropOpacity={0.6} onHidden={onHidden}>
      <View style={styles.card}>
        <Text accessibilityRole="header" size={20} weight="bold" style={styles.title}>
          {title}
        </Text>
        <Text size={14} style={styles.text}>
          {text}
        </Text>
        <GlobalButton
          isLinear
          text={first.text}
          containerStyle={styles.button}
          onPress={() => choose(first)}
        />
        {second && (
          <GlobalButton
            text={second.text}
            containerStyle={styles.button}
            textStyle={styles.other}
            onPress={() => choose(second)}
          />
        )}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(327),
    alignItems: 'center',
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { textAlign: 'center', color: CommonColors.blue1 },
  text: { marginTop: ratioW(12), marginBottom: ratioW(24), textAlign: 'center' },
  button: { width: ratioW(252) },
  other: { color: CommonColors.jade_green },
});
