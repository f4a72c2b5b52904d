import type { ComponentProps } from 'react';

import { FormField } from './FormField';

/** A password that is being set. It starts hidden, and an eye shows it. */
export const InputPassword = (props: Omit<ComponentProps<typeof FormField>, 'placeholder'>) => (
  <FormField secureTextEntry placeholder={props.label} autoComplete="new-password" {...props} />
);
