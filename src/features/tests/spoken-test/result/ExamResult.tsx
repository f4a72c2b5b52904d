import { StyleSheet, View } from 'react-native';

import { ScreenContent } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { NightSky } from '#/features/study/study-outline/NightSky';
import { Details } from '#/features/talks/ai-tutor/result/Details';
import { Judging } from '#/features/talks/ai-tutor/result/Judging';
import { ResultPage } from '#/features/talks/ai-tutor/result/ResultPage';
import { SkillRows } from '#/features/talks/ai-tutor/result/SkillRows';
import { Image } from '#/platform/drawing/image';
import type { useReply } from '#/store/use-reply';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { INPUT_TEST, type ExamSummary } from './requests';
import { testSkillsOf } from './skills';

interface Way {
  text: string;
  onPress: () => void;
}

interface Ways {
  pale: Way;
  main: Way;
}

interface Props extends Ways {
  result: ReturnType<typeof useReply<unknown, ExamSummary>>;
  /**
   * Called when the learner leaves the screen before there is a result. By default, goes back one screen.
   */
  onLeave?: () => void;
}

/** Shows the result of a spoken test, and an animation while the test is still being judged. */
export const ExamResult = ({ result, onLeave, ...ways }: Props) => (
  <View style={styles.screen}>
    <ScreenContent {...result.frame} onLeave={onLeave} waiting={<Judging />}>
      {result.reply && <Body exam={result.reply} {...ways} />}
    </ScreenContent>
  </View>
);

function Body({ exam, pale, main }: Ways & { exam: ExamSummary }) {
  const {
    title,
    subtitle,
    skills,
    fixed_sentences = [],
    improve_words = [],
  } = exam.summary_data ?? {};
  const { average } = skills ?? {};
  const hasLevel = exam.level_test_type === INPUT_TEST && !!average?.is_show;

  return (
    <ResultPage
      isTest
      ground={
        <View style={styles.sky}>
          <NightSky source={Pictures.bg_talk_end} />
        </View>
      }
      iconColor={CommonColors.white}
      medal={
        <Image
          source={Pictures.img_points_won}
          style={styles.medal}
          contentFit="contain"
          aria-hidden
        />
      }
      praise={
        <>
          <Text accessibilityRole="header" size={24} weight="bold" style={styles.praise}>
            {title}
          </Text>
          <Text size={14} style={styles.praise}>
            {subtitle}
          </Text>
        </>
      }
      skills={
        skills && (
          <>
            {hasLevel && (
              <View accessible style={styles.average}>
                <Text size={16} weight="semibold">
                  Bạn đang ở trình độ
                </Text>
                <Text size={48} weight="bold" style={styles.level}>
                  {average.level}
                </Text>
              </View>
            )}
            <SkillRows rows={testSkillsOf(skills)} />
          </>
        )
      }
      details={
        fixed_sentences.length + improve_words.length > 0 && (
          <Details sentences={fixed_sentences} words={improve_words} />
        )
      }
      buttons={<ResultFooter {...main} second={pale} />}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: ratioW(350) },
  medal: { alignSelf: 'center', width: ratioW(131), height: ratioW(105) },
  praise: { textAlign: 'center', color: CommonColors.white },
  average: { alignItems: 'center' },
  level: { color: CommonColors.jade_green },
});
