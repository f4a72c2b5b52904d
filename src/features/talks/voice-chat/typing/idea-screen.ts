/** The name in analytics of talks in which the learner can have their own ideas translated. */
export const IDEA_SCREEN = 'quibo_gpt/baihoc/ideaextension';
