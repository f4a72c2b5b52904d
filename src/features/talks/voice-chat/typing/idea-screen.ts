/** The screen name in analytics for the talks of lessons and missions. */
export const IDEA_SCREEN = 'quibo_gpt/baihoc/ideaextension';
