import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { PaleButton } from '#/components/buttons/PaleButton';
import { GradientText } from '#/components/graphics/GradientText';
import { Text } from '#/components/Text';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { useTurn } from '#/components/windows/turns';
import { ItemChoose } from '#/features/club/club-base/ItemChoose';
import type { RoomProps } from '#/features/club/club-game/open-game';
import { secondsLeft } from '#/features/club/club-game/room';
import { Image } from '#/platform/drawing/image';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useLast } from './last';

/** Asks the first player to choose an activity. If they don't, one is chosen for them. */
export function ModalChooseActivity({ room, press }: RoomProps) {
  const activities = useSelector(({ club }) => club.activities);
  const { paddingBottom } = useSafeAreaPadding();
  const [isLeaving, setLeaving] = useState(false);
  const isVisible = useTurn(!!room.choice && !isLeaving && !room.exit);
  const isEmpty = activities.length === 0;
  const hasCancel = useLast(room.choice)?.hasCancel || room.isAway || isEmpty;

  return (
    <ModalWindow
      isVisible={isVisible}
      place="bottom"
      onHidden={() => isLeaving && press({ type: 'leave', to: 'back' })}
    >
      <View style={[styles.sheet, { paddingBottom }]}>
        <Text accessibilityRole="header" size={20} weight="bold">
          Lựa chọn hoạt động
        </Text>
        <View style={styles.countdown}>
          {isEmpty ? (
            <Text size={16} style={styles.hint}>
              Hiện chưa có hoạt động nào
            </Text>
          ) : (
            <CountDown seconds={secondsLeft(room, 'choice')} />
          )}
        </View>
        <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.list}>
          {activities.map((item) => (
            <ItemChoose
              key={item.activity}
              item={item}
              handleChoose={(activity) => press({ type: 'choose', activity })}
            />
          ))}
        </ScrollView>
        <Image
          aria-hidden
          source={Images.img_welcome}
          contentFit="contain"
          style={styles.picture}
        />
        {hasCancel && (
          <PaleButton
            isGrey
            text="Huỷ"
            containerStyle={styles.cancel}
            onPress={() => setLeaving(true)}
          />
        )}
      </View>
    </ModalWindow>
  );
}

/** The seconds until an activity is chosen at random. */
const CountDown = ({ seconds }: { seconds: number }) =>
  seconds > 0 && (
    <>
      <Text size={16} style={styles.hint}>
        hoặc tự động chọn sau
      </Text>
      <GradientText
        size={20}
        weight="bold"
        colors={[CommonColors.jade_green, CommonColors.jade_green1]}
      >
        {`${seconds}s`}
      </GradientText>
    </>
  );

const styles = StyleSheet.create({
  sheet: {
    height: ratioH(583),
    alignItems: 'center',
    paddingTop: ratioW(24),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  countdown: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: ratioW(6),
    height: ratioW(28),
    marginTop: ratioW(8),
  },
  hint: { color: CommonColors.gray12 },
  scroll: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch' },
  list: { gap: ratioW(12), paddingVertical: ratioW(24) },
  picture: {
    flex: 1,
    width: ratioW(279),
    maxHeight: ratioW(202),
    marginVertical: 'auto',
  },
  cancel: { marginVertical: ratioW(16) },
});
