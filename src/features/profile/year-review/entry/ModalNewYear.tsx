import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { givenNameOf } from '#/features/account/accounts/display-name';
import { Image } from '#/platform/drawing/image';
import { replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ButtonNewYear } from '../ButtonNewYear';
import { Pictures } from '../pictures';
import { saveReviewAction } from '../requests';
import { useReview } from '../use-review';
import { FestiveCard } from './FestiveCard';

/** A window that introduces the year review. */
function ModalNewYear({ widget_name = '' }) {
  const dispatch = useDispatch();
  const givenName = useSelector(({ user: { profile } }) =>
    givenNameOf(profile.username || profile.name || undefined),
  );
  const openReview = useReview((data) => replace(SCREEN_NAME.PARAMETER_LIST_SCREEN, { data }));

  function start() {
    trackPress('tab_learn/tet_review_intro_pu', widget_name);
    dispatch(saveReviewAction({ data: { user_action: 'OPEN_REVIEW' } }));
    openReview();
  }

  return (
    <FestiveCard>
      <Image source={Pictures.bg_intro} style={StyleSheet.absoluteFill} />
      <Text
        accessibilityRole="header"
        size={20}
        weight="semibold"
        numberOfLines={2}
        adjustsFontSizeToFit
        style={styles.title}
      >
        {`Các cột mốc tiếng Anh đáng nhớ của ${givenName}`}
      </Text>
      <Text size={16} style={styles.text}>
        trong 2023 cùng The Lumora!
      </Text>
      <Image source={Pictures.intro} contentFit="contain" style={styles.picture} />
      <ButtonNewYear title="Xem ngay" style={styles.button} onPress={start} />
    </FestiveCard>
  );
}

export default screen(MODAL_NAME.MODAL_NEWYEAR, ModalNewYear);

const styles = StyleSheet.create({
  title: { marginTop: ratioW(28), marginHorizontal: ratioW(20), textAlign: 'center' },
  text: { marginTop: ratioW(4), color: CommonColors.text7, textAlign: 'center' },
  picture: { width: ratioW(240), height: ratioW(200), marginVertical: ratioW(12) },
  button: { height: ratioW(41), marginBottom: ratioW(24) },
});
