import { wordsSaid } from '#/utils/texts';

/**
 * The letters and digits that are heard. Spaces and apostrophes don't count, because speech recognition may
 * write "email" for "e-mail", and "its" for "it's".
 */
const heardIn = (text?: string) => wordsSaid(text).join('').replaceAll("'", '');

/** Whether the recognised text has the same words as the one that the learner has to say. */
export const isSaid = (text?: string, heard?: string) =>
  heardIn(text) !== '' && heardIn(text) === heardIn(heard);
