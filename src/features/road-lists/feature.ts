import type { Feature } from '#/services/feature';

export const roadLists: Feature = { screens: {} };
