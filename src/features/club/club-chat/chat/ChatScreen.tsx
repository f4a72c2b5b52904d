import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen, type ScreenProps } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { goBack } from '#/services/navigation';

const ChatScreen = ({ userInfo }: ScreenProps<typeof SCREEN_NAME.CHAT_SCREEN, ['userInfo']>) => (
  <GlobalNewHeader
    iconLeft={<Icon name="arrow-left" />}
    title={userInfo.nickname}
    onPressLeft={goBack}
  />
);

export default screen(SCREEN_NAME.CHAT_SCREEN, ChatScreen, ['userInfo']);
