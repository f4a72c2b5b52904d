import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { leaveScreen, ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { GlobalCustomPopup, type CustomPopupHandle } from '#/components/windows/GlobalCustomPopup';
import { SCREEN_NAME } from '#/constants/route-names';
import { BackArrow } from '#/features/study/study-outline/BackArrow';
import { NightSky } from '#/features/study/study-outline/NightSky';
import { useLeaveOnce } from '#/hooks/leave-once';
import { prefetchImages } from '#/platform/drawing/image';
import { navigate, type ParamsOf } from '#/services/navigation';
import { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import { requestTestLevelOutline } from '../requests';
import { Section } from './Section';

const FIRST_TEST = 1;

const understood = { title: 'Mình hiểu rồi', callBack: () => {} };

/** Shows the rules of a spoken test, and starts it. */
function OutlineTest({ data }: NonNullable<ParamsOf<'OUTLINE_TEST_SCREEN'>>) {
  const test_id = data?.test_id || FIRST_TEST;
  const { reply: outline, frame } = useReply(requestTestLevelOutline, { test_id });
  const { title, content = [], background_image, avatar, popup } = outline ?? {};
  const notice = useRef<CustomPopupHandle>(null);
  const { paddingTop, paddingBottom } = useSafeAreaPadding();

  // Preloads the background picture of the talk, so that the talk can show it at once.
  useEffect(() => {
    if (background_image) void prefetchImages(background_image);
  }, [background_image]);

  const startTest = useLeaveOnce(() =>
    navigate(SCREEN_NAME.AI_TEST_SCREEN, {
      test_id,
      imgBackground: background_image,
      character: { avatar },
    }),
  );

  return (
    <View style={styles.screen}>
      <View style={[styles.header, { paddingTop }]}>
        <NightSky source={Pictures.bg_outline} overhang={CORNER} />
        <BackArrow onLeave={leaveScreen} />
        <Text role="heading" size={24} weight="bold" numberOfLines={3} style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.sheet}>
        <ScreenContent {...frame} hasWayOut={false}>
          <ScrollView contentContainerStyle={styles.sections}>
            {content.map((section, index) => (
              <Section key={index} {...section} />
            ))}
          </ScrollView>
        </ScreenContent>
        <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(16) }]}>
          <GlobalButton
            isLinear
            text="Bắt đầu"
            disabled={frame.isLoading}
            containerStyle={styles.button}
            onPress={() => (popup ? notice.current?.handleShow() : startTest())}
          />
        </View>
      </View>
      <GlobalCustomPopup
        ref={notice}
        data={{ sourceImage: Images.popup_face_1, btnAgree: understood, ...popup }}
      />
    </View>
  );
}

export default screen(SCREEN_NAME.OUTLINE_TEST_SCREEN, OutlineTest);

const CORNER = ratioW(24);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  header: { minHeight: ratioH(206) },
  title: {
    marginTop: ratioW(4),
    marginBottom: ratioW(16),
    paddingHorizontal: ratioW(32),
    lineHeight: ratioW(32),
    textAlign: 'center',
    color: CommonColors.white,
  },
  sheet: {
    flex: 1,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  sections: { gap: ratioW(24), padding: ratioW(24) },
  footer: {
    padding: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 -2px 12px ${CommonColors.shadow4}`,
  },
  button: { width: '100%' },
});
