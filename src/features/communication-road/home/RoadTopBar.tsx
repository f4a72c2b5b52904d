/*
 * Draws the top of the communication road: the learner's level, or a drawing when there is none,
 * and the notification bell for those who are signed in. RoadTopBar reads the sign-in state from
 * the store and hands it to LevelBadge, where it decides what a press opens. The level itself
 * comes from the parent.
 */
import { Image } from 'expo-image';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Images } from '#/assets/images';
import { handleShowPopupRegister } from '#/components/popup-facade';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { Process } from '#/features/level-tests/Process';
import { NotificationBell } from '#/features/notifications/components/NotificationBell';
import type { TargetLevelProgress } from '#/features/study/store/topics';
import { navigate } from '#/services/navigation';
import type { RootState } from '#/store/state';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

/** The level that the learner is working towards, and their notifications. */
export function RoadTopBar({ level }: { level?: TargetLevelProgress | null }) {
  // Reduced to a boolean, so that a renewed token doesn't draw the bar again; only signing in or
  // out does.
  const isSignedIn = useSelector(({ user }: RootState) => !!user.access_token);

  return (
    <View style={styles.bar}>
      {level ? (
        <LevelBadge level={level} isSignedIn={isSignedIn} />
      ) : (
        <Image source={Images.img_road_header} style={styles.drawing} contentFit="contain" />
      )}
      {isSignedIn && <NotificationBell />}
    </View>
  );
}

/**
 * The badge with its name and description. A guest can see it too, but a press asks them to
 * register instead of opening the certificate.
 */
function LevelBadge({ level, isSignedIn }: { level: TargetLevelProgress; isSignedIn: boolean }) {
  // The field level is renamed, because the prop that holds it already has that name.
  const { level_badge, level: name, level_description, progress } = level;
  const open = () =>
    isSignedIn ? navigate(SCREEN_NAME.YOUR_CERTIFICATE_SCREEN) : handleShowPopupRegister();

  // The progress row is left out only for null or undefined. A progress of 0 is still shown, as an
  // empty start with "0%".
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.level} onPress={open}>
      <Image source={level_badge} style={styles.badge} contentFit="contain" />
      <View style={styles.texts}>
        <Text style={styles.name}>
          {name} <Text style={styles.description}>{level_description}</Text>
        </Text>
        {progress != null && (
          <View style={styles.progress}>
            <View style={styles.track}>
              <Process data={{ progress }} />
            </View>
            <Text style={styles.percent}>{progress}%</Text>
          </View>
        )}
      </View>
    </TouchableOpacity>
  );
}

/**
 * The drawing and the badge take both width and height from ratioW, so that their proportions
 * don't depend on the height of the screen.
 */
const styles = StyleSheet.create({
  bar: {
    height: ratioH(104),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioH(8),
    backgroundColor: CommonColors.white,
  },
  drawing: { width: ratioW(150), height: ratioW(44) },
  level: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  badge: { width: ratioW(45), height: ratioW(57) },
  texts: { gap: ratioH(4) },
  name: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioH(12), color: CommonColors.blue1 },
  description: { ...Fonts.BeVietnamProRegular, fontSize: ratioH(10), color: CommonColors.text8 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  track: { width: ratioW(41) },
  percent: { ...Fonts.BeVietnamProMedium, fontSize: ratioH(10), color: CommonColors.text8 },
});
