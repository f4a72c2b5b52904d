import { hitSlop } from '#/theme/sizes';

import { GlobalButton, type GlobalButtonProps } from './GlobalButton';

/** The standard button with a touch area that reaches beyond its edges. @public */
export const ButtonApp = (props: GlobalButtonProps) => (
  <GlobalButton hitSlop={hitSlop} {...props} />
);
