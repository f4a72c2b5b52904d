import { StatusBar } from 'expo-status-bar';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import type { ShareCardHandle } from '#/components/graphics/ShareCard';
import { Staged, useTimeline } from '#/components/graphics/Staged';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Image } from '#/platform/drawing/image';
import { trackPress } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { AchievementTiles } from '../AchievementTiles';
import { nameOnCertificate, type CompletionCertificate } from '../certificate';
import { Greeting } from '../Greeting';
import { Pictures } from '../pictures';
import { ShotShareScreen } from '../ShotShareScreen';

/** The five blocks of the screen appear one after another, over 7 seconds. */
const BLOCKS = { length: 5, duration: 7000 };

/**
 * The screen at the end of the vocabulary road. Shows what the learner has achieved, and which abilities
 * they have gained.
 */
function CongratulationsScreen({ data: certificate = {} }: { data?: CompletionCertificate }) {
  const dispatch = useDispatch();
  const insets = useSafeAreaPadding();
  const profile = useSelector(({ user }) => user.profile);
  const card = useRef<ShareCardHandle>(null);
  const [isSharing, setSharing] = useState(false);
  const [isGreeted, setGreeted] = useState(false);
  const [time] = useTimeline({ ...BLOCKS, isStarted: isGreeted });
  const block = (place: number) => ({ time, from: place, to: place + 1, y: ratioW(25) });

  async function share() {
    trackPress('congrat_vocab_finish', 'share_vocab_finish');
    setSharing(true);
    await card.current?.handleShare();
    setSharing(false);
  }

  const finish = useLeaveOnce(() => {
    dispatch(reloadRoad());
    leaveScreen();
  });

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <ShotShareScreen ref={card} data={certificate} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={insets}>
        <View style={styles.body}>
          <Staged {...block(0)} style={styles.badge}>
            <Image source={Pictures.img_bg_avatar} style={StyleSheet.absoluteFill} />
            <Image source={profile.avatar || Images.avatar_default} style={styles.avatar} />
          </Staged>
          <Staged {...block(1)} style={styles.praise}>
            <Text accessibilityRole="header" size={20} weight="bold" style={styles.white}>
              Chúc mừng {nameOnCertificate(profile)}
            </Text>
            <Text size={16} style={styles.white}>
              Bạn đã hoàn thành khoá học
            </Text>
            <View style={styles.ribbon}>
              <Image source={Pictures.img_bg_level} style={StyleSheet.absoluteFill} />
              <Text size={18} weight="bold" style={styles.white}>
                Tiếng anh trung cấp B1
              </Text>
            </View>
          </Staged>
          <Staged {...block(2)} style={[styles.box, styles.achievements]}>
            <Text size={16} weight="bold">
              Thành tích của bạn
            </Text>
            <View style={styles.tiles}>
              <AchievementTiles certificate={certificate} />
            </View>
          </Staged>
          <Staged {...block(3)} style={styles.box}>
            <Text size={16} weight="bold">
              Bây giờ bạn đã có thể
            </Text>
            {certificate.ability?.map((text, index) => (
              <View key={index} style={styles.ability}>
                <Icon name="check-circle" size={ratioW(18)} color={CommonColors.jade_green} />
                <Text size={14} style={styles.text}>
                  {text}
                </Text>
              </View>
            ))}
          </Staged>
          <Staged {...block(4)} style={styles.buttons}>
            <GlobalButton isLinear text="Chia sẻ ngay" isLoading={isSharing} onPress={share} />
            <GlobalButton
              text="Hoàn thành"
              textStyle={Fonts.BeVietnamProRegular}
              onPress={finish}
            />
          </Staged>
        </View>
      </ScrollView>
      {!isGreeted && <Greeting onGone={() => setGreeted(true)} />}
    </View>
  );
}

export default screen('CONGRATULATIONS_SCREEN', CongratulationsScreen);

const AVATAR = ratioW(80);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  // Tight spacing, so that both buttons fit on a phone of average height.
  body: { alignItems: 'center', gap: ratioW(12), paddingVertical: ratioW(16) },
  badge: {
    width: ratioW(290),
    height: ratioW(144),
    alignItems: 'center',
    justifyContent: 'center',
  },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  praise: { alignItems: 'center', gap: ratioW(8) },
  white: { color: CommonColors.white, textAlign: 'center' },
  ribbon: {
    width: ratioW(314),
    height: ratioW(62),
    alignItems: 'center',
    justifyContent: 'center',
  },
  box: {
    width: ratioW(327),
    gap: ratioW(12),
    padding: ratioW(20),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  achievements: { height: ratioW(148), alignItems: 'center', justifyContent: 'center' },
  tiles: { flexDirection: 'row', gap: ratioW(17) },
  ability: { flexDirection: 'row', gap: ratioW(10) },
  text: { flex: 1, lineHeight: ratioW(20) },
  buttons: { gap: ratioW(10) },
});
