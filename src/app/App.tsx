import { useEffect, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { loadFonts } from '#/platform/fonts';
import { startStore, store } from '#/store/store';

import { features } from './features';
import { StackNavigator } from './navigation/StackNavigator';
import { wire } from './wiring';

wire();
const restored = startStore([...features]);
loadFonts();

export function App() {
  const [isRestored, setRestored] = useState(false);

  useEffect(() => {
    void restored.then(() => setRestored(true));
  }, []);

  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <Provider store={store}>
        <SafeAreaProvider>{isRestored && <StackNavigator />}</SafeAreaProvider>
      </Provider>
    </GestureHandlerRootView>
  );
}
