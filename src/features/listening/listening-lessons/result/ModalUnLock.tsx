import { useRef } from 'react';

import { ModalApp } from '#/components/modals/ModalApp';
import { SCREEN_NAME } from '#/constants/route-names';
import { openLearnHome, popTo } from '#/services/navigation';
import type { Id } from '#/utils/id';

import type { ListenFinishResult } from '../records';
import { getTitleButtonNext, isLowest } from './news-texts';

interface Props {
  isVisible: boolean;
  onHide: () => void;
  data: ListenFinishResult;
  /** The stage of the lesson. */
  stageId?: Id;
  /**
   * Called when one of the buttons has been pressed and the window has closed. `next` leads where the
   * learner wants to go. It is absent if they stay in their stage.
   */
  handleStop: (next?: () => void) => void;
}

/** Tells the learner that their stage is too easy or too hard, and offers what suits them better. */
export function ModalUnLock({ isVisible, onHide, data, stageId, handleStop }: Props) {
  const pressed = useRef<'primary' | 'secondary'>(undefined);
  const { primary, secondary } = getTitleButtonNext(data, stageId);

  const press = (button: typeof pressed.current) => () => {
    if (!pressed.current) pressed.current = button;
    onHide();
  };

  function handleTryNow() {
    if (!data.is_stage_up && isLowest(stageId)) {
      openLearnHome();
    } else {
      // `popTo` also closes the current screen, so that the learner can't come back to it.
      popTo(SCREEN_NAME.LIST_LISTEN_SCREEN, { stageId: data.focus_stage_id });
    }
  }

  function onHidden() {
    const button = pressed.current;
    pressed.current = undefined;
    if (button === 'primary') handleStop(handleTryNow);
    if (button === 'secondary') handleStop();
  }

  return (
    <ModalApp
      isVisible={isVisible}
      titleModal={data.focus_stage_title ?? ''}
      contentModal={data.focus_stage_content ?? ''}
      tBtnSubmit={primary}
      onSubmit={press('primary')}
      tBtnCancel={secondary}
      btnCancelProps={{ onPress: press('secondary') }}
      modalProps={{ backdropOpacity: 0.6, onPressOutside: onHide, onBack: onHide, onHidden }}
    />
  );
}
