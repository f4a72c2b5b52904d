/** What analytics call the screen while the learner works out an idea of their own. */
export const IDEA_SCREEN = 'quibo_gpt/baihoc/ideaextension';
