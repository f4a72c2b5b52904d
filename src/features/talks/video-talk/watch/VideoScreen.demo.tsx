import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { demoMedia } from '#/media/players/demo-media';
import { navigate } from '#/services/navigation';

/** Opens the screen for a lesson's video, which no lesson of the local course does. */
export default function VideoScreenDemo() {
  return (
    <GlobalButton
      isLinear
      text="Xem video"
      onPress={() =>
        navigate(SCREEN_NAME.WATCH_VIDEO, { screenData: { link_video: demoMedia.talkVideo } })
      }
    />
  );
}
