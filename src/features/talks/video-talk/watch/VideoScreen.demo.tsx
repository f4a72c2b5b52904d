import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { demoMedia } from '#/media/players/demo-media';
import { navigate } from '#/services/navigation';

/** A lesson's video on a screen of its own, which no lesson opens. */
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
