/** The screen name in analytics for talks in which the learner can have their own ideas translated. */
export const IDEA_SCREEN = 'quibo_gpt/baihoc/ideaextension';
