import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { BrokenPage } from '#/components/failures/BrokenPage';
import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { ADJUST_EVENT } from '#/constants/tracking';
import { onboardingAnswerMotivation } from '#/features/account/accounts/store/actions';
import { Image } from '#/platform/drawing/image';
import { sendAttributionEvent } from '#/services/attribution';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { useShallowEqualSelector } from '#/store/selectors';
import { ratioH, ratioW } from '#/theme/scale';

import { answerStyles } from '../questions/answer-styles';
import { AnswerList } from '../questions/AnswerList';
import type { OnboardingStageAnswer } from '../store/actions';
import { QuestionFrame } from './QuestionFrame';
import { useStageQuestion } from './use-stage-question';

const SCREEN = SCREEN_TRACKING.MOTIVATION;

/** The event that each motivation sends to the attribution service. */
const EVENTS = new Map([
  ['giao_tiep_doi_song', ADJUST_EVENT.GIAO_TIEP_DOI_SONG],
  ['giao_tiep_cong_viec', ADJUST_EVENT.GIAO_TIEP_CONG_VIEC],
  ['chuyen_nganh', ADJUST_EVENT.CHUYEN_NGANH],
  ['thi_cu', ADJUST_EVENT.THI_CU],
  ['giai_tri', ADJUST_EVENT.GIAI_TRI],
  ['khac', ADJUST_EVENT.KHAC],
]);

function Motivations({
  offered,
  picked,
  onToggle,
}: {
  offered: OnboardingStageAnswer[];
  picked: string[];
  onToggle: (code: string) => void;
}) {
  return (
    <AnswerList>
      {offered.map(({ answer, submit_answer = '', thumbnail }, index) => {
        const isPicked = picked.includes(submit_answer);
        return (
          <Pressable
            key={index}
            role="checkbox"
            checked={isPicked}
            style={[answerStyles.box, styles.row, isPicked && answerStyles.chosen]}
            onPress={() => onToggle(submit_answer)}
          >
            {!!thumbnail && (
              <Image source={thumbnail} style={styles.picture} contentFit="contain" />
            )}
            <Text size={16} weight="semibold" style={answerStyles.label}>
              {answer}
            </Text>
          </Pressable>
        );
      })}
    </AnswerList>
  );
}

/**
 * Asks why the learner learns English. They can pick any number of reasons, which are stored in the order in
 * which they were picked.
 */
function MotivationScreen({ type }: { type?: string }) {
  const dispatch = useDispatch();
  const knownJob = useShallowEqualSelector(({ user }) => user.profile?.job);
  const { question, isLoading, isFailed, reload } = useStageQuestion('motivation');
  const [picked, setPicked] = useState<string[]>([]);
  const job = type ?? knownJob ?? '';
  const offered = question?.data?.filter((each) => each.motivation_object?.includes(job)) ?? [];

  useEffect(() => trackingScreen(SCREEN), []);

  const toggle = (code: string) =>
    setPicked(picked.includes(code) ? picked.filter((other) => other !== code) : [...picked, code]);

  const goOn = () => {
    dispatch(onboardingAnswerMotivation({ motivation: picked.join(',') }));
    for (const code of picked) {
      const event = EVENTS.get(code);
      if (event) sendAttributionEvent(event);
    }
    navigate(SCREEN_NAME.QUESTION_LEVEL);
    trackPress(SCREEN, 'tiep_tuc');
  };

  return (
    <QuestionFrame
      title="Động lực học tiếng Anh của bạn là?"
      isLoading={isLoading}
      isFailed={isFailed}
      onReload={reload}
    >
      <GlobalErrorBoundries fallBackComponent={BrokenPage}>
        <Motivations offered={offered} picked={picked} onToggle={toggle} />
      </GlobalErrorBoundries>
      <GlobalButton
        isLinear
        text="Tiếp tục"
        disabled={!picked.length}
        containerStyle={styles.button}
        onPress={goOn}
      />
    </QuestionFrame>
  );
}

export default screen(SCREEN_NAME.MOTIVATION_SCREEN, MotivationScreen);

const styles = StyleSheet.create({
  row: { gap: ratioW(12) },
  picture: { width: ratioW(32), height: ratioW(32) },
  button: { alignSelf: 'center', marginTop: ratioH(8) },
});
