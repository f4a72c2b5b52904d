import { useState, type ComponentProps } from 'react';

import { caretAfterTyping } from '#/platform/input/caret';
import { groupText } from '#/utils/texts';

import { FormField } from './FormField';

interface Props extends Omit<ComponentProps<typeof FormField>, 'value'> {
  /** The number without spaces. */
  value: string;
}

const inGroups = (phone: string) => groupText(phone, [4, 3, 3]);

/** Shows a phone number in groups, as in "0912 345 678", but passes it on without the spaces. */
export function LoginPhoneField({ value, ...props }: Props) {
  const [selection, setSelection] = useState<{ start: number; end: number }>();

  return (
    <FormField
      keyboardType="phone-pad"
      autoComplete="username"
      value={inGroups(value)}
      selection={selection}
      onChange={(event) => setSelection(caretAfterTyping(event, inGroups))}
      {...props}
    />
  );
}
