import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';

import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { useStopQuestion } from '#/components/modals/use-stop-question';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import type { StageItem } from '#/features/course/learn-feed/store/road';
import { MascotNotice } from '#/features/roads/communication-road/topics/MascotNotice';
import { GlobalVariable } from '#/services/global-variable';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { useSituationChoice } from './choose-situation';

const LOCKS = {
  IS_LOCK: {
    title: 'Chặng học bị khoá',
    description: 'Bạn cần học trên 50% bài học của chặng trước để mở khoá chặng này',
    button: 'Mình hiểu rồi',
  },
  IS_LOCK_ON_BOARD: {
    title: 'Tình huống bị khoá',
    description: 'Bạn cần hoàn thành tình huống \n<orange>Học tiếng Anh</orange> để mở khoá',
    button: 'Học ngay',
  },
} as const;

export type LockKind = keyof typeof LOCKS;

export interface PopupLockHandle {
  onShow: () => void;
  onHide: () => void;
}

interface Props {
  ref?: Ref<PopupLockHandle>;
  type: LockKind;
  /** The stage of the situation that was pressed. */
  arr?: StageItem;
}

/** How long the popup stays open if nobody closes it, in milliseconds. */
const STAYS = 5000;

/**
 * Explains why a stage or a situation is locked. If it is a situation, the button opens the situation that
 * unlocks it.
 */
export function PopupLock({ ref, type, arr }: Props) {
  const choose = useSituationChoice();
  const { title, description, button } = LOCKS[type];

  function goOn() {
    if (type === 'IS_LOCK' || !arr) return;
    if (GlobalVariable.accessToken) choose(arr, arr.situations?.[0]);
    else handleShowPopupRegister(SCREEN_NAME.STAGES_SCREEN);
  }

  const { isVisible, ask, hide, stop, onHidden } = useStopQuestion(goOn);
  useImperativeHandle(ref, () => ({ onShow: ask, onHide: hide }));

  const close = useEffectEvent(hide);
  useEffect(() => {
    if (!isVisible) return undefined;
    const timer = setTimeout(() => close(), STAYS);
    return () => clearTimeout(timer);
  }, [isVisible]);

  return (
    <ModalWindow
      isVisible={isVisible}
      backdropOpacity={0.6}
      onPressOutside={hide}
      onHidden={onHidden}
    >
      <MascotNotice
        pictureSize={ratioW(96)}
        title={title}
        text={
          <GlobalLookupHighlightText customLookup={SEMI_BOLD}>
            {description}
          </GlobalLookupHighlightText>
        }
        button={button}
        onPress={stop}
      />
    </ModalWindow>
  );
}

const SEMI_BOLD = { orange: { ...Fonts.BeVietnamProSemiBold, color: CommonColors.orange } };
