import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GradientText } from '#/components/graphics/GradientText';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize, useSafeAreaPadding } from '#/theme/sizes';

import { Pennant } from '../Pennant';
import { CertificateImage, type CertificateImageHandle } from '../picture/CertificateImage';
import { PictureButtons } from '../picture/PictureButtons';
import type { CertificatePopup } from '../route-params';
import { ModalChangeName, type ChangeNameHandle } from './ModalChangeName';

const SCREEN = SCREEN_TRACKING.CERTIFICATE_CONGRAT;

/** Congratulates the learner on the certificate of a level. They can change the name on it once. */
function ActiveCertificateScreen({ data }: { data: CertificatePopup }) {
  const { level, level_badge, title, description, certificate, user_name } = data;
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const picture = useRef<CertificateImageHandle>(null);
  const naming = useRef<ChangeNameHandle>(null);
  const [newName, setNewName] = useState<string>();

  useEffect(() => trackingScreen(SCREEN), []);

  function handleDownload() {
    trackPress(SCREEN, 'download_certificate_congrat');
    return picture.current?.handleDownloadImage();
  }

  function handleShare() {
    trackPress(SCREEN, 'share_certificate_congrat');
    return picture.current?.handleShare();
  }

  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingTop, paddingBottom: paddingBottom + ratioW(24) }}
      >
        <Pennant
          width={CommonSize.srcWidth}
          band={paddingTop + BAND}
          point={POINT}
          color={PENNANT}
        />
        <GlobalNewHeader
          iconLeft={<Icon name="arrow-left" color={CommonColors.white} />}
          onPressLeft={leaveScreen}
          containerStyle={styles.header}
        />
        <View style={styles.content}>
          <Image source={level_badge} style={styles.badge} contentFit="contain" />
          <Text accessibilityRole="header" size={24} weight="semibold" style={styles.title}>
            {title}
          </Text>
          <Text size={16} weight="semibold" style={styles.description}>
            {description}
          </Text>
          <View style={styles.certificate}>
            <CertificateImage
              ref={picture}
              data={{ uri: certificate, name: newName ?? user_name, is_disabled: true }}
              containerStyle={styles.picture}
            />
          </View>
          <View style={styles.rename}>
            {newName === undefined && (
              <Pressable style={styles.link} onPress={() => naming.current?.handleShow()}>
                <GradientText colors={LINK} size={16} weight="semibold">
                  Đổi tên trên chứng chỉ
                </GradientText>
              </Pressable>
            )}
          </View>
          <PictureButtons
            handleDownload={handleDownload}
            handleShare={handleShare}
            style={styles.buttons}
          />
        </View>
      </ScrollView>
      <ModalChangeName ref={naming} level={level} handleChange={setNewName} />
    </View>
  );
}

export default screen('ACTIVE_CERTIFICATE_SCREEN', ActiveCertificateScreen, ['data']);

const PENNANT = '#0D121C';
const BAND = ratioW(100);
const POINT = ratioW(50);
/** How far the badge reaches into the pennant. */
const OVERLAP = ratioW(85);

const LINK = [CommonColors.jade_green, CommonColors.jade_green1];

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  header: { position: 'absolute', top: 0 },
  content: {
    alignItems: 'center',
    marginTop: BAND + POINT - OVERLAP,
    paddingHorizontal: ratioW(16),
  },
  badge: { width: ratioW(127), height: ratioW(162) },
  title: { marginTop: ratioW(12), lineHeight: ratioW(34), textAlign: 'center' },
  description: {
    maxWidth: ratioW(237),
    marginTop: ratioW(4),
    lineHeight: ratioW(24),
    textAlign: 'center',
  },
  certificate: { width: '100%', marginTop: ratioW(24) },
  picture: { marginBottom: 0 },
  // Keeps its height after the link has disappeared, so that the buttons below don't move.
  rename: { height: ratioW(48), justifyContent: 'center' },
  link: { padding: ratioW(12) },
  buttons: { width: '100%', marginTop: ratioW(24) },
});
