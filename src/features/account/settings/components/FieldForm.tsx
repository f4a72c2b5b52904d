import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { FormField } from '#/features/account/accounts/components/FormField';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

interface Props extends Omit<ComponentProps<typeof FormField>, 'label' | 'onPressIcon'> {
  title: string;
  /** Clears the field. Without this callback, there is no icon for that. */
  onClear?: () => void;
}

/** A field of the learner's profile or password, with a small label above it. */
export const FieldForm = ({ title, onClear, error, ...props }: Props) => (
  <FormField
    label={title}
    accessibilityLabel={title}
    labelStyle={[styles.title, !!error && styles.wrong]}
    error={error}
    removeSpaceInput={false}
    iconActive={onClear && <Icon name="x-circle" size={20} color={CommonColors.B_W} />}
    iconError={onClear && <Icon name="x-circle" size={20} color={CommonColors.red5} />}
    onPressIcon={onClear}
    {...props}
  />
);

const styles = StyleSheet.create({
  title: { ...Fonts.BeVietnamProRegular, fontSize: 12, color: CommonColors.gray4 },
  wrong: { color: CommonColors.red5 },
});
