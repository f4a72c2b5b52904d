/*
 * Looks for a partner through `enterRoom` while the screen is focused, and swaps itself for the
 * game screen once a room is entered. Focus and the `searches` counter drive one effect: a change
 * of either runs the function that `enterRoom` returned, which ends the former search, and then
 * starts a new one if the screen is in front. When a search stops without a room, a notice offers
 * to go on waiting or to return to the first screen of the stack.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { useClub } from '#/features/club/club-base/club';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import { ClubNotice } from '#/features/club/club-base/ClubNotice';
import { enterRoom } from '#/features/club/club-base/entering/enter-room';
import type { ClubActivity } from '#/features/club/club-base/records';
import { CLUB_TRACKING, trackingScreen, trackPress } from '#/features/club/club-base/tracking';
import { goBack, popToTop, replace } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { AnimationMatching } from './AnimationMatching';

/**
 * An activity that is missing here sends no screen view, and its back press is reported under the
 * name used for `mini_talk`.
 */
const TRACKED: Partial<Record<ClubActivity, string>> = {
  guessing_word: CLUB_TRACKING.TAB_CLUB_GHEP_CAP_DOAN_TU,
  mini_talk: CLUB_TRACKING.TAB_CLUB_GHEP_CAP_TRO_CHUYEN,
};

type Props = ScreenProps<typeof SCREEN_NAME.FIND_FRIEND_SCREEN, ['room']>;

/** The screen on which the learner waits for a partner for the chosen activity. */
function FindFriendScreen({ room: activity }: Props) {
  const { user, userInfoFromApp } = useClub();
  const { paddingBottom } = useSafeAreaPadding();
  const isFocused = useIsFocused();
  // Nothing shows this number. Raising it, say from 1 to 2, only makes the search effect run again
  // while the focus stays the same.
  const [searches, setSearches] = useState(1);
  const [isStopped, setStopped] = useState(false);
  // The route calls its parameter `room`, but it holds an activity, which is why it is renamed
  // above and can serve as a key here.
  const tracked = TRACKED[activity];

  useEffect(() => {
    if (tracked) trackingScreen(tracked);
  }, [tracked]);

  // Being an effect event, it reads the current profile and activity without making them
  // dependencies, so an updated profile doesn't break off a running search.
  const search = useEffectEvent(() =>
    enterRoom(
      { activity },
      // The learner's club profile has loaded by now, because the popup that leads here waits for it.
      { user: user!, userInfoFromApp },
      {
        // Takes this screen out of the stack, so that going back from the game leads to the lobby
        // and not into another search.
        onEntered: (entry) => replace(SCREEN_NAME.ROOM_GAME_SCREEN, entry),
        // The reason for stopping is ignored: finding nobody and a failure both show the same
        // notice.
        onStopped: () => setStopped(true),
      },
    ),
  );
  // Searches only while the screen is in front, because nobody should be paired with a learner who is
  // elsewhere.
  useEffect(() => (isFocused ? search() : undefined), [isFocused, searches]);

  // Doesn't end the search itself. Going back takes this screen away, and the effect's cleanup
  // then does it.
  function leave() {
    trackPress(tracked ?? CLUB_TRACKING.TAB_CLUB_GHEP_CAP_TRO_CHUYEN, 'thoat');
    goBack();
  }

  return (
    <Gradient
      colors={[CommonColors.jade_green3, CommonColors.white]}
      angle={180}
      style={styles.screen}
    >
      <GlobalNewHeader iconLeft={<Icon name="arrow-left" />} onPressLeft={leave} />
      <View style={styles.middle}>
        <AnimationMatching />
        <Gradient colors={[CommonColors.jade_green, CommonColors.jade_green1]} style={styles.rim}>
          <ClubAvatar uri={userInfoFromApp.avatar} size={116} />
        </Gradient>
      </View>
      <View style={[styles.texts, { paddingBottom: paddingBottom + ratioH(64) }]}>
        <Text accessibilityRole="header" size={20} weight="bold">
          Đang tìm bạn ...
        </Text>
        <Text size={14} style={styles.comfort}>
          Đừng lo lắng nếu nói không tốt, thực hành nhiều sẽ tiến bộ hơn thôi.
        </Text>
      </View>
      <ClubNotice
        isVisible={isStopped}
        title="Chưa tìm được ai"
        text="Bạn chờ thêm chút nữa chứ?"
        choices={[
          { text: 'Tiếp tục chờ', onChosen: () => setSearches(searches + 1) },
          { text: 'Thoát ra sảnh', onChosen: popToTop },
        ]}
        onClose={() => setStopped(false)}
      />
    </Gradient>
  );
}

export default screen(SCREEN_NAME.FIND_FRIEND_SCREEN, FindFriendScreen, ['room']);

/**
 * The rim's radius is half its outer size, (116 + 2 × 4) / 2 = 62, which makes it a circle around
 * the picture of size 116.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  rim: { padding: ratioW(4), borderRadius: ratioW(62) },
  texts: { alignItems: 'center', gap: ratioW(8), paddingHorizontal: ratioW(40) },
  comfort: { textAlign: 'center', color: CommonColors.gray12 },
});
