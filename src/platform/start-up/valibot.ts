import * as valibot from 'valibot';

/** Returns the validation library, which is part of a phone app's bundle anyway. */
export const loadValibot = async () => valibot;
