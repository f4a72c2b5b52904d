import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { Image } from '#/platform/drawing/image';
import { GlobalVariable } from '#/services/global-variable';
import { monitoring } from '#/services/monitoring';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { Pictures } from '../pictures';
import type { AITopicListReply } from './requests';

function noteClick(outcome: 'fail' | 'success') {
  const name = `${SCREEN_NAME.HOME_AI_SCREEN}_click_button_create_situation_${outcome}`;
  monitoring.addAction(name, { service: DD_RUM_SERVICE.QUIBO_GPT, interaction_flow: name });
}

function handleGoCreateSituationScreen() {
  if (!GlobalVariable.accessToken) {
    handleShowPopupRegister();
    noteClick('fail');
    return;
  }
  navigate(SCREEN_NAME.CREATE_SITUATION_SCREEN);
  noteClick('success');
  trackPress(SCREEN_TRACKING.HOME_AI, 'tinh_huong_ca_nhan_hoa');
}

/** Invites the learner to create a situation of their own. */
export const OwnSituationBanner = ({
  texts = {},
}: {
  texts?: AITopicListReply['personalized_gpt_topic_block'];
}) => (
  <TapSurface style={styles.banner} onPress={handleGoCreateSituationScreen}>
    <Image source={Pictures.img_own_situation} style={styles.picture} contentFit="contain" />
    <View style={styles.heading}>
      <Icon filled name="sparkles" size={ratioW(18)} color={CommonColors.yellow5} />
      <Text role="heading" size={16} weight="bold" numberOfLines={2} style={styles.title}>
        {texts.title || 'Cá nhân hoá AI'}
      </Text>
    </View>
    <Text size={12} numberOfLines={3} style={styles.description}>
      {texts.description || 'Tạo nhân vật và tình huống của riêng bạn'}
    </Text>
    <GlobalButton
      isLinear
      text="Tạo tình huống"
      containerStyle={styles.button}
      wrapBtn={styles.fill}
      textStyle={styles.label}
      onPress={handleGoCreateSituationScreen}
    />
  </TapSurface>
);

const styles = StyleSheet.create({
  banner: {
    height: ratioW(200),
    justifyContent: 'center',
    marginTop: ratioW(16),
    marginHorizontal: ratioW(12),
    paddingLeft: ratioW(20),
    // Keeps the texts clear of the picture on the right.
    paddingRight: ratioW(150),
  },
  picture: { position: 'absolute', ...absoluteStyle },
  heading: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  title: { flexShrink: 1 },
  description: {
    marginTop: ratioW(6),
    lineHeight: ratioW(18),
    color: CommonColors.text11,
  },
  button: { width: ratioW(129), height: ratioW(40), marginTop: ratioW(14) },
  fill: { paddingHorizontal: ratioW(8) },
  label: { fontSize: ratioW(13) },
});
