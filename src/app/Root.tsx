import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLoadedComponent } from '#/hooks/loaded-component';

import { SplashScreen } from './splash/SplashScreen';

const loadApp = () => import('./App');

/**
 * Shows the splash at once, and above it the app as soon as that has loaded. The splash is removed when the
 * app has its first screen.
 */
export function Root() {
  const { Loaded: App, isFailed, retry } = useLoadedComponent(loadApp);
  const [hasScreen, setHasScreen] = useState(false);

  return (
    // Fills the page, so that the app shrinks with the page when the on-screen keyboard opens in a browser.
    <View style={styles.root}>
      {!hasScreen && <SplashScreen onRetry={isFailed ? retry : undefined} />}
      {App && (
        <View style={StyleSheet.absoluteFill}>
          <App onFirstScreen={() => setHasScreen(true)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
