import { render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonColors } from '#/theme/colors';

import { AboveSystemBar } from './above-system-bar.android';

const Foot = () => <View testID="foot" style={{ height: useSafeAreaInsets().bottom }} />;

const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 48, left: 0 }}>
    {children}
  </SafeAreaInsetsContext>
);

it("leaves room for Android's navigation buttons only once", () => {
  render(
    <AboveSystemBar>
      <Foot />
    </AboveSystemBar>,
    { wrapper },
  );
  expect(screen.getByTestId('foot')).toHaveStyle({ height: 0 });
  expect(screen.root).toHaveStyle({ paddingBottom: 48 });
});

it('lets the splash show through until there is a screen', () => {
  const ground = { backgroundColor: CommonColors.white };
  const { rerender } = render(<AboveSystemBar isClear>{null}</AboveSystemBar>, { wrapper });
  expect(screen.root).not.toHaveStyle(ground);
  rerender(<AboveSystemBar>{null}</AboveSystemBar>);
  expect(screen.root).toHaveStyle(ground);
});
