import type { ComponentProps } from 'react';

import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { leaveScreen } from '#/components/ScreenContent';
import { useLeaveOnce } from '#/hooks/leave-once';
import { ratioW } from '#/theme/scale';

const BACK = <Icon name="arrow-left" size={ratioW(24)} />;

/** The top bar of the review screens, with a back arrow. */
export const BackHeader = (header: ComponentProps<typeof GlobalNewHeader>) => (
  <GlobalNewHeader iconLeft={BACK} onPressLeft={useLeaveOnce(leaveScreen)} {...header} />
);
