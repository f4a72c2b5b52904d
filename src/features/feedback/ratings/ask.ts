import { Alert, type AlertButton } from 'react-native';

import { whileAsked } from '#/platform/input/system-question';

/** An alert that only goes with an answer. Until then the screen beneath it rests, and nothing else opens. */
export const ask = (title: string, message: string, answers: AlertButton[]) =>
  void whileAsked(
    new Promise<void>((resolve) => {
      const buttons = answers.map(({ onPress, ...answer }) => ({
        ...answer,
        onPress() {
          resolve();
          onPress?.();
        },
      }));
      Alert.alert(title, message, buttons, { cancelable: false });
    }),
  );
