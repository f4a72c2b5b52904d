import { useRef } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';

import { CreateOwnLessonModal, type OwnLessonHandle } from './CreateOwnLessonModal';

export default function CreateOwnLessonModalDemo() {
  const modal = useRef<OwnLessonHandle>(null);
  return (
    <>
      <GlobalButton isLinear text="Mở" onPress={() => modal.current?.show()} />
      <CreateOwnLessonModal ref={modal} />
    </>
  );
}
