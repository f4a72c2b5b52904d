import { StyleSheet, View } from 'react-native';

import { screen, type ScreenProps } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { CommonColors } from '#/theme/colors';
import { useSafeAreaPadding } from '#/theme/sizes';

import { HostedForm } from './HostedForm';

type Props = ScreenProps<typeof SCREEN_NAME.SURVEY_WEB_SCREEN, ['link']>;

/** Shows the survey to a learner who has accepted its invitation. */
function SurveyWebScreen({ link, onBack = leaveScreen }: Props) {
  const { paddingTop } = useSafeAreaPadding();
  const close = useLeaveOnce(() => onBack());

  return (
    <View style={[styles.screen, { paddingTop }]}>
      <HostedForm link={link} onClose={close} onNext={leaveScreen} />
    </View>
  );
}

export default screen(SCREEN_NAME.SURVEY_WEB_SCREEN, SurveyWebScreen, ['link']);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: CommonColors.white } });
