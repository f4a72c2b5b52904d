import { use, useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { SCREEN_NAME } from '#/constants/route-names';
import { mayLearn } from '#/features/course/learn-feed/access';
import type { HomePopup } from '#/features/course/learn-feed/topics';
import { Image } from '#/platform/drawing/image';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import { SituationHomeContext, type SetSituationHome } from '../context';
import { Pictures } from '../pictures';

interface Props {
  /** The popup that greets the learner. If it is of certain types, the button also shows a tooltip. */
  data: HomePopup | null;
  setSituationHomeContext: SetSituationHome;
}

const REVIEW = 'com_review_lesson';
const TYPES_WITH_TOOLTIP = ['COMMUNICATE_STRUCTURE_PRACTICE', 'COMMUNICATE_PRACTICE_TOOLTIP'];

/** The button that opens a review of sentence patterns. It is only shown if the server offers a review. */
export function MyPractice({ data, setSituationHomeContext }: Props) {
  const { structure_practice: practice, lesson_suggest_data: lesson } = use(SituationHomeContext);

  useEffect(() => {
    if (practice) trackingScreen(REVIEW);
  }, [practice]);

  if (!practice) return null;

  const handlePractice = () => {
    trackPress(REVIEW, 'start_review');
    if (lesson && !mayLearn(lesson)) return;
    setSituationHomeContext((home) => ({ ...home, structure_practice: null }));
    const { background, avatar } = practice;
    navigate(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN, {
      data: { background, avatar, dataPractice: practice },
    });
  };

  return (
    <Pressable label="Ôn tập mẫu câu" style={styles.column} onPress={handlePractice}>
      <Image source={Pictures.img_my_practice} style={styles.icon} contentFit="contain" />
      {TYPES_WITH_TOOLTIP.includes(data?.type ?? '') && (
        <Image source={Pictures.img_tooltip_practice} style={styles.tooltip} contentFit="contain" />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: ratioW(10) },
  icon: { width: ratioW(48), height: ratioW(48) },
  tooltip: { width: ratioW(96), height: ratioW(40), marginTop: -ratioW(10) },
});
