import { Alert, AppState, type AlertButton } from 'react-native';

import { whileAsked } from '#/platform/input/system-question';

/** An alert that only goes with an answer. Until then the screen beneath it rests, and nothing else opens. */
export function ask(title: string, message: string, answers: AlertButton[]) {
  // Android loses one that opens while the app is away, and never tells of its end.
  if (AppState.currentState === 'background') return;
  void whileAsked(
    new Promise<void>((resolve) => {
      const buttons = answers.map(({ onPress, ...answer }) => ({
        ...answer,
        onPress() {
          resolve();
          onPress?.();
        },
      }));
      // Android closes it without an answer where another one opens.
      Alert.alert(title, message, buttons, { cancelable: false, onDismiss: resolve });
    }),
  );
}
