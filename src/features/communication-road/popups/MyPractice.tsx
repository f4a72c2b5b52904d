/*
 * Shows a button on the road for as long as the shared context holds a structure practice, and
 * opens that practice when pressed. The context also supplies the suggested lesson, whose access
 * type decides whether a guest must register first. Starting the practice removes it from the
 * context, which makes the button disappear.
 */
import { Image } from 'expo-image';
import { use, useEffect } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

import { Images } from '#/assets/images';
import { handleShowPopupRegister } from '#/components/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { ACCESS_TYPE, type HomePopup } from '#/features/study/store/topics';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { ratioW } from '#/theme/scale';

import { SituationHomeContext, type SetSituationHome } from '../context';

interface Props {
  /** What greets the learner on the road. */
  data: HomePopup | null;
  /**
   * Takes an updater function, so the other fields of the context are carried over.
   */
  setSituationHomeContext: SetSituationHome;
}

const REVIEW = 'com_review_lesson';
const TYPES_WITH_TOOLTIP = ['COMMUNICATE_STRUCTURE_PRACTICE', 'COMMUNICATE_PRACTICE_TOOLTIP'];
/**
 * Typed as unknown[] so that includes accepts a missing access type, which then simply isn't
 * found.
 */
const TYPES_WITH_ACCOUNT: unknown[] = [ACCESS_TYPE.USER, ACCESS_TYPE.PRO];

/** Leads to a review of sentence patterns, when there is one. */
export function MyPractice({ data, setSituationHomeContext }: Props) {
  const { structure_practice: practice, lesson_suggest_data } = use(SituationHomeContext);

  // Stands above the early return because hooks must run in the same order at every render. It
  // tracks again when another practice arrives.
  useEffect(() => {
    if (practice) trackingScreen(REVIEW);
  }, [practice]);

  if (!practice) return null;

  const handlePractice = () => {
    trackPress(REVIEW, 'start_review');
    // Without a suggested lesson this is false, and a guest may start the practice.
    const needsAccount = TYPES_WITH_ACCOUNT.includes(lesson_suggest_data?.access_type);
    if (needsAccount && !GlobalVariable.accessToken) {
      handleShowPopupRegister();
      return;
    }
    // Comes after the check of the account, so a guest who is sent to register keeps the button.
    // The constant practice still holds the data for the lines below.
    setSituationHomeContext((home) => ({ ...home, structure_practice: null }));
    const { background, avatar } = practice;
    navigate(SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN, {
      data: { background, avatar, dataPractice: practice },
    });
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Ôn tập mẫu câu"
      style={styles.column}
      onPress={handlePractice}
    >
      <Image source={Images.img_my_practice} style={styles.icon} contentFit="contain" />
      {TYPES_WITH_TOOLTIP.includes(data?.type ?? '') && (
        <Image source={Images.img_tooltip_practice} style={styles.tooltip} contentFit="contain" />
      )}
    </TouchableOpacity>
  );
}

/**
 * The negative margin pulls the tooltip up over the lower edge of the icon.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: ratioW(10) },
  icon: { width: ratioW(48), height: ratioW(48) },
  tooltip: { width: ratioW(96), height: ratioW(40), marginTop: -ratioW(10) },
});
