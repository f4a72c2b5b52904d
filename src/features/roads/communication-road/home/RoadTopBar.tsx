import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Pressable } from '#/components/Pressable';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { HomeTopBar } from '#/features/course/learn-feed/components/HomeTopBar';
import { Process } from '#/features/tests/certificates/Process';
import { Image } from '#/platform/drawing/image';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { TargetLevelProgress } from '../road';

interface Props {
  level?: TargetLevelProgress;
  /** Whether to show a back button. It is needed where there is no tab bar. */
  hasWayOut: boolean;
}

/** The bar above the road: the level that the learner is working towards, and their notifications. */
export const RoadTopBar = ({ level, hasWayOut }: Props) => (
  <HomeTopBar>
    <View style={styles.start}>
      {hasWayOut && (
        <HeaderIcon icon={<Icon name="left" />} label="Quay lại" onPress={leaveScreen} />
      )}
      {level ? (
        <LevelBadge level={level} />
      ) : (
        <Image source={Pictures.img_road_header} style={styles.drawing} contentFit="contain" />
      )}
    </View>
  </HomeTopBar>
);

/** Opens the learner's certificates. Guests have none, so they are invited to sign up. */
const openCertificates = () =>
  GlobalVariable.accessToken
    ? navigate(SCREEN_NAME.YOUR_CERTIFICATE_SCREEN)
    : handleShowPopupRegister();

function LevelBadge({ level }: { level: TargetLevelProgress }) {
  const { level_badge, level: name = 'Trình độ', level_description, progress } = level;

  return (
    <Pressable style={styles.level} onPress={openCertificates}>
      <Image source={level_badge} style={styles.badge} contentFit="contain" />
      <View style={styles.texts}>
        <Text weight="semibold" style={styles.name}>
          {name}{' '}
          <Text weight="regular" style={styles.description}>
            {level_description}
          </Text>
        </Text>
        {progress !== undefined && (
          <View style={styles.progress}>
            <View style={styles.track}>
              <Process data={{ progress }} />
            </View>
            <Text weight="medium" style={styles.percent}>
              {progress}%
            </Text>
          </View>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  start: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  drawing: { width: ratioW(150), height: ratioW(44) },
  level: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  badge: { width: ratioW(45), height: ratioW(57) },
  texts: { gap: ratioH(4) },
  name: { fontSize: ratioH(12), color: CommonColors.blue1 },
  description: { fontSize: ratioH(10), color: CommonColors.text8 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  track: { width: ratioW(41) },
  percent: { fontSize: ratioH(10), color: CommonColors.text8 },
});
