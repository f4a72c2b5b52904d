import { useImperativeHandle, useState, type Ref } from 'react';

import { Icon } from '#/components/graphics/Icon';
import { TouchShield } from '#/components/TapShield';
import { TipText } from '#/features/listening/listening-lessons/sheet/texts';
import { TipSheet } from '#/features/listening/listening-lessons/sheet/TipSheet';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface ModalTipLevelTestHandle {
  handleShow: () => void;
}

interface Props {
  ref: Ref<ModalTipLevelTestHandle>;
  /** Called when the learner presses the button to continue. */
  handleOnPress: () => void;
}

/** Tells a strong learner that harder questions follow. The screen beneath takes no presses meanwhile. */
export function ModalTipLevelTest({ ref, handleOnPress }: Props) {
  const [isShown, setShown] = useState(false);
  useImperativeHandle(ref, () => ({ handleShow: () => setShown(true) }), []);

  function goOn() {
    setShown(false);
    handleOnPress();
  }

  return (
    <>
      {isShown && <TouchShield />}
      <TipSheet
        isShown={isShown}
        isDimming
        icon={<Icon name="idea" size={ratioW(24)} color={CommonColors.yellow5} />}
        title="Tuyệt vời!"
        buttonText="Tiếp tục"
        onContinue={goOn}
      >
        <TipText text="Bạn đã làm rất tốt hãy thử sức với kiến thức nâng cao hơn một chút nhá!" />
      </TipSheet>
    </>
  );
}
