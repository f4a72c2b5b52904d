import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Loading } from '#/components/loaders/Loading';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { screen, type ScreenProps } from '#/components/screen';
import { AboveWindows } from '#/components/windows/AboveWindows';
import { useTurn } from '#/components/windows/turns';
import { useIsCovered } from '#/components/windows/window-stack';
import { SCREEN_NAME } from '#/constants/route-names';
import { ModalActivityEnded } from '#/features/club/club-base/ModalActivityEnded';
import { CLUB_ACTIVITY } from '#/features/club/club-base/records';
import { trackingScreen, trackPress } from '#/features/club/club-base/tracking';
import { ModalChooseTopic } from '#/features/club/club-cards/ModalChooseTopic';
import { isPlayer } from '#/features/club/club-game/room';
import { trackedRoom, trackInRoom } from '#/features/club/club-game/tracking';
import { useGame } from '#/features/club/club-game/use-game';
import { JitsiMeeting } from '#/features/club/club-meeting/JitsiMeeting';
import { GlobalReport } from '#/features/club/club-sheets/GlobalReport';
import { ModalChooseActivity } from '#/features/club/club-sheets/ModalChooseActivity';
import { ModalContinueInvitation } from '#/features/club/club-sheets/ModalContinueInvitation';
import { ModalKeepWaiting } from '#/features/club/club-sheets/ModalKeepWaiting';
import { ModalScore } from '#/features/club/club-sheets/ModalScore';
import { PartnerMessages, type Addressee } from '#/features/club/club-sheets/PartnerMessages';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { clipped } from '#/platform/drawing/clipped';
import { loadPicture } from '#/platform/drawing/picture';
import { goBack, popToTop } from '#/services/navigation';

import { ModalRoomNotice } from './ModalRoomNotice';
import { RoomBody } from './RoomBody';
import { RoomFoot } from './RoomFoot';
import { RoomGround } from './RoomGround';
import { RoomHeader } from './RoomHeader';
import { RoomPlayers } from './RoomPlayers';
import { RoomToast } from './RoomToast';

type Props = ScreenProps<typeof SCREEN_NAME.ROOM_GAME_SCREEN, ['roomInfo', 'userInfo']>;

/** A room in which two players talk to each other, and others watch. */
function RoomGameScreen(entry: Props) {
  const { room, tell, press } = useGame(entry);
  const { role, info } = room;
  const [isEndSeen, setEndSeen] = useState(false);
  /**
   * The `start_at` of the game in which the learner opened the choice of topics, so that the choice closes
   * with that game.
   */
  const [choosingIn, setChoosingIn] = useState<string>();
  const [addressee, setAddressee] = useState<Addressee>();
  const isChoosingTopics = !!choosingIn && choosingIn === info.start_at && !room.isScoreOpen;
  const question = useRef<ModalCloseHandle>(null);
  const sheet = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);
  const isCovered = useIsCovered();
  const isEndDue = useTurn(!!room.ended && !isEndSeen && !room.exit);
  // The window at the end may open because the learner is offline, so its picture is loaded now.
  useState(() => loadPicture(Images.try_again).catch(() => {}));

  useBlockBack();
  // Waits until no window is open, because a player who wasn't ready in time may still be writing a message.
  useLeadOn(!!room.exit && !isCovered, room.exit === 'lobby' ? popToTop : goBack);

  const screenView = isPlayer(role) && info.activity ? trackedRoom(room) : undefined;
  useEffect(() => {
    if (screenView) trackingScreen(screenView);
  }, [screenView]);

  const ask = () => question.current?.onShow();

  function close() {
    trackPress('club/doan_tu/pu_thoat', 'thoat_giua_chung');
    ask();
  }

  function leave() {
    if (info.activity) trackInRoom(room, 'thoat');
    press({ type: 'leave', to: 'back' });
  }

  return (
    <View style={styles.screen}>
      <RoomGround ref={view} isCovered={room.isScoreOpen || isChoosingTopics}>
        <RoomHeader
          isConnecting={room.isAway || room.meeting === 'connecting'}
          onClose={close}
          onReport={() => void handleReport()}
        />
        <RoomPlayers
          room={room}
          onSwitchMic={() => tell({ type: 'switchMic' })}
          onPressAvatar={(user) => setAddressee({ user, isWriting: false })}
        />
        <RoomBody room={room} press={press} onChooseTopics={() => setChoosingIn(info.start_at)} />
        <RoomFoot room={room} press={press} />
      </RoomGround>

      <ModalScore
        room={room}
        press={press}
        onClose={ask}
        onKeepInTouch={(user) => setAddressee({ user, isWriting: true })}
      />
      {info.activity === CLUB_ACTIVITY.MINI_TALK && (
        <ModalChooseTopic
          // A new game resets the choice of topics.
          key={info.start_at}
          cards={room.cards}
          isVisible={isChoosingTopics}
          onConfirm={(topics) => press({ type: 'setTopics', topics })}
          onClose={() => setChoosingIn(undefined)}
        />
      )}
      <ModalChooseActivity room={room} press={press} />
      <ModalKeepWaiting room={room} press={press} />
      <ModalContinueInvitation room={room} press={press} />
      <PartnerMessages
        room={room}
        to={addressee}
        onClose={() => setAddressee(undefined)}
        onWritten={() => tell({ type: 'written' })}
      />
      <ModalActivityEnded isVisible={isEndDue} text={room.ended} onClose={() => setEndSeen(true)} />
      <ModalClose
        ref={question}
        isStacked
        title="Bạn muốn thoát?"
        subTitle=""
        txtButtonContinue="Tiếp tục"
        txtButtonStop="Thoát"
        handleStop={leave}
      />
      <JitsiMeeting
        room={info.room}
        token={entry.jitsiToken ?? ''}
        // When the connection to the room is lost, the voice call usually is, too. So it starts again.
        isIn={!!room.meeting && !room.isAway}
        isMuted={!isPlayer(role) || !room.isMicOn}
        onReady={() => tell({ type: 'joined' })}
        onLost={() => tell({ type: 'voicesLost' })}
        // Only a microphone that is on can fail, so this switches it off.
        onMicFailed={() => tell({ type: 'switchMic' })}
      />
      <GlobalReport ref={sheet} room={room} imageUri={imageUri} />
      <AboveWindows>
        <RoomToast
          toast={room.toast}
          above={room.isScoreOpen ? 'twoButtons' : isPlayer(role) ? 'button' : 'band'}
        />
        <ModalRoomNotice notice={room.notice} onPress={() => press({ type: 'closeNotice' })} />
      </AboveWindows>
      {isCapturing && <Loading />}
    </View>
  );
}

export default screen(SCREEN_NAME.ROOM_GAME_SCREEN, RoomGameScreen, ['roomInfo', 'userInfo']);

const styles = StyleSheet.create({ screen: { flex: 1, ...clipped } });
