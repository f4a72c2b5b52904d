import { Alert } from 'react-native';

import { reloadScripts } from '../start-up/updates';

declare const ErrorUtils: {
  getGlobalHandler(): (error: Error, isFatal?: boolean) => void;
  setGlobalHandler(handler: (error: Error, isFatal?: boolean) => void): void;
};

/**
 * Calls `report` for an error that stops the app's JavaScript, then tells the learner and restarts the app.
 * In development, React Native's own error screen is shown instead.
 */
export function handleFatalErrors(report: (error: Error) => void) {
  if (__DEV__) return;
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    if (!isFatal) return;
    report(error);
    Alert.alert(
      'Đã có lỗi xảy ra!',
      `\n        Error: Fatal: ${error.name} ${error.message}`,
      [{ text: 'Ok', onPress: () => void reloadScripts() }],
      { cancelable: false },
    );
  });
}
