import { StyleSheet, View } from 'react-native';

import { TapShield } from '#/components/TapShield';
import { ButtonControl } from '#/features/club/club-cards/ButtonControl';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { isGuessing, isJudging, isPlayer } from '#/features/club/club-game/room';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { GlobalWatching } from './GlobalWatching';
import { StartButton } from './StartButton';

/** The buttons that the learner can press now. Spectators see why they have none. */
export function RoomFoot({ room, press }: RoomProps) {
  const { paddingBottom } = useSafeAreaPadding();
  if (!isPlayer(room.role)) return <GlobalWatching />;
  const isTalking = !!room.phase && !isGuessing(room);
  if (isTalking) return <View style={{ height: paddingBottom }} />;
  return (
    <View style={[styles.foot, { marginBottom: paddingBottom + ratioW(16) }]}>
      {!room.phase && (
        <>
          <StartButton room={room} press={press} />
          {/* Catches the second tap of a double tap, because the same button makes the learner leave
              once the room has answered. */}
          <TapShield key={String(room.isReady)} />
        </>
      )}
      {isJudging(room) && (
        <ButtonControl room={room} onAnswer={(answer) => press({ type: answer })} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The height stays the same without a button, so that nothing above it moves. */
  foot: { height: ratioW(48), marginTop: ratioW(8) },
});
