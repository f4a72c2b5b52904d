import { StatusBar } from 'expo-status-bar';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { WindowHost } from '#/components/windows/WindowHost';
import { AboveSystemBar } from '#/platform/drawing/above-system-bar';
import { loadFonts } from '#/platform/drawing/fonts';
import { keepListsPrompt } from '#/platform/drawing/prompt-lists';
import { GestureRoot } from '#/platform/input/gestures';
import { KeyboardRoot } from '#/platform/input/keyboard-room';
import { getFirstRoot, subscribeToFirstRoot } from '#/services/navigation';
import { startStore, store } from '#/store/store';

import { features } from './mounted';
import { StackNavigator } from './navigation/StackNavigator';
import { GlobalNoInternet } from './overlays/connection/GlobalNoInternet';
import { GlobalPing } from './overlays/connection/GlobalPing';
import { ScreenRoom } from './overlays/connection/ScreenRoom';
import { GroupModal } from './overlays/GroupModal';
import { Messages } from './overlays/Messages';
import { useAppServices, watchForCrashes } from './services';
import { LaunchPicture } from './splash/LaunchPicture';
import { SplashScreen } from './splash/SplashScreen';
import { wire } from './wiring';

wire();
watchForCrashes();
loadFonts();
keepListsPrompt();
const restored = startStore([...features]);

/** The root of the app: its providers, the screens, and what floats above them. */
export default function App() {
  const [isRestored, setRestored] = useState(false);

  const hasScreen = useSyncExternalStore(subscribeToFirstRoot, getFirstRoot) !== undefined;

  useAppServices();
  useEffect(() => {
    void restored.then(() => setRestored(true));
  }, []);

  // Not a suspended draw: the toolkit would hold the app back for a third of a second after it.
  if (!isRestored) return <LaunchPicture />;

  return (
    <GestureRoot>
      <Provider store={store}>
        <SafeAreaProvider>
          <KeyboardRoot>
            <AboveSystemBar>
              <WindowHost messages={<Messages />}>
                <StatusBar style="dark" />
                <ScreenRoom>{hasScreen ? <StackNavigator /> : <SplashScreen />}</ScreenRoom>
                <GlobalPing />
                <GlobalNoInternet />
                <GroupModal hasScreen={hasScreen} />
              </WindowHost>
            </AboveSystemBar>
          </KeyboardRoot>
        </SafeAreaProvider>
      </Provider>
    </GestureRoot>
  );
}
