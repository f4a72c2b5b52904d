import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { stageActions } from '#/features/course/learn-feed/store/road-actions';
import { demoMedia } from '#/media/players/demo-media';
import { navigate } from '#/services/navigation';

/** Opens the screens that follow the end of a stage. */
export default function StageEndDemo() {
  const dispatch = useDispatch();
  const openMissions = (indexStage: number) => {
    dispatch(stageActions.updateSelectedStageId({ data: { indexStage } }));
    navigate(SCREEN_NAME.STAGE_MISSION);
  };

  const openVideo = () => {
    dispatch(stageActions.updateSelectedLevelId({}));
    navigate(SCREEN_NAME.VIDEO_ROUTE_SCREEN, { stage_summary_video: demoMedia.video });
  };

  return (
    <View style={{ alignItems: 'center', gap: 12, padding: 16 }}>
      <GlobalButton isLinear text="Hết chặng 1" onPress={() => openMissions(1)} />
      <GlobalButton isLinear text="Hết chặng 3" onPress={() => openMissions(3)} />
      <GlobalButton isLinear text="Video tổng kết" onPress={openVideo} />
    </View>
  );
}
