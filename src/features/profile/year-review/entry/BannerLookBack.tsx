import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { YearEndReviewBlock } from '#/features/account/new-year/store/actions';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ButtonNewYear } from '../ButtonNewYear';
import { Pictures } from '../pictures';
import { useReview } from '../use-review';

const BLOCK = 'tab_profile/tet_review_block';

/** The banner on the profile that leads to the year review. It is shown while the server offers one. */
export function BannerLookBack() {
  const offer = useSelector(({ newYear2024 }) => newYear2024.isShowModalNewYear);
  return offer && <Banner offer={offer} />;
}

function Banner({ offer }: { offer: YearEndReviewBlock }) {
  const isRead = useSelector(({ newYear2024 }) => newYear2024.isReadNewYear);
  const openReview = useReview((data) => navigate(SCREEN_NAME.PARAMETER_LIST_SCREEN, { data }));

  // The server sends the offer again with each refresh of the statistics, and each time the banner counts as
  // viewed again.
  useEffect(() => trackingScreen(BLOCK), [offer]);

  function start() {
    trackPress(BLOCK, 'tet_review_block');
    if (offer.is_show_popup) {
      trackingScreen('tab_learn/tet_review_intro_pu');
      navigate(MODAL_NAME.MODAL_NEWYEAR, { widget_name: 'explore_tet_review_profile' });
    } else {
      openReview();
    }
  }

  return (
    <View style={styles.banner}>
      <Image source={Pictures.bg_banner} style={StyleSheet.absoluteFill} />
      <Image source={Pictures.banner} contentFit="contain" style={styles.picture} />
      <Text size={16} weight="semibold" style={styles.text}>
        Nhìn lại hành trình học tiếng Anh năm 2023 của bạn 😌
      </Text>
      <View style={styles.row}>
        <ButtonNewYear
          title="Xem ngay"
          style={styles.button}
          textStyle={styles.label}
          onPress={start}
        />
        {!isRead && <View style={styles.dot} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    height: ratioW(140),
    justifyContent: 'center',
    gap: ratioW(12),
    // Leaves room for the picture, which sticks out above the banner.
    marginTop: ratioW(32),
    paddingLeft: ratioW(16),
  },
  picture: {
    position: 'absolute',
    right: -ratioW(8),
    bottom: 0,
    width: ratioW(150),
    height: ratioW(165),
  },
  text: { width: ratioW(205), color: CommonColors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  button: { width: ratioW(96), height: ratioW(35) },
  label: { fontSize: ratioW(14) },
  dot: {
    width: ratioW(14),
    height: ratioW(14),
    borderWidth: ratioW(2),
    borderRadius: ratioW(7),
    borderColor: CommonColors.white,
    backgroundColor: CommonColors.red3,
  },
});
