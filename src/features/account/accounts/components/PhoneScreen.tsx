import { useRef, type ComponentProps } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';

import type { PhoneForm } from '../forms/phone-form';
import { FormField } from './FormField';
import { FormFooter } from './FormFooter';
import { FormScreen } from './FormScreen';
import { PopupRequestOtp } from './PopupRequestOtp';

interface Props extends Pick<ComponentProps<typeof FormFooter>, 'elsewhere'> {
  title: string;
  onPressBack?: () => void;
  label: string;
  placeholder: string;
  onFocus?: () => void;
  form: PhoneForm;
  handleContinue: () => void;
}

/**
 * The screen on which the learner enters their phone number, and chooses how a one-time code is sent to it.
 */
export function PhoneScreen({
  title,
  onPressBack,
  form,
  handleContinue,
  elsewhere,
  ...fieldProps
}: Props) {
  const field = useRef<TextInput>(null);

  return (
    <FormScreen title={title} onPressBack={onPressBack} field={field}>
      <FormField
        {...fieldProps}
        ref={field}
        value={form.phone}
        onChangeText={form.changePhone}
        editable={!form.isBusy}
        error={form.error}
        iconError={<Icon name="alert" size={20} color={CommonColors.red5} />}
        keyboardType="phone-pad"
        // Fills in the number without its country code, because a number with "+84" isn't accepted.
        autoComplete="tel-national"
        textContentType="telephoneNumber"
        returnKeyType="done"
        inputStyle={!!form.error && styles.wrong}
        onSubmitEditing={form.canContinue ? handleContinue : undefined}
      />
      <FormFooter
        text="Tiếp tục"
        isBusy={form.isBusy}
        isReady={form.canContinue}
        onPress={handleContinue}
        elsewhere={elsewhere}
      />
      <PopupRequestOtp {...form.chooser} />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  wrong: { color: CommonColors.red5 },
});
