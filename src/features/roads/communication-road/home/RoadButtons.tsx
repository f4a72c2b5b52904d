import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { SCREEN_NAME } from '#/constants/route-names';
import { MyLearn } from '#/features/course/missions/components/MyLearn';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { SetSituationHome } from '../context';
import { Pictures } from '../pictures';
import type { SituationHomeReply } from '../road';
import { MyPractice } from './MyPractice';

interface Props {
  ref?: Ref<View>;
  reply?: SituationHomeReply;
  /** The height of what covers the bottom of the screen, such as the tab bar, in points. */
  covered: number;
  setSituationHomeContext: SetSituationHome;
}

/** The buttons that float over the road: a review, help, and the missions for newcomers. */
export function RoadButtons({ ref, reply, covered, setSituationHomeContext }: Props) {
  const entryPopup = reply?.popups?.[0] ?? null;
  const missions = reply?.discovery_mission_entry_button_type;

  return (
    <View
      ref={ref}
      pointerEvents="box-none"
      collapsable={false}
      style={[styles.column, { bottom: covered + ROOM_BELOW }]}
    >
      <MyPractice data={entryPopup} setSituationHomeContext={setSituationHomeContext} />
      {reply?.is_show_support_chat_box && (
        <Pressable
          label="Trò chuyện với hỗ trợ"
          style={styles.supportSlot}
          onPress={() => navigate(SCREEN_NAME.CHAT_GUIDE_SCREEN, { conversationType: 'SUPPORT' })}
        >
          <Image source={Pictures.img_support_chat} style={styles.support} />
        </Pressable>
      )}
      {missions && <MyLearn data={entryPopup} isShowDiscoveryMissionButton={missions} />}
    </View>
  );
}

/**
 * The space below the buttons. The bar with the next lesson fits into it, so the buttons don't move when the
 * bar appears.
 */
const ROOM_BELOW = ratioW(175) - CommonSize.bottomTabHeight;

const styles = StyleSheet.create({
  column: {
    position: 'absolute',
    right: ratioW(12),
    alignItems: 'flex-end',
  },
  // The other buttons have this space above them in their own styles.
  supportSlot: { marginTop: 10 },
  support: { width: ratioW(48), height: ratioW(48) },
});
