import type { ViewStyle } from 'react-native';

import { ratioW } from '#/theme/scale';

import { card } from '../card';

/** The width of each card in the Profile tab's row of statistics. */
export const WIDTH_TAB = ratioW(291);

export const detailCard: ViewStyle = { ...card, width: WIDTH_TAB, height: ratioW(320) };
