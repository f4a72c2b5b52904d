import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { SpaceIcon } from '#/components/chips/SpaceIcon';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

import type { FunctionKey } from './pages';
import { unit } from './unit';

/**
 * Pictures for the function keys, instead of the default icons. `transform2_image` is the shift key while
 * capitals are on.
 */
export type KeyPictures = Partial<
  Record<
    'back_image' | 'delete_image' | 'transform_image' | 'transform2_image' | 'space_image',
    ImageSourcePropType
  >
>;

const COLOR = CommonColors.black;

interface Props {
  name: FunctionKey;
  isUpperCase: boolean;
  pictures: KeyPictures;
}

export function FunctionKeyFace({ name, isUpperCase, pictures }: Props) {
  const picture = {
    letters: pictures.back_image,
    delete: pictures.delete_image,
    shift: isUpperCase ? pictures.transform2_image : pictures.transform_image,
    space: pictures.space_image,
    number: undefined,
    symbol: undefined,
  }[name];
  if (picture) return <Image source={picture} style={styles.picture} resizeMode="contain" />;

  switch (name) {
    case 'delete':
      return <Icon name="delete" color={COLOR} />;
    case 'shift':
      return <Icon name="shift" color={COLOR} filled={isUpperCase} />;
    case 'space':
      return <SpaceIcon color={COLOR} />;
    case 'letters':
      return <Text style={styles.word}>ABC</Text>;
    case 'number':
      return <Text style={styles.word}>123</Text>;
    case 'symbol':
      return <Text style={styles.word}>#+=</Text>;
  }
}

const styles = StyleSheet.create({
  picture: { width: unit(46), height: unit(45) },
  word: { fontSize: 20, color: COLOR },
});
