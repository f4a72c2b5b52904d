import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { StopOrStay } from '#/components/modals/StopOrStay';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

interface Props extends Pick<
  ComponentProps<typeof StopOrStay>,
  'stop' | 'onStop' | 'onStay' | 'isBusy'
> {
  icon: IconName;
  title: string;
  text: string;
}

/**
 * The question and the buttons of the windows in which the learner confirms that they want to learn words
 * again.
 */
export const RelearnQuestion = ({ icon, title, text, ...ways }: Props) => (
  <>
    <View style={styles.icon}>
      <Icon name={icon} size={32} color={CommonColors.jade_green} />
    </View>
    <Text role="heading" weight="semibold" style={styles.title}>
      {title}
    </Text>
    <Text size={14} style={styles.text}>
      {text}
    </Text>
    <StopOrStay style={styles.buttons} stay="Xác nhận" {...ways} />
  </>
);

const styles = StyleSheet.create({
  icon: {
    padding: ratioW(16),
    borderRadius: ratioW(32),
    backgroundColor: CommonColors.jade_green3,
  },
  title: {
    marginTop: ratioH(16),
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'center',
    color: CommonColors.text1,
  },
  text: { marginTop: ratioH(8), lineHeight: 22, textAlign: 'center', color: CommonColors.text2 },
  buttons: { marginTop: ratioH(24) },
});
