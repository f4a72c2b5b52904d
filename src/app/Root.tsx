import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLoadedComponent } from '#/hooks/loaded-component';

import { SplashScreen } from './splash/SplashScreen';

const loadApp = () => import('./App');

/** The splash stands from the first moment on, and beneath the app until that has a screen of its own. */
export function Root() {
  const { Loaded: App, isFailed, retry } = useLoadedComponent(loadApp);
  const [hasScreen, setHasScreen] = useState(false);

  return (
    // The app is as large as this view, which shrinks when a keyboard covers the page.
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
