import { Alert, AppState, type AlertButton } from 'react-native';

import { whileAsked } from '#/platform/input/system-question';

/**
 * Shows an alert that the learner can only close with an answer. Until then the screen below is paused, and
 * no other window opens.
 */
export function ask(title: string, message: string, answers: AlertButton[]) {
  // Android loses an alert that opens in the background, and never reports that it has closed. The app would
  // stay paused.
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
      // Android closes an alert without an answer if another one opens.
      Alert.alert(title, message, buttons, { cancelable: false, onDismiss: resolve });
    }),
  );
}
