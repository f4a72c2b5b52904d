import type { ReactNode, RefObject } from 'react';
import {
  Keyboard,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextInput,
  type ViewStyle,
} from 'react-native';

import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { useFirstField } from '#/components/first-field';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Spinner } from '#/components/loaders/Spinner';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useSingleAction } from '#/hooks/single-action';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Props {
  title: string;
  onPressBack?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The button in the header that saves the form. */
  action?: { text: string; isReady: boolean; isBusy: boolean; onPress: () => void };
  /** The field that is focused when the screen opens. */
  field?: RefObject<TextInput | null>;
  /** Shown below the form. It stays visible above the keyboard while a long form scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A screen with a form. A tap beside the fields hides the keyboard. */
export function FormScreen({
  title,
  onPressBack = goBack,
  style,
  action,
  field,
  footer,
  children,
}: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  const firstField = useFirstField(field);
  const { singleAction } = useSingleAction();
  const right = action
    ? {
        iconRight: <HeaderAction {...action} />,
        labelRight: action.text,
        isRightDisabled: !action.isReady || action.isBusy,
        onPressRight: () => singleAction(action.onPress),
      }
    : {};

  return (
    <KeyboardRoom style={[styles.screen, { paddingBottom }]} {...firstField}>
      <GlobalNewHeader
        isShowLine
        title={title}
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={onPressBack}
        {...right}
      />
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.grown}
        >
          <TapSurface style={[styles.grown, styles.body, style]} onPress={() => Keyboard.dismiss()}>
            {children}
          </TapSurface>
        </ScrollView>
        {footer && <View style={styles.footer}>{footer}</View>}
      </GlobalErrorBoundries>
    </KeyboardRoom>
  );
}

const HeaderAction = ({ text, isReady, isBusy }: NonNullable<Props['action']>) =>
  isBusy ? (
    <Spinner size={20} color={CommonColors.green4} />
  ) : (
    <Text size={14} weight="semibold" style={isReady ? styles.ready : styles.notReady}>
      {text}
    </Text>
  );

const styles = StyleSheet.create({
  ready: { color: CommonColors.green4 },
  notReady: { color: CommonColors.B_W },
  screen: { flex: 1, backgroundColor: CommonColors.white },
  grown: { flexGrow: 1 },
  body: { paddingHorizontal: ratioW(24), cursor: 'auto' },
  footer: { paddingTop: ratioW(12), paddingHorizontal: ratioW(24) },
});
