import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen } from '#/components/screen';
import { SCREEN_NAME } from '#/constants/route-names';
import { goBack } from '#/services/navigation';

const GuideVideoScreen = () => (
  <GlobalNewHeader iconLeft={<Icon name="arrow-left" />} onPressLeft={goBack} />
);

export default screen(SCREEN_NAME.GUIDE_VIDEO_SCREEN, GuideVideoScreen, ['url']);
