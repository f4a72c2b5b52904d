import { StyleSheet, View } from 'react-native';

import { TapShield } from '#/components/TapShield';
import { ButtonControl } from '#/features/club/club-cards/ButtonControl';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { isGuessing, isJudging, isPlayer } from '#/features/club/club-game/room';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { GlobalWatching } from './GlobalWatching';
import { StartButton } from './StartButton';

/** What the learner can press just now, or why they can't press anything. */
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
          {/* Once the room has answered, the same button leads out. */}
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
  /** It is as high without a button, so that nothing above it moves. */
  foot: { height: ratioW(48), marginTop: ratioW(8) },
});
