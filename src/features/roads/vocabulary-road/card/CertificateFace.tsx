import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import type { ShareCardHandle } from '#/components/graphics/ShareCard';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { LevelMission } from '#/features/account/way-in/levels';
import type { Road } from '#/features/course/learn-feed/roads';
import { ShotShareScreen } from '#/features/tests/certificates/ShotShareScreen';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import type { RootState } from '#/store/state';
import { useOpening } from '#/store/use-opening';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { getCertificate } from '../requests';
import { sayTryAgain } from '../routing/use-step';
import { LevelCard } from './LevelCard';

/** How long the picture of the certificate takes to be laid out, in milliseconds. */
const LAYOUT = 500;

const PADDING = ratioH(22);
const GAP = ratioH(12);
const SHARE_HEIGHT = ratioW(32);
/** The distance from the card's lower edge up to its main button. */
export const BELOW_BUTTON = PADDING + SHARE_HEIGHT + GAP;

/** The card at the end of the road, where the learner opens or shares their certificate. */
export function CertificateFace({ road, mission }: { road: Road; mission: LevelMission }) {
  const store = useStore<RootState>();
  const navigation = useNavigation();
  const picture = useRef<ShareCardHandle>(null);
  /** The certificate while it is being shared, otherwise null. */
  const [shared, setShared] = useState<object | null>(null);
  const [askToShow, isOpening] = useOpening(getCertificate);
  const [askToShare, isAsking] = useOpening(getCertificate);

  const share = useEffectEvent(async () => {
    if (navigation.isFocused()) await picture.current?.handleShare();
    setShared(null);
  });
  useEffect(() => {
    if (!shared) return undefined;
    const timer = setTimeout(() => void share(), LAYOUT);
    return () => clearTimeout(timer);
  }, [shared]);

  const handleGetData = (ask: typeof askToShow, take: (certificate: object) => void) =>
    ask({
      data: {
        level_id: store.getState()[road.slice].selectedLevelId,
        mission_id: mission.level_mission_user_id,
      },
      onSuccess: take,
      onFail: sayTryAgain,
    });

  return (
    <LevelCard style={styles.card}>
      <ShotShareScreen ref={picture} data={shared} />
      <View style={styles.praise}>
        <Image source={Pictures.img_cup_learnfeed} style={styles.cup} contentFit="contain" />
        <Text size={14} weight="semibold" style={styles.done}>
          BẠN ĐÃ HOÀN THÀNH
        </Text>
        <Text size={22} weight="bold" style={styles.course}>
          Tiếng Anh trung cấp B1
        </Text>
        <Text size={14} style={styles.road}>
          THE LUMORA lộ trình tiếng Anh dành riêng cho bạn
        </Text>
      </View>
      <GlobalButton
        isLinear
        useShadow
        text="Xem chi tiết"
        isLoading={isOpening}
        onPress={() => {
          setShared(null);
          handleGetData(askToShow, (data) =>
            navigate(SCREEN_NAME.CONGRATULATIONS_SCREEN, { data }),
          );
        }}
      />
      <GlobalButton
        text="Chia sẻ ngay"
        isLoading={isAsking || !!shared}
        colorLoading={CommonColors.jade_green}
        containerStyle={styles.share}
        textStyle={styles.shareText}
        onPress={() => handleGetData(askToShare, setShared)}
      />
    </LevelCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: GAP, paddingVertical: PADDING },
  praise: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: ratioH(8) },
  cup: { flexShrink: 1, width: ratioW(160), height: ratioW(160) },
  done: { color: CommonColors.gray12 },
  course: { textAlign: 'center', color: CommonColors.blue1 },
  // Leaves room for the button that opens the review of due words, which may float beside this text.
  road: { maxWidth: ratioW(240), textAlign: 'center', color: CommonColors.gray1 },
  share: { height: SHARE_HEIGHT },
  shareText: { color: CommonColors.jade_green },
});
