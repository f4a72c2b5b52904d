import { GlobalButton } from '#/components/buttons/GlobalButton';
import { POPUP_TYPE } from '#/constants/server-codes';

import { showSpeakLimit } from './speak-limit';

const texts = {
  title: 'Bạn đã nói đủ 30 câu hôm nay',
  description: 'Nghỉ một chút, mai mình luyện tiếp nhé!',
  button: 'Hẹn mai gặp lại',
};

export default function PopupMotivationDemo() {
  return (
    <>
      <GlobalButton isLinear text="Hết lượt nói" onPress={() => showSpeakLimit()} />
      <GlobalButton
        isLinear
        text="Hết lượt, lời của máy chủ"
        onPress={() => showSpeakLimit({ popup_type: POPUP_TYPE.MOTIVATE, data: texts })}
      />
      <GlobalButton
        isLinear
        text="Hết lượt của khách"
        onPress={() => showSpeakLimit({ popup_type: POPUP_TYPE.SIGN_UP, data: texts })}
      />
    </>
  );
}
