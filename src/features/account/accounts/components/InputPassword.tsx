import type { ComponentProps } from 'react';

import { FormField } from './FormField';

/** A field for a new password. The text is hidden until the learner presses the eye. */
export const InputPassword = (props: Omit<ComponentProps<typeof FormField>, 'placeholder'>) => (
  <FormField secureTextEntry placeholder={props.label} autoComplete="new-password" {...props} />
);
