import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { MascotSheet } from '#/components/mascot/MascotSheet';
import { TopicCard } from '#/components/mascot/TopicCard';
import { screen } from '#/components/screen';
import { useStayInApp } from '#/components/stay-in-app';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GlobalVariable } from '#/services/global-variable';
import { navigate, openLearnHome } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { CloseButton } from '../components/CloseButton';
import { Pictures } from '../pictures';
import type { SituationIntroCard } from '../records';
import { useWaysOn } from './start-learning';

const SCREEN = SCREEN_TRACKING.TOPIC_SIGN_UP;

/**
 * Presents the first topic. Its button opens the sign-up for guests. For signed-in learners, it opens the
 * first lesson or the Learn home.
 */
function RegistrationProposalScreenFlowB({ data }: { data?: { data?: SituationIntroCard }[] }) {
  const topic = data?.[0]?.data ?? {};
  const { startLearning, leave, isBusy } = useWaysOn();
  useEffect(() => void trackingScreen(SCREEN), []);

  const signUp = () => {
    navigate(SCREEN_NAME.REGISTER_SCREEN);
    trackPress(SCREEN, 'sign_up_b');
  };
  const close = () =>
    leave(() => {
      openLearnHome();
      trackPress(SCREEN, 'no_sign_up');
    });
  useStayInApp(close);

  return (
    <>
      <MascotSheet
        background={Pictures.img_bg_splash}
        header={<CloseButton color={CommonColors.white} onPress={close} />}
        speaker={topic.image}
        speech={topic.sentence}
      >
        <TopicCard
          thumbnail={topic.thumbnail}
          subTitle={topic.sub_title}
          title={topic.title}
          groups={topic.groups?.map(({ icon, sub_title, topic_name }) => ({
            icon,
            caption: sub_title,
            name: topic_name,
          }))}
        >
          <GlobalButton
            isLinear
            useShadow
            text={topic.button}
            // Screen readers need a name for the button even if the server sent no text.
            label={topic.button || 'Bắt đầu'}
            containerStyle={styles.button}
            wrapBtn={styles.label}
            onPress={() => (GlobalVariable.accessToken ? startLearning() : leave(signUp))}
          />
        </TopicCard>
      </MascotSheet>
      {isBusy && <Loading />}
    </>
  );
}

export default screen(
  SCREEN_NAME.REGISTRATION_PROPOSAL_SCREEN_FLOW_B,
  RegistrationProposalScreenFlowB,
);

const styles = StyleSheet.create({
  // The button's text comes from the server and may take two lines.
  button: { alignSelf: 'center', width: '94%', height: 'auto', minHeight: ratioW(48) },
  label: { paddingVertical: ratioW(8) },
});
