import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { updateSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { useLeaveOnce } from '#/hooks/leave-once';
import { Picture } from '#/platform/drawing/picture';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { randomNewId } from '#/utils/timing';

import type { GiftTopicPopupData } from '../records';
import { FestiveCard } from './FestiveCard';

/** A window with a topic that the learner gets as a gift for the new year. */
function ModalGiftNewYear({ data: gift }: { data: GiftTopicPopupData }) {
  const { image, title, text, button = 'Học ngay', topic_id } = gift;
  const dispatch = useDispatch();

  /** Closes the window, and makes the road beneath scroll to the topic. */
  const handleGoLearn = useLeaveOnce(() => {
    if (topic_id) dispatch(updateSearchStatus({ data: { idSearch: randomNewId(topic_id) } }));
    goBack();
  });

  return (
    <FestiveCard>
      <Picture source={image} contentFit="fill" style={styles.picture} />
      <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
        {title}
      </Text>
      <Text size={16} numberOfLines={3} adjustsFontSizeToFit style={styles.text}>
        {text}
      </Text>
      <GlobalButton isLinear text={button} containerStyle={styles.button} onPress={handleGoLearn} />
    </FestiveCard>
  );
}

export default screen(MODAL_NAME.MODAL_GIFT_NEWYEAR, ModalGiftNewYear, ['data']);

const styles = StyleSheet.create({
  picture: { width: ratioW(343), height: ratioW(260), borderRadius: ratioW(24) },
  title: { marginTop: ratioW(16), marginHorizontal: ratioW(20), textAlign: 'center' },
  text: {
    marginTop: ratioW(4),
    marginHorizontal: ratioW(20),
    color: CommonColors.text7,
    textAlign: 'center',
  },
  button: { width: ratioW(296), marginVertical: ratioW(16) },
});
