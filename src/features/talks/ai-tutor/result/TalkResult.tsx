import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Images } from '#/assets/images';
import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { Details, type WordVoices } from './Details';
import type { ConversationSummary } from './requests';
import { ResultPage } from './ResultPage';
import { SkillRows } from './SkillRows';
import { skillsOf } from './skills';

interface Props extends WordVoices {
  summary: ConversationSummary;
  /** Whether the server couldn't judge the talk. The page then shows no praise. */
  isFailed: boolean;
  /** Whether the details are open from the start. */
  showsDetails?: boolean;
  buttons: ReactNode;
  /** Called when the learner presses the close button. If absent, there is no such button. */
  onClose?: () => void;
}

/** The result of a talk with the tutor. */
export function TalkResult({
  summary,
  isFailed,
  showsDetails,
  buttons,
  onClose,
  ...voices
}: Props) {
  const { heading, skills_detail, fix_sentences = [], improve_words = [] } = summary;
  const { pronunciation, grammar, vocabulary } = skillsOf(skills_detail);

  return (
    <ResultPage
      ground={
        isFailed ? (
          <Gradient angle={180} colors={PLAIN} style={StyleSheet.absoluteFill} />
        ) : (
          <Image source={Pictures.circle_bg} style={StyleSheet.absoluteFill} aria-hidden />
        )
      }
      iconColor={CommonColors.text8}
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
          <Details {...voices} sentences={fix_sentences} words={improve_words} />
        )
      }
      showsDetails={showsDetails}
      buttons={buttons}
      onClose={onClose}
    />
  );
}

/** The background after a failure. It has the colours of the usual picture, without the confetti. */
const PLAIN = ['#DDF6F1', CommonColors.white] as const;

const styles = StyleSheet.create({
  medal: { alignSelf: 'center', width: ratioW(220), height: ratioW(176) },
  centred: { textAlign: 'center' },
  heading: { lineHeight: ratioW(24), color: CommonColors.text11 },
});
