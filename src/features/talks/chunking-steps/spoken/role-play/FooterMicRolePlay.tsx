import type { Ref } from 'react';

import { trackPress } from '#/services/tracking';

import { MicComponentRolePlay } from '../buttons/MicComponentRolePlay';
import type { JudgedMicHandle } from '../buttons/use-judged-take';

interface Props {
  micRef: Ref<JudgedMicHandle>;
  onRecordFinish: (uri: string) => void;
  onClickWithout: () => void;
}

export const FooterMicRolePlay = ({ micRef, ...props }: Props) => (
  <MicComponentRolePlay
    {...props}
    ref={micRef}
    onMicPressCustom={() => trackPress('role_play_1', 'role_play_1_mic')}
  />
);
