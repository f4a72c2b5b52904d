import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton, type GlobalButtonProps } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Props extends Pick<GlobalButtonProps, 'text' | 'onPress' | 'disabled' | 'isLoading'> {
  /** A second button, left of the main one. */
  second?: GlobalButtonProps | false;
  /** Anything else in the row, left of the buttons. */
  beside?: ReactNode;
  /** Shown below the buttons. */
  children?: ReactNode;
}

/** The footer of screens that show a result, with the way on. A list may scroll beneath it. */
export function ResultFooter({ second, beside, children, ...button }: Props) {
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(children ? 4 : 20) }]}>
      <View style={styles.row}>
        {beside}
        {second && (
          <PaleButton {...second} containerStyle={[styles.button, second.containerStyle]} />
        )}
        <GlobalButton
          isLinear
          useShadow
          colorLoading={CommonColors.white}
          containerStyle={styles.button}
          {...button}
        />
      </View>
      {children}
    </View>
  );
}

/** Places a footer over the bottom of the screen. */
export const overList = { position: 'absolute', left: 0, right: 0, bottom: 0 } as const;

const styles = StyleSheet.create({
  footer: {
    paddingTop: ratioW(12),
    paddingHorizontal: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  row: { flexDirection: 'row', gap: ratioW(12) },
  button: { flex: 1 },
});
