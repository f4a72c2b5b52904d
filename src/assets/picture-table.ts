import type { ImageSourcePropType } from 'react-native';

/** Gives a table of packaged pictures its type, which `require` alone doesn't. */
export const pictureTable = <Name extends string>(
  pictures: Readonly<Record<Name, ImageSourcePropType>>,
) => pictures;
