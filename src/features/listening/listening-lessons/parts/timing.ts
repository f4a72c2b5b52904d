/** How long a step takes to fade in, in milliseconds. */
export const FADE_IN = 700;

/**
 * Milliseconds between the start of a step and the start of its clip or sound, so that the learner can look
 * at the step first.
 */
export const HEAD_START = 2000;
