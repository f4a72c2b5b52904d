import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { MascotSheet } from '#/components/mascot/MascotSheet';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Pressable } from '#/components/Pressable';
import { screen, type ScreenProps } from '#/components/screen';
import { TapShield } from '#/components/TapShield';
import { MODAL_NAME } from '#/constants/route-names';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { PageBody } from './pages/PageBody';
import { Pictures } from './pictures';
import { useSatisfactionSurveyV2 } from './use-satisfaction-survey';

type Props = ScreenProps<typeof MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN, []>;

/** Quibo asks the learner about the lesson, one question at a time. */
function SatisfactionSurveyV2Screen({ lessonId }: Props) {
  const survey = useSatisfactionSurveyV2(lessonId);
  const { page, index, answer, isSaving } = survey;
  if (!page) return null;

  const needsAnswer = page.screen_type !== 'IMPROVEMENT_FEEDBACK';
  return (
    <MascotSheet
      background={Pictures.img_bg_splash}
      header={
        <View style={styles.header}>
          <HeaderIcon
            icon={<Icon name="x" color={CommonColors.white} />}
            label="Đóng"
            onPress={survey.onClose}
          />
        </View>
      }
      speech={
        !!page.title && (
          <GlobalLookupHighlightText size={16} style={styles.title}>
            {page.title}
          </GlobalLookupHighlightText>
        )
      }
      sheetStyle={styles.sheet}
    >
      <PageBody key={`page ${index}`} page={page} answer={answer} onAnswer={survey.onAnswer} />
      {page.screen_type !== 'JOB' && (
        <View style={styles.footer}>
          {index > 0 && (
            <Pressable label="Quay lại" style={styles.back} onPress={survey.onBack}>
              <Icon name="arrow-left" color={CommonColors.text2} />
            </Pressable>
          )}
          <GlobalButton
            isLinear
            text="Tiếp tục"
            disabled={needsAnswer && answer === undefined}
            isLoading={isSaving}
            containerStyle={styles.next}
            onPress={survey.onNext}
          />
        </View>
      )}
      <TapShield key={`shield ${index}`} />
    </MascotSheet>
  );
}

export default screen(MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN, SatisfactionSurveyV2Screen);

const styles = StyleSheet.create({
  header: { alignItems: 'flex-start', paddingTop: ratioW(24), paddingLeft: ratioW(16) },
  title: { lineHeight: ratioW(24), color: CommonColors.text1 },
  // The sheet has the same height on every page, unless the keyboard takes some of it.
  sheet: { height: ratioH(420) },
  footer: {
    flexDirection: 'row',
    gap: ratioW(12),
    paddingTop: ratioW(8),
    paddingHorizontal: ratioW(24),
    paddingBottom: ratioW(24),
  },
  back: {
    width: ratioW(48),
    height: ratioW(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  next: { flex: 1, width: 'auto' },
});
