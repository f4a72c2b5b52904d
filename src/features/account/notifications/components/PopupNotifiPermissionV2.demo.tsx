import { useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { handleShowPopupNotificationV2 } from '#/features/account/accounts/notification-prompt';

const TITLE = 'Lo lắng vì quên mất những kiến thức vừa học?';
const REASON =
  'Chúng mình sẽ gửi thông báo nhắc nhở học tập mỗi ngày để bạn nhanh chóng cải thiện tiếng Anh.';

export default function PopupNotifiPermissionV2Demo() {
  const [answers, setAnswers] = useState(0);
  const show = () =>
    handleShowPopupNotificationV2(TITLE, REASON, () => setAnswers((count) => count + 1));
  return (
    <>
      <GlobalButton isLinear text="Mở" onPress={show} />
      <Text>Đã quyết định {answers} lần</Text>
    </>
  );
}
