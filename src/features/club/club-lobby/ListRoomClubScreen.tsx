import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { showFailure } from '#/components/toasts/show-failure';
import { useTurn } from '#/components/windows/turns';
import { SCREEN_NAME } from '#/constants/route-names';
import { isMember, useClub } from '#/features/club/club-base/club';
import { ClubNotice } from '#/features/club/club-base/ClubNotice';
import { CLUB_TRACKING, trackPress } from '#/features/club/club-base/tracking';
import { clubEnv } from '#/services/club-env';
import { markVisit } from '#/services/in-front';
import { goBack, navigate } from '#/services/navigation';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { isWatched } from './census';
import { ClubUserCard } from './ClubUserCard';
import { GuideHint } from './GuideHint';
import { BAR_HEIGHT, LobbyPage } from './LobbyPage';
import { ModalNewClub } from './notices/ModalNewClub';
import type { RoomCensusEntry } from './records';
import { getVideoDemoClub } from './requests';
import { RoomGrid } from './RoomGrid';
import { useDoor } from './use-door';
import { useRooms } from './use-rooms';
import { useTour } from './use-tour';
import { useVisits } from './use-visits';

/** Messages that explain why a room can't be entered. */
const REFUSALS = {
  full: { title: 'Phòng đã đầy', text: 'Bạn vui lòng thử lại sau nha' },
  over: {
    title: 'Không thể xem phòng',
    text: 'Hoạt động trong phòng vừa kết thúc\nBạn thử chọn phòng khác nhé',
  },
} as const;

/** The lobby, the club's first screen. It shows the live rooms, and leads to partners and messages. */
function ListRoomClubScreen() {
  const { isAwaited } = useClub();
  const { rooms, isFailed, look, reload } = useRooms();
  const tour = useTour();
  const isWelcomed = useTurn(tour.isWelcome && !!rooms);
  const [refusal, setRefusal] = useState<keyof typeof REFUSALS>('full');
  const [isRefused, setRefused] = useState(false);

  function refuse(why: keyof typeof REFUSALS) {
    setRefusal(why);
    setRefused(true);
  }

  const [enter, isEntering] = useDoor(() => refuse('over'));
  const [askForFilm, isFilmComing] = useRequest(getVideoDemoClub);

  useVisits(() => {
    look();
    tour.begin();
  });

  function showFilm() {
    const isStillHere = markVisit();
    askForFilm({
      onSuccess(url) {
        if (!isStillHere()) return;
        tour.end();
        navigate(SCREEN_NAME.GUIDE_VIDEO_SCREEN, { url });
      },
      onFail: showFailure,
    });
  }

  function choose(room: RoomCensusEntry) {
    if (room.is_fake) showFilm();
    else if (!isMember()) clubEnv.onShowPopupRegister?.();
    else if (room.is_full_participant) refuse('full');
    else enter(room.room ?? '');
    trackPress(CLUB_TRACKING.CLUB_SCREEN, isWatched(room) ? 'xem_truc_tiep' : 'join');
  }

  return (
    <View style={styles.screen}>
      <LobbyPage card={<ClubUserCard />}>
        <RoomGrid
          rooms={rooms}
          isFailed={isFailed}
          onReload={reload}
          onPress={choose}
          hint={tour.isHint && <GuideHint onClose={tour.end} />}
        />
      </LobbyPage>
      {(isAwaited || isEntering || isFilmComing) && <Loading />}
      <BackControl />
      <ModalNewClub isVisible={isWelcomed} onContinue={tour.goOn} />
      <ClubNotice
        {...REFUSALS[refusal]}
        isVisible={isRefused}
        choices={[{ text: 'Tiếp tục chọn phòng' }]}
        onClose={() => setRefused(false)}
      />
    </View>
  );
}

export default screen(SCREEN_NAME.LIST_ROOM_CLUB_SCREEN, ListRoomClubScreen);

/** The Back button. It is above the loader, so that a learner who waits for a room can still leave. */
function BackControl() {
  const top = useNavPadding();
  return (
    <View style={[styles.back, { top: top + (BAR_HEIGHT - BACK) / 2 }]}>
      <HeaderIcon
        icon={<Icon name="arrow-left" size={ratioW(22)} color={CommonColors.blue1} />}
        label="Quay lại"
        style={styles.disc}
        onPress={goBack}
      />
    </View>
  );
}

const BACK = ratioW(36);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  back: { position: 'absolute', left: ratioW(16) },
  disc: {
    width: BACK,
    height: BACK,
    borderRadius: BACK / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
  },
});
