/*
 * Shows the result of an onboarding talk: a picture, title and heading, three skill boxes, and
 * corrections that open on request. The summary supplies the content, and the talk supplies only
 * the callback that continues the lesson. The footer continues, and after a failure it also offers
 * another attempt at judging.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import type { ResultParams } from '../situations';
import { Details, DetailsLink } from './Details';
import { ItemBodyOnboard } from './ItemBodyOnboard';
import type { ConversationSummary } from './requests';
import { skillsOf } from './skills';

interface Props {
  talk: Partial<ResultParams>;
  summary: ConversationSummary;
  /**
   * Adds a second button that calls `judgeAgain`. The main button stays, so a failed judgement
   * doesn't block the lesson.
   */
  isFailed: boolean;
  judgeAgain: () => void;
}

/** The result of a talk that is a step of an onboarding lesson. Its button continues the lesson. */
export function BodyOnboard({ talk: { onNext }, summary, isFailed, judgeAgain }: Props) {
  const top = useNavPadding();
  // Nothing here sets this back to false, so the details stay open once shown and their link
  // disappears.
  const [isOpen, setOpen] = useState(false);
  // The corrections default to an empty list because their length is read below. The other fields
  // may stay undefined.
  const { title, heading, thumbnail, skills_detail, fix_sentences = [], improve_words } = summary;
  // A `score` of 0 is treated like a missing one: the pronunciation box then gets undefined. A
  // score such as 68 lets the skill through.
  const { score, pronunciation, grammar, vocabulary } = skillsOf(skills_detail);

  // Without a callback there is no lesson to continue, so the screen is simply left. Otherwise it
  // closes before `onNext` runs. If `onNext` opens a screen, the reverse order would make `goBack`
  // close that one instead.
  const goOn = useLeaveOnce(() => {
    if (!onNext) return leaveScreen();
    goBack();
    onNext();
  });

  // A thumbnail fills the picture frame and may be cropped, while the bundled picture used in its
  // absence is fitted whole.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + ratioH(16) }]}>
        <GlobalImage
          source={thumbnail ? { uri: thumbnail } : Images.img_lumora}
          contentFit={thumbnail ? 'cover' : 'contain'}
          style={styles.picture}
          aria-hidden
        />
        {!!title && (
          <Text accessibilityRole="header" size={22} weight="bold" style={styles.centred}>
            {title}
          </Text>
        )}
        {!!heading && (
          <Text size={16} style={[styles.centred, styles.heading]}>
            {heading}
          </Text>
        )}
        <View style={styles.boxes}>
          <ItemBodyOnboard skill={grammar} />
          <ItemBodyOnboard skill={score ? pronunciation : undefined} />
          <ItemBodyOnboard skill={vocabulary} />
        </View>
        {!isOpen && fix_sentences.length > 0 && (
          <DetailsLink text="Xem nhận xét chi tiết" onPress={() => setOpen(true)} />
        )}
        {isOpen && (
          <Details
            marksParts
            sentences={fix_sentences}
            words={improve_words}
            source="Quibo_summary"
          />
        )}
      </ScrollView>
      <ResultFooter
        text="Tiếp tục"
        second={isFailed && { text: 'Thử lại', onPress: judgeAgain }}
        onPress={goOn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  content: { flexGrow: 1, gap: ratioH(16), padding: ratioW(16) },
  picture: { width: ratioW(343), height: ratioW(221), borderRadius: ratioW(16) },
  centred: { textAlign: 'center' },
  heading: { lineHeight: ratioW(24), color: CommonColors.text11 },
  boxes: { flexDirection: 'row', gap: ratioW(8) },
});
