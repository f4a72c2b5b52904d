import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { Images } from '#/assets/images';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import type { ResultParams } from '../situations';
import { noteAction } from '../ways/note-action';
import { Details } from './Details';
import type { ConversationSummary } from './requests';
import { PaleButton, ResultPage } from './ResultPage';
import { SkillRows } from './SkillRows';
import { skillsOf } from './skills';
import { useWayOn } from './use-way-on';

interface Props {
  talk: Partial<ResultParams>;
  summary: ConversationSummary;
  /** The talk could not be judged: that is no reason for praise. */
  isFailed: boolean;
}

/** How a talk went, with a second try and the way on. */
export function RegularBody({ talk, summary, isFailed }: Props) {
  const { leave, isWaiting, hasMore } = useWayOn(talk, summary);
  const { heading, skills_detail, fix_sentences = [], improve_words = [] } = summary;
  const { pronunciation, grammar, vocabulary } = skillsOf(skills_detail);

  const tryAgain = useLeaveOnce(() => {
    noteAction('click_try_again');
    leaveScreen();
  });

  return (
    <ResultPage
      ground={<Image source={Pictures.circle_bg} style={StyleSheet.absoluteFill} aria-hidden />}
      infoColor={CommonColors.text8}
      medal={
        <Image
          source={isFailed ? Images.img_lumora : Pictures.img_points_won}
          style={styles.medal}
          contentFit="contain"
          aria-hidden
        />
      }
      praise={
        <>
          {!isFailed && (
            <Text accessibilityRole="header" size={26} weight="bold" style={styles.centred}>
              Thật tuyệt vời!
            </Text>
          )}
          {!!heading && (
            <Text size={16} style={[styles.centred, styles.heading]}>
              {heading}
            </Text>
          )}
        </>
      }
      skills={skills_detail && <SkillRows rows={[[pronunciation, grammar, vocabulary]]} />}
      details={
        fix_sentences.length + improve_words.length > 0 && (
          <Details sentences={fix_sentences} words={improve_words} source="Quibo_summary" />
        )
      }
      buttons={
        <ResultFooter
          text={hasMore ? 'Tiếp tục' : 'Về màn chính'}
          isLoading={isWaiting}
          beside={<PaleButton text="Thử lại" onPress={tryAgain} />}
          onPress={leave}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  medal: { alignSelf: 'center', width: ratioW(220), height: ratioW(176) },
  centred: { textAlign: 'center' },
  heading: { lineHeight: ratioW(24), color: CommonColors.text11 },
});
