import { StyleSheet } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  icon: IconName;
  label: string;
  onPress: () => void;
}

/** A round button at the top of a screen that a film or an animated character fills. */
export const FilmButton = ({ icon, label, onPress }: Props) => (
  <HeaderIcon
    icon={<Icon name={icon} size={ratioW(24)} color={CommonColors.white} />}
    label={label}
    style={filmDisc}
    onPress={onPress}
  />
);

/** A dark disc behind an icon, because the film may be as bright as the icon. */
export const { filmDisc } = StyleSheet.create({
  filmDisc: {
    width: ratioW(36),
    height: ratioW(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(18),
    backgroundColor: CommonColors.shadow2,
  },
});
