import type { ImageSourcePropType } from 'react-native';

/** Gives a table of packaged pictures its type: what `require` returns has none. */
export const pictureTable = <Name extends string>(
  pictures: Readonly<Record<Name, ImageSourcePropType>>,
) => pictures;
