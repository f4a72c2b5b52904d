import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { popupCompleteMissionRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { SCREEN_NAME } from '#/constants/route-names';
import { HeaderPicture } from '#/features/account/accounts/components/HeaderPicture';
import {
  actionCheckExternalMissionVideoLibraryLearnfeed,
  actionCheckExternalMissionVoiceoverLearnfeed,
  actionCheckExternalMissionWordLookupLearnfeed,
} from '#/features/course/learn-feed/store/hand-overs';
import { navigate } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

interface Mission {
  /** The part of the app where the mission was done. The popup's title names it. */
  missionName: string;
  /**
   * The mission's type: "TRA_TU", "LONG_TIENG" or "THU_VIEN_VIDEO". Answering the popup clears the store's
   * flag for this mission.
   */
  typeName: string;
}

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    /** `onLater` runs when the learner stays where they are. */
    popupCompleteMissionRef: { onShow: (mission: Mission, onLater?: () => void) => void };
  }
}

function clearFlag(typeName: string) {
  switch (typeName.toUpperCase().trim()) {
    case 'TRA_TU':
      return actionCheckExternalMissionWordLookupLearnfeed({
        data: { isExternalMissionWordLookupLearnfeed: false },
      });
    case 'LONG_TIENG':
      return actionCheckExternalMissionVoiceoverLearnfeed({
        data: { isExternalMissionVoiceoverLearnfeed: false },
      });
    case 'THU_VIEN_VIDEO':
      return actionCheckExternalMissionVideoLibraryLearnfeed({
        data: { isExternalMissionVideoLibraryLearnfeed: false },
      });
    default:
      return undefined;
  }
}

/**
 * Congratulates the learner on a mission that they have done outside the road, and offers the way back to
 * the road.
 */
export default function PopupCompleteMission() {
  const popup = useRef<GlobalPopupHandle>(null);
  const dispatch = useDispatch();
  const isOnlyWords = useSelector(({ ab }) => ab.abTestingTuVung === 'B');
  const [{ missionName, typeName, onLater }, setMission] = useState<
    Mission & { onLater?: () => void }
  >({ missionName: '', typeName: '' });

  useImperativeHandle(popupCompleteMissionRef, () => ({
    onShow(mission, later) {
      setMission({ ...mission, onLater: later });
      popup.current?.onShow();
      dispatch(reloadRoad());
    },
  }));

  function finish() {
    const cleared = clearFlag(typeName);
    if (cleared) dispatch(cleared);
    dispatch(reloadRoad());
  }

  return (
    <GlobalPopup
      ref={popup}
      closeWhenClickOutside={false}
      renderHeader={<HeaderPicture source={Pictures.img_header_to_pro} height={166} />}
      renderContainer={
        <View style={styles.texts}>
          <Text size={24} weight="semibold" style={styles.title}>
            {`Bạn đã hoàn thành nhiệm vụ tại ${missionName}`}
          </Text>
          <Text size={16} style={styles.text}>
            Quay trở về Learn để tiếp tục thực hiện nhiệm vụ nhé!
          </Text>
        </View>
      }
      titleBtnOK={isOnlyWords ? 'Về Từ vựng' : 'Về Learn'}
      callBackOnPressOK={() => {
        finish();
        navigate(isOnlyWords ? SCREEN_NAME.HOME_WORD_SCREEN : SCREEN_NAME.HOME_SCREEN);
      }}
      callBackLater={() => {
        finish();
        onLater?.();
      }}
    />
  );
}

const styles = StyleSheet.create({
  texts: { gap: ratioW(8), paddingHorizontal: ratioW(20) },
  title: { lineHeight: ratioW(32), textAlign: 'center', color: CommonColors.text1 },
  text: { lineHeight: ratioW(24), textAlign: 'center' },
});
