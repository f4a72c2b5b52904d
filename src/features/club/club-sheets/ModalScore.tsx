import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { GlobalBottomSheet } from '#/components/sheets/GlobalBottomSheet';
import { Text } from '#/components/Text';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { shortName } from '#/features/club/club-game/records';
import { partnerOf } from '#/features/club/club-game/room';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

interface Props extends RoomProps {
  onClose: () => void;
}

/** What the game has brought, and how it may go on. */
export function ModalScore({ room, press, onClose }: Props) {
  const name = shortName(partnerOf(room));
  return (
    <GlobalBottomSheet
      visible={room.isScoreOpen}
      height={CommonSize.srcHeight}
      duration={500}
      wrapStyle={styles.panel}
    >
      <HeaderIcon icon={<Icon name="x" />} label="Đóng" onPress={onClose} />
      <Text accessibilityRole="header" size={24} weight="bold">
        Hoàn thành hoạt động
      </Text>
      <Text>{`+1 lần tham gia, +${room.speakingMinutes ?? 0} phút tập nói`}</Text>
      <Text>{`${name} thật tuyệt vời! Hãy gửi tim đến ${name} nhé!`}</Text>
      <View style={styles.hearts}>
        {[1, 2, 3].map((hearts) => (
          <HeaderIcon
            key={hearts}
            icon={
              <Icon name="heart" filled={room.heartsGiven >= hearts} color={CommonColors.red1} />
            }
            label={`${hearts} tim`}
            disabled={room.heartsGiven > 0}
            onPress={() => press({ type: 'giveHearts', hearts })}
          />
        ))}
      </View>
      <GlobalButton
        isLinear
        text={`Mời ${name} chơi tiếp`}
        onPress={() => press({ type: 'invite' })}
      />
    </GlobalBottomSheet>
  );
}

const styles = StyleSheet.create({
  panel: { top: 0, alignItems: 'center', gap: ratioW(24), paddingTop: ratioW(48) },
  hearts: { flexDirection: 'row', gap: ratioW(24) },
});
