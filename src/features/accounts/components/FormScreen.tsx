import { useIsFocused } from '@react-navigation/native';
import { useEffect, type ReactNode, type RefObject } from 'react';
import {
  Keyboard,
  KeyboardAvoidingView,
  Platform,
  Pressable,
  StyleSheet,
  type TextInput,
} from 'react-native';

import { GlobalErrorBoundries } from '#/components/GlobalErrorBoundries';
import { GlobalNewHeader } from '#/components/GlobalNewHeader';
import { Icon } from '#/components/Icon';
import { Text } from '#/components/Text';
import { useSettled } from '#/hooks/settled';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

interface Props {
  title: string;
  onPressBack?: () => void;
  /** Takes the keyboard whenever the screen has come to rest in front. */
  field?: RefObject<TextInput | null>;
  children: ReactNode;
}

/** Around every form about the account. A tap beside the fields puts the keyboard away. */
export function FormScreen({ title, onPressBack = goBack, field, children }: Props) {
  const isFocused = useIsFocused();
  const isSettled = useSettled(isFocused);
  const { paddingBottom } = useSafeAreaPadding();

  useEffect(() => {
    if (isSettled) field?.current?.focus();
  }, [isSettled, field]);
  useEffect(() => {
    if (!isFocused) Keyboard.dismiss();
  }, [isFocused]);

  return (
    <KeyboardAvoidingView
      style={[styles.screen, { paddingBottom }]}
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
    >
      <GlobalNewHeader
        isShowLine
        title={title}
        iconLeft={<Icon name="arrow-left" />}
        onPressLeft={onPressBack}
      />
      <GlobalErrorBoundries fallBackComponent={Broken}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={styles.body}
          onPress={() => Keyboard.dismiss()}
        >
          {children}
        </Pressable>
      </GlobalErrorBoundries>
    </KeyboardAvoidingView>
  );
}

export const Broken = () => (
  <Text style={styles.broken}>Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé.</Text>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  body: { flex: 1, paddingHorizontal: ratioW(24), cursor: 'auto' },
  broken: {
    ...Fonts.BeVietnamProBold,
    padding: ratioW(24),
    fontSize: ratioW(16),
    textAlign: 'center',
    color: CommonColors.text1,
  },
});
