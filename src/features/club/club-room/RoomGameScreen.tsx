import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { SCREEN_NAME } from '#/constants/route-names';
import { ModalActivityEnded } from '#/features/club/club-base/ModalActivityEnded';
import { CLUB_ACTIVITY, ROLE } from '#/features/club/club-base/records';
import { ButtonControl } from '#/features/club/club-cards/ButtonControl';
import { ModalChooseTopic } from '#/features/club/club-cards/ModalChooseTopic';
import { isGuessing, isJudging, isPlayer, partnerOf, userAs } from '#/features/club/club-game/room';
import { trackInRoom } from '#/features/club/club-game/tracking';
import { useGame } from '#/features/club/club-game/use-game';
import { ItemUser } from '#/features/club/club-meeting/ItemUser';
import { JitsiMeeting } from '#/features/club/club-meeting/JitsiMeeting';
import { ModalChooseActivity } from '#/features/club/club-sheets/ModalChooseActivity';
import { ModalContinueInvitation } from '#/features/club/club-sheets/ModalContinueInvitation';
import { ModalKeepWaiting } from '#/features/club/club-sheets/ModalKeepWaiting';
import { ModalScore } from '#/features/club/club-sheets/ModalScore';
import { useBlockBack } from '#/hooks/back-press';
import { useLeadOn } from '#/hooks/lead-on';
import { goBack, popToTop } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { GlobalWatching } from './GlobalWatching';
import { ModalRoomNotice } from './ModalRoomNotice';
import { RoomBody } from './RoomBody';
import { StartButton } from './StartButton';

type Props = ScreenProps<typeof SCREEN_NAME.ROOM_GAME_SCREEN, ['roomInfo', 'userInfo']>;

/** Two play, by voice, and others look on. */
function RoomGameScreen(entry: Props) {
  const { room, tell, press } = useGame(entry);
  const insets = useSafeAreaPadding();
  const [isEndSeen, setEndSeen] = useState(false);
  const [isChoosingTopics, setChoosingTopics] = useState(false);
  const question = useRef<ModalCloseHandle>(null);
  const toast = useRef<GlobalSmallToastHandle>(null);
  useBlockBack();
  useLeadOn(!!room.exit, room.exit === 'lobby' ? popToTop : goBack);

  useEffect(() => {
    if (room.toast) toast.current?.handleShow(room.toast.text, <Icon name="check" />);
  }, [room.toast]);

  const isPlaying = isPlayer(room.role);
  const seats = {
    hasCount: isGuessing(room),
    isStarted: !!room.phase,
  };
  const own = {
    isMicOn: room.isMicOn,
    isConnecting: room.meeting === 'connecting',
    onSwitch: () => tell({ type: 'switchMic' }),
  };
  const ask = () => question.current?.onShow();

  return (
    <Gradient
      colors={[CommonColors.jade_green3, CommonColors.white]}
      angle={180}
      style={[styles.screen, insets]}
    >
      <View style={styles.header}>
        <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={ask} />
        {(room.isAway || room.meeting === 'connecting') && <Text>Đang kết nối</Text>}
      </View>
      <View style={styles.players}>
        {isPlaying ? (
          <>
            <ItemUser {...seats} user={entry.userInfo} role={room.role} own={own} />
            <ItemUser
              {...seats}
              user={partnerOf(room)}
              role={room.role === ROLE.owner1 ? ROLE.owner2 : ROLE.owner1}
            />
          </>
        ) : (
          <>
            <ItemUser {...seats} user={userAs(room, ROLE.owner1)} role={ROLE.owner1} />
            <ItemUser {...seats} user={userAs(room, ROLE.owner2)} role={ROLE.owner2} />
          </>
        )}
      </View>
      <RoomBody room={room} press={press} onChooseTopics={() => setChoosingTopics(true)} />
      {isPlaying && !room.phase && (
        <StartButton room={room} onPress={() => press({ type: 'startNow' })} />
      )}
      {isJudging(room) && (
        <ButtonControl room={room} onAnswer={(answer) => press({ type: answer })} />
      )}
      {!isPlaying && <GlobalWatching />}

      <ModalScore room={room} press={press} onClose={ask} />
      {room.info.activity === CLUB_ACTIVITY.MINI_TALK && (
        <ModalChooseTopic
          cards={room.cards}
          isVisible={isChoosingTopics}
          onConfirm={(topics) => press({ type: 'setTopics', topics })}
          onClose={() => setChoosingTopics(false)}
        />
      )}
      <ModalChooseActivity room={room} press={press} />
      <ModalKeepWaiting room={room} press={press} />
      <ModalContinueInvitation room={room} press={press} />
      <ModalActivityEnded
        isVisible={!!room.ended && !isEndSeen}
        text={room.ended}
        onClose={() => setEndSeen(true)}
      />
      <ModalClose
        ref={question}
        isStacked
        title="Bạn muốn thoát?"
        subTitle=""
        txtButtonContinue="Tiếp tục"
        txtButtonStop="Thoát"
        handleStop={() => {
          trackInRoom(room, 'thoat');
          press({ type: 'leave', to: 'back' });
        }}
      />
      <JitsiMeeting
        room={room.info.room}
        token={entry.jitsiToken ?? ''}
        isIn={!!room.meeting}
        isMuted={!isPlaying || !room.isMicOn}
        onReady={() => tell({ type: 'joined' })}
      />
      <GlobalSmallToast ref={toast} typeToast={3} wrapStyle={styles.toast} />
      <ModalRoomNotice notice={room.notice} onPress={() => press({ type: 'closeNotice' })} />
    </Gradient>
  );
}

export default screen(SCREEN_NAME.ROOM_GAME_SCREEN, RoomGameScreen, ['roomInfo', 'userInfo']);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: ratioW(20),
  },
  players: { flexDirection: 'row', justifyContent: 'space-evenly' },
  toast: { position: 'absolute', bottom: ratioW(120), alignSelf: 'center' },
});
