import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize, useNavPadding } from '#/theme/sizes';

import { BackArrow } from '../BackArrow';
import { LessonPicture } from '../LessonPicture';
import { NightSky } from '../NightSky';
import { Pictures } from '../pictures';
import type { TopicSummary } from '../records';
import { progressOf } from './progress';
import { SummaryProgressBar } from './SummaryProgressBar';

const PICTURE = CommonSize.srcHeight > 812 ? 118 : 64;
const RINGS = [CommonColors.white, CommonColors.yellow];

interface Props {
  summary: TopicSummary;
  onLeave: () => void;
}

/** Congratulates the learner, and shows their progress towards the topic's situation. */
export function Congratulation({ summary, onLeave }: Props) {
  const { username = '', situation_lesson } = summary;
  const progress = progressOf(summary);
  const paddingTop = useNavPadding();

  return (
    <View style={[styles.feast, { paddingTop }]}>
      <NightSky source={Pictures.bg_summary} />
      <BackArrow onLeave={onLeave} />
      <SummaryProgressBar {...progress} />
      <Image
        source={Pictures.img_summary_cheer}
        contentFit="contain"
        style={styles.cheer}
        aria-hidden
      />
      <View style={styles.praise}>
        <Text role="heading" size={26} weight="bold" numberOfLines={2} style={styles.text}>
          {`Chúc mừng ${username}`}
        </Text>
        <Text size={16} weight="medium" style={styles.text}>
          {progress.remaining ? `Còn ${progress.remaining} bài bạn sẽ tới` : 'Bạn đã đến bài học'}
        </Text>
      </View>
      <View style={styles.situation}>
        <LessonPicture uri={situation_lesson?.thumbnail} size={PICTURE} rings={RINGS} />
        <Text size={12} weight="bold" style={styles.caption}>
          NHẬP VAI TÌNH HUỐNG
        </Text>
        <Text size={20} weight="semibold" style={styles.text}>
          {situation_lesson?.name_en}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  feast: { flexGrow: 1, alignItems: 'center' },
  // The picture fills the space that the other parts leave.
  cheer: { flexGrow: 1, alignSelf: 'stretch', minHeight: ratioW(64) },
  praise: { gap: ratioW(4), marginBottom: ratioH(20) },
  text: { paddingHorizontal: ratioW(24), textAlign: 'center', color: CommonColors.white },
  situation: { alignItems: 'center', gap: ratioW(4), paddingBottom: ratioH(52) },
  caption: { marginTop: ratioH(10), letterSpacing: 1, color: CommonColors.yellow },
});
