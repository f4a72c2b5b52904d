import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useSyncExternalStore, type ReactNode, type RefObject } from 'react';
import { Keyboard, ScrollView, StyleSheet, type TextInput } from 'react-native';

import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Icon } from '#/components/graphics/Icon';
import { TapSurface } from '#/components/Pressable';
import { getWindows, subscribeToWindows } from '#/components/windows/window-stack';
import { useSettled } from '#/hooks/settled';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

/** The field gets the keyboard once each time the screen has come to rest in front. */
function useFirstField(field?: RefObject<TextInput | null>) {
  const isFocused = useIsFocused();
  // Until it has gone, a window that led here keeps browsers from giving the focus away.
  const isCovered = useSyncExternalStore(subscribeToWindows, () => getWindows().length > 0);
  const isSettled = useSettled(isFocused && !isCovered);
  const isDue = useRef(true);

  useEffect(() => {
    if (!isSettled || !isDue.current) return;
    isDue.current = false;
    field?.current?.focus();
  }, [isSettled, field]);

  useEffect(() => {
    if (isFocused) return;
    isDue.current = true;
    Keyboard.dismiss();
  }, [isFocused]);
}

interface Props {
  title: string;
  onPressBack?: () => void;
  /** Where the learner begins to type. */
  field?: RefObject<TextInput | null>;
  children: ReactNode;
}

/** Around every form about the account. A tap beside the fields puts the keyboard away. */
export function FormScreen({ title, onPressBack = goBack, field, children }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  useFirstField(field);

  return (
    <KeyboardRoom style={[styles.screen, { paddingBottom }]}>
      <GlobalNewHeader
        isShowLine
        title={title}
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={onPressBack}
      />
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.grown}
        >
          <TapSurface style={[styles.grown, styles.body]} onPress={() => Keyboard.dismiss()}>
            {children}
          </TapSurface>
        </ScrollView>
      </GlobalErrorBoundries>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  grown: { flexGrow: 1 },
  body: { paddingHorizontal: ratioW(24), cursor: 'auto' },
});
