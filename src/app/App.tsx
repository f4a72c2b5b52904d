/*
 * Starts the app's services on import, then renders the root once the stored state is back.
 * Restoring leads to `startUp`, and the navigator waits until navigation has a first root. From
 * then on the screens are mounted and the caller is told that the splash can go.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { WindowHost } from '#/components/windows/WindowHost';
import { AboveSystemBar } from '#/platform/drawing/above-system-bar';
import { declareFonts } from '#/platform/drawing/fonts';
import { watchMotion } from '#/platform/drawing/motion';
import { keepListsPrompt } from '#/platform/drawing/prompt-lists';
import { GestureRoot } from '#/platform/input/gestures';
import { KeyboardRoot } from '#/platform/input/keyboard-room';
import { startAudio } from '#/platform/playback/sound';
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
import { startUp } from './splash/start-up';
import { wire } from './wiring';

// These calls run once, when the module is loaded, and so before any component renders.
wire();
watchForCrashes();
declareFonts();
watchMotion();
startAudio();
keepListsPrompt();
/**
 * Kept outside the component, so that mounting it again waits for the same restoring and doesn't
 * start another.
 */
const restored = startStore([...features]);

interface Props {
  /** Called when the app has a first screen, and no longer needs the splash. */
  onFirstScreen: () => void;
}

/** The root of the app: its providers, the screens, and what floats above them. */
export default function App({ onFirstScreen }: Props) {
  const [isRestored, setRestored] = useState(false);

  // The first root lives outside React. Subscribing to it renders the app again as soon as it is
  // set.
  const hasScreen = useSyncExternalStore(subscribeToFirstRoot, getFirstRoot) !== undefined;
  // Calls the latest `onFirstScreen` without being a dependency, so a new function from the parent
  // doesn't report the first screen again.
  const tellFirstScreen = useEffectEvent(onFirstScreen);

  useAppServices();
  useEffect(() => {
    void restored.then(() => {
      setRestored(true);
      // Starts before the rest of the app has rendered, so that the server can answer meanwhile.
      void startUp();
    });
  }, []);
  useEffect(() => {
    if (hasScreen) tellFirstScreen();
  }, [hasScreen]);

  // This has to stay below the hooks, which must run in every render. The effects above also run
  // while nothing is drawn, and one of them brings the restored state.
  if (!isRestored) return null;

  // The ping, the notice of a lost connection and the modals are mounted before there is a screen,
  // so they don't depend on the navigator. Everything here sits inside the store's provider, which
  // is why nothing is rendered before the state is restored.
  return (
    <GestureRoot>
      <Provider store={store}>
        <SafeAreaProvider>
          <KeyboardRoot>
            <AboveSystemBar isClear={!hasScreen}>
              <WindowHost messages={<Messages />}>
                <ScreenRoom>
                  {hasScreen && (
                    <>
                      <StatusBar style="dark" />
                      <StackNavigator />
                    </>
                  )}
                </ScreenRoom>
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
