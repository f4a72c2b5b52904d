/*
 * Offers a popup that other code opens through `modalFindFriendRef`, and leads from the picked
 * activity to the search screen. A pick is only noted in a ref while the popup closes; navigation
 * waits until the window reports that it is hidden, and then until `whenKnown` runs its callback.
 * The list comes from the store, which is filled in advance for members and asked for again if it
 * is still empty when the popup opens.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { modalFindFriendRef } from '#/components/overlay-refs';
import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { SCREEN_NAME } from '#/constants/route-names';
import { ActivityLabel } from '#/features/club/club-base/ActivityLabel';
import { isMember, useClub } from '#/features/club/club-base/club';
import type { ClubActivity, ClubActivityItem } from '#/features/club/club-base/records';
import { getActivity } from '#/features/club/club-base/requests';
import { ACTIVITY_NAMES, CLUB_TRACKING, trackPress } from '#/features/club/club-base/tracking';
import { navigate } from '#/services/navigation';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/**
 * Merges this popup's handle into the shared interface, so that callers of the ref get its types
 * without importing the component.
 */
declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    modalFindFriendRef: {
      /**
       * `isFromTeam` means that the popup was opened from the welcome message of the club's own team, which
       * analytics count separately.
       */
      handleChangeVisible: (isVisible: boolean, isFromTeam?: boolean) => void;
    };
  }
}

/**
 * An activity without an entry in `ACTIVITY_NAMES` isn't reported. For `guessing_word` the name is
 * `doan_tu`, which gives `tim_ban_doan_tu` from the team's message and `ghep_cap_doan_tu` from
 * elsewhere.
 */
function track(activity: ClubActivity, isFromTeam: boolean) {
  const name = ACTIVITY_NAMES[activity];
  if (!name) return;
  if (isFromTeam) trackPress(CLUB_TRACKING.TAB_CLUB_NHAN_TIN_TEAM_RUVI, `tim_ban_${name}`);
  else trackPress(CLUB_TRACKING.CLUB_SCREEN, `ghep_cap_${name}`);
}

/** A popup in which the learner picks an activity to find a partner for. */
export function ModalFindFriend() {
  const { whenKnown } = useClub();
  const { activities, isLoading, isFail } = useSelector(({ club }) => club);
  const dispatch = useDispatch();
  const [isVisible, setVisible] = useState(false);
  const [isFromTeam, setFromTeam] = useState(false);
  // Carries the pick from `choose` to `onHidden`. Nothing on the screen depends on it, so a ref
  // spares a render.
  const chosen = useRef<ClubActivity>(undefined);
  // Loading and failure are shown only while there is nothing to list, so a repeated request that
  // fails doesn't hide activities that are already here.
  const isEmpty = activities.length === 0;

  const load = () => dispatch(getActivity({}));
  const close = () => setVisible(false);

  // Loads the activities in advance, so that they are there when the popup opens. Guests can't open it.
  useEffect(() => {
    if (isMember()) dispatch(getActivity({}));
  }, [dispatch]);

  // Has no dependency list, so the handle is rebuilt after each render and sees the current
  // `isEmpty`. With an empty list of dependencies it would keep the value of the first render and
  // load again on each opening.
  useImperativeHandle(modalFindFriendRef, () => ({
    handleChangeVisible(isWanted, isTeam = false) {
      setVisible(isWanted);
      // Set on every call, with false as the default, so that an earlier opening from the team's
      // message doesn't colour the analytics of a later one.
      setFromTeam(isTeam);
      // Makes up for an early load that failed or brought nothing.
      if (isWanted && isEmpty) load();
    },
  }));

  // Notes the activity before closing, because `onHidden` relies on finding it. Navigation isn't
  // started here, while the popup is still on the screen.
  function choose(activity: ClubActivity) {
    chosen.current = activity;
    close();
    track(activity, isFromTeam);
  }

  function onHidden() {
    const room = chosen.current;
    // Cleared at once. Otherwise closing the popup later without a pick would lead to the search
    // for the old activity.
    chosen.current = undefined;
    // The search screen takes the learner's club profile as present, so it must not open before
    // the profile is known. If the popup was closed without a pick, nothing happens.
    if (room) whenKnown(() => navigate(SCREEN_NAME.FIND_FRIEND_SCREEN, { room }));
  }

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={close} onHidden={onHidden}>
      <View style={styles.box}>
        <View style={styles.close}>
          <HeaderIcon
            icon={<Icon name="x" color={CommonColors.gray11} />}
            label="Đóng"
            onPress={close}
          />
        </View>
        <Text accessibilityRole="header" size={18} weight="bold" style={styles.title}>
          Hãy chọn một hoạt động để tìm người chơi cùng
        </Text>
        <ScreenContent
          hasWayOut={false}
          isLoading={isEmpty && isLoading}
          isFailed={isEmpty && isFail}
          isEmpty={isEmpty}
          onReload={load}
        >
          <ScrollView bounces={false} contentContainerStyle={styles.list}>
            {activities.map((item) => (
              <Offer key={item.activity} item={item} onJoin={() => choose(item.activity)} />
            ))}
          </ScrollView>
        </ScreenContent>
      </View>
    </ModalWindow>
  );
}

interface OfferProps {
  item: ClubActivityItem;
  onJoin: () => void;
}

/**
 * The buttons all read the same, so the label adds the title to tell them apart for screen
 * readers. The empty default keeps the word "undefined" out of it.
 */
const Offer = ({ item: { thumbnail, title = '', subtitle_matching }, onJoin }: OfferProps) => (
  <View style={styles.offer}>
    <ActivityLabel thumbnail={thumbnail} title={title} subtitle={subtitle_matching} />
    <GlobalButton
      text="Tham gia"
      label={`Tham gia ${title}`}
      containerStyle={styles.join}
      textStyle={styles.joinText}
      onPress={onJoin}
    />
  </View>
);

/**
 * The box has a fixed height, so a long list scrolls inside it instead of stretching the popup.
 */
const styles = StyleSheet.create({
  box: {
    width: ratioW(327),
    height: ratioW(448),
    alignSelf: 'center',
    borderRadius: ratioW(24),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  close: { alignSelf: 'flex-start', padding: ratioW(16), paddingBottom: ratioW(4) },
  title: { paddingHorizontal: ratioW(24), textAlign: 'center' },
  list: { gap: ratioW(20), padding: ratioW(16), paddingTop: ratioW(20) },
  offer: {
    gap: ratioW(10),
    padding: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(2)}px ${ratioW(12)}px ${CommonColors.shadow}`,
  },
  join: { width: '100%', height: ratioW(44), backgroundColor: CommonColors.orange5 },
  joinText: { color: CommonColors.orange3 },
});
