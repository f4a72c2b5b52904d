/*
 * Binds a phone form to a labelled field: the form supplies the number, its error and whether it
 * is busy, and each change goes back through `changePhone`. While the form is busy the number
 * can't be edited.
 */
import type { Ref } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import { Icon } from '#/components/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { PhoneForm } from '../forms/phone-form';
import { FormField } from './FormField';

interface Props {
  ref: Ref<TextInput>;
  label: string;
  placeholder: string;
  form: PhoneForm;
  onFocus?: () => void;
  /** The keyboard's done key; it does nothing while the form can't go on. */
  onDone: () => void;
}

/**
 * `onDone` is kept out of the spread, so it reaches the input only as `onSubmitEditing`, and only
 * while `canContinue` holds.
 */
export const PhoneField = ({ form, onDone, ...props }: Props) => (
  <FormField
    {...props}
    value={form.phone}
    onChangeText={form.changePhone}
    editable={!form.isBusy}
    error={form.error}
    iconError={<Icon name="alert" size={20} color={CommonColors.red5} />}
    keyboardType="phone-pad"
    autoComplete="tel"
    returnKeyType="done"
    inputStyle={!!form.error && styles.wrong}
    onSubmitEditing={form.canContinue ? onDone : undefined}
  />
);

const styles = StyleSheet.create({
  wrong: { paddingRight: ratioW(32), color: CommonColors.red5 },
});
