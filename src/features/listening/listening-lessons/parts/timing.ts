/** Milliseconds in which a step comes into sight. */
export const FADE_IN = 700;

/** A film, or its sound, begins so long (ms) after its step, for the eye to arrive first. */
export const HEAD_START = 2000;
