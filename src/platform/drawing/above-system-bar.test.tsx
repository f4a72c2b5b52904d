import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { AboveSystemBar } from './above-system-bar.android';

const Foot = () => <View testID="foot" style={{ height: useSafeAreaInsets().bottom }} />;

it("leaves room for Android's own buttons once, whatever is inside", () => {
  render(
    <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 48, left: 0 }}>
      <AboveSystemBar>
        <Foot />
      </AboveSystemBar>
    </SafeAreaInsetsContext>,
  );
  expect(screen.getByTestId('foot')).toHaveStyle({ height: 0 });
  expect(screen.root).toHaveStyle({ paddingBottom: 48 });
});
