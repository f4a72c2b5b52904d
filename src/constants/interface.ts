import type { ValueOf } from '#/utils/value-of';

export const TOAST_TYPE = {
  Error: 'ERROR',
  Success: 'SUCCESS',
  Custom: 'CUSTOM',
  HORIZONTAL: 'HORIZONTAL',
} as const;
export type ToastType = ValueOf<typeof TOAST_TYPE>;

/** How long a toast stays, in milliseconds. */
export const TOAST_LENGTH = { SHORT: 2000, LONG: 4000 } as const;

export const LOADING_MODE = { SMALL: 'small', FULL: 'full', OVERLAY: 'overlay' } as const;
export type LoadingMode = ValueOf<typeof LOADING_MODE>;

/** What a chip does when pressed: adds its text to the answer, or removes the last piece of the answer. */
export const BUTTON_JOINT_TYPE = { TEXT: 'TEXT', REMOVE: 'REMOVE' } as const;

/** Keys of the device's key-value storage. Their values aren't part of the persisted store. */
export const STORAGE = {
  adjust: 'adjust',
  hasFcmToken: 'hasFcmToken',
  videoLearningPath: 'videoLearningPath',
  isNotFirstDub: 'isNotFirstDub',
} as const;

/**
 * The default `type` of the sign-up popup. For guests who come from the list of stages, the `type` is
 * `STAGES_SCREEN`.
 */
export const TYPE_REGISTER = { REGISTER: 'REGISTER' } as const;

/** Titles of the screen between the parts of a pronunciation lesson. */
export const TITLE_SCREEN = {
  CAP_AM: 'Phân biệt cặp âm',
  LUYEN_IPA: 'Luyện tập phát âm',
} as const;
