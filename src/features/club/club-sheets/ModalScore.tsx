import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Gradient } from '#/components/graphics/Gradient';
import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import { ClubAvatar } from '#/features/club/club-base/ClubAvatar';
import type { ClubRoomUser } from '#/features/club/club-base/records';
import { RoomPanel } from '#/features/club/club-base/RoomPanel';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { shortName } from '#/features/club/club-game/records';
import { partnerOf, type Room } from '#/features/club/club-game/room';
import { trackInRoom } from '#/features/club/club-game/tracking';
import { Image } from '#/platform/drawing/image';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

import { useLast } from './last';
import { checkIsExistConversation } from './requests';

interface Props extends RoomProps {
  onClose: () => void;
  onKeepInTouch: (partner: ClubRoomUser) => void;
}

/** The sheet after a game. It shows what the learner has achieved, and offers another game. */
export function ModalScore({ room, press, onClose, onKeepInTouch }: Props) {
  const partner = useLast(partnerOf(room));
  const isNew = useIsNewTo(room, partner);
  const name = shortName(partner);

  function invite() {
    trackInRoom(room, 'moi_choi_tiep');
    press({ type: 'invite' });
  }

  return (
    <RoomPanel
      isVisible={room.isScoreOpen}
      title="Hoàn thành hoạt động"
      onClose={onClose}
      buttons={
        <>
          <GlobalButton isLinear text={`Mời ${name} chơi tiếp`} onPress={invite} />
          {isNew && partner && (
            <PaleButton
              text={`Giữ liên lạc với ${name}`}
              onPress={() => {
                trackInRoom(room, 'giu_lien_lac');
                onKeepInTouch(partner);
              }}
            />
          )}
        </>
      }
    >
      {!ratioBelow189 && <Image aria-hidden source={Images.praise_1} style={styles.mascot} />}
      <View style={styles.tiles}>
        <Tile amount="+1" unit="lần" text="tham gia" />
        <Tile amount={`+${room.speakingMinutes ?? 0}`} unit="phút" text="tập nói" />
      </View>
      <Gradient colors={GREENS} style={styles.frame}>
        <View style={styles.card}>
          <Text size={18} weight="semibold" style={styles.praise}>
            {`${name} thật tuyệt vời! Hãy gửi tim đến ${name} nhé!`}
          </Text>
          <ClubAvatar uri={partner?.avatar} size={96} />
          <Hearts room={room} press={press} />
        </View>
      </Gradient>
    </RoomPanel>
  );
}

/**
 * Whether the learner and their partner had never written to each other when the score sheet opened. Once
 * true, this stays true while the learner is in the room.
 */
function useIsNewTo({ isScoreOpen }: Room, partner?: ClubRoomUser) {
  const [isNew, setNew] = useState(false);
  const [ask] = useRequest(checkIsExistConversation);
  const check = useEffectEvent(() => {
    if (!partner) return;
    ask({
      data: { check_club_user_id: partner.club_user_id },
      onSuccess: (hasWritten) => {
        if (hasWritten === false) setNew(true);
      },
    });
  });
  useEffect(() => {
    if (isScoreOpen) check();
  }, [isScoreOpen]);
  return isNew;
}

const GREENS = [CommonColors.jade_green, CommonColors.jade_green1];

const Tile = ({ amount, unit, text }: { amount: string; unit: string; text: string }) => (
  <View style={styles.tile}>
    <View style={styles.amount}>
      <GradientText size={32} weight="bold" colors={GREENS}>
        {amount}
      </GradientText>
      <GradientText size={16} weight="semibold" colors={GREENS}>
        {` ${unit}`}
      </GradientText>
    </View>
    <Text size={14} style={styles.text}>
      {text}
    </Text>
  </View>
);

/** The hearts that the learner can give their partner, once for each game. */
const Hearts = ({ room: { heartsGiven }, press }: RoomProps) => (
  <View style={styles.hearts}>
    {[1, 2, 3].map((hearts) => (
      <HeaderIcon
        key={hearts}
        icon={
          <Icon
            name="heart"
            size={ratioW(40)}
            filled={heartsGiven >= hearts}
            color={CommonColors.red1}
          />
        }
        label={`${hearts} tim`}
        disabled={heartsGiven > 0}
        onPress={() => press({ type: 'giveHearts', hearts })}
      />
    ))}
  </View>
);

const BORDER = ratioW(2);
const RADIUS = ratioW(24);

const styles = StyleSheet.create({
  mascot: { width: ratioW(96), height: ratioW(96), alignSelf: 'center', marginBottom: ratioW(16) },
  tiles: { flexDirection: 'row', gap: ratioW(12) },
  tile: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.jade_green9,
  },
  amount: { flexDirection: 'row', alignItems: 'baseline' },
  text: { color: CommonColors.gray12 },
  frame: { marginTop: ratioW(24), padding: BORDER, borderRadius: RADIUS },
  card: {
    alignItems: 'center',
    gap: ratioW(20),
    padding: ratioW(24),
    borderRadius: RADIUS - BORDER,
    backgroundColor: CommonColors.white,
  },
  praise: { lineHeight: ratioW(26), textAlign: 'center' },
  hearts: { flexDirection: 'row', gap: ratioW(24) },
});
