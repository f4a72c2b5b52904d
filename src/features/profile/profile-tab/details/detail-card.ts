import type { ViewStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

import { card } from '../card';

/** The width of one card of the details. */
export const WIDTH_TAB = ratioW(291);

export const detailCard: ViewStyle = { ...card, width: WIDTH_TAB, height: ratioW(320) };
