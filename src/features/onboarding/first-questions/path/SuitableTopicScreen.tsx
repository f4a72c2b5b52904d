import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { Image } from '#/platform/drawing/image';
import { GlobalVariable } from '#/services/global-variable';
import { openLearnHome, replace } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ResultFrame } from './ResultFrame';

/** How many topics are shown. The best ones are first in the list, and four fit on a phone's screen. */
const SHOWN = 4;

/** Shows the topics that suit the learner best. */
export default function SuitableTopicScreen() {
  const path = useShallowEqualSelector((state) => state.onboarding.dataLearningPath);
  const topics = path?.topic?.slice(0, SHOWN) ?? [];

  const leadOn = () => {
    if (GlobalVariable.accessToken) openLearnHome();
    else replace(SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN);
  };

  return (
    <ResultFrame
      title={'Lựa chọn chủ đề phù hợp\nnhất với bạn'}
      cards={topics.map((topic, index) => (
        <SuitableTopicItem key={index} {...topic} />
      ))}
      listStyle={styles.cards}
      cardStyle={styles.card}
      leadOn={leadOn}
    />
  );
}

const SuitableTopicItem = ({ topic, thumbnail }: { topic?: string; thumbnail?: string }) => (
  <>
    <View style={styles.tick}>
      <Icon name="check" size={ratioW(12)} color={CommonColors.white} strokeWidth={3} />
    </View>
    <Image source={thumbnail} style={styles.picture} contentFit="contain" />
    <Text size={14} weight="semibold" style={styles.name}>
      {topic}
    </Text>
  </>
);

const styles = StyleSheet.create({
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    paddingHorizontal: 0,
  },
  card: {
    width: ratioW(165),
    alignItems: 'center',
    gap: ratioW(8),
    padding: ratioW(16),
  },
  tick: {
    position: 'absolute',
    top: ratioW(10),
    right: ratioW(10),
    width: ratioW(20),
    height: ratioW(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(10),
    backgroundColor: CommonColors.jade_green1,
  },
  picture: { width: ratioW(91), height: ratioW(90) },
  name: { lineHeight: ratioW(20), textAlign: 'center' },
});
