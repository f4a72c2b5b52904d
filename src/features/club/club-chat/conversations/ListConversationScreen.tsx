import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { goBack } from '#/services/navigation';

const ListConversationScreen = () => (
  <GlobalNewHeader iconLeft={<Icon name="arrow-left" />} title="Tin nhắn" onPressLeft={goBack} />
);

export default screen(SCREEN_NAME.LIST_CONVERSATION_SCREEN, ListConversationScreen);
