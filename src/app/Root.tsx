import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLoadedComponent } from '#/hooks/loaded-component';
import { reloadScripts } from '#/platform/start-up/updates';

import { SplashScreen } from './splash/SplashScreen';

const loadApp = () => import('./App');

let isMounted = false;

/**
 * After a change of the phone's display size, Android mounts the app a second time, and only then removes the
 * first one. The layout doesn't fit any more, so the scripts start again. Returns whether this is the second
 * one. It must do nothing else: a link that it took would be lost with the scripts.
 */
function useSecondMount() {
  const [isSecond, setSecond] = useState(() => isMounted);
  useEffect(() => {
    if (isSecond) {
      // If they can't, an app with the old layout is better than none.
      void reloadScripts().catch(() => setSecond(false));
      return undefined;
    }
    isMounted = true;
    return () => {
      isMounted = false;
    };
  }, [isSecond]);
  return isSecond;
}

/**
 * Shows the splash at once, and above it the app as soon as that has loaded. The splash is removed when the
 * app has its first screen.
 */
export function Root() {
  const isSecond = useSecondMount();
  const { Loaded: App, isFailed, retry } = useLoadedComponent(loadApp);
  const [hasScreen, setHasScreen] = useState(false);

  return (
    // Fills the page, so that the app shrinks with the page when the on-screen keyboard opens in a browser.
    <View style={styles.root}>
      {!hasScreen && <SplashScreen onRetry={isFailed ? retry : undefined} />}
      {App && !isSecond && (
        <View style={StyleSheet.absoluteFill}>
          <App onFirstScreen={() => setHasScreen(true)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
