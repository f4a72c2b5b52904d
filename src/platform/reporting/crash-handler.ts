import { Alert } from 'react-native';

import { reloadScripts } from '../start-up/updates';

declare const ErrorUtils: {
  getGlobalHandler(): (error: Error, isFatal?: boolean) => void;
  setGlobalHandler(handler: (error: Error, isFatal?: boolean) => void): void;
};

/**
 * Calls `report` for an error that ends the app's scripts, tells the learner and starts over. In
 * development the toolkit's own error screen stays in place.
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
